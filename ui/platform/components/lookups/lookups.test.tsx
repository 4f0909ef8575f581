/*
 * Checks the lookups for one and for several records, along with their container and form
 * controls, in a real browser. `Single` and `Several` render a lookup with shared props over 45
 * generated people; `onTableSearch` answers from that list, while list options are passed by the
 * tests, as `onListSearch` only records its calls. The tests choose in the field or in the table
 * and compare what `onChange` was told. The last ones cover required values and errors in a form.
 */
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../core/device/fakeShell';
import { FormControl } from '../formControls/control/FormControl';
import { setUpPopupPage } from '../popups/fakePage';
import type { LookupTableSearchRequest, LookupTableSettings } from './lookupTable';
import { MultiSelectLookup, type MultiSelectLookupProps } from './MultiSelectLookup';
import { MultiSelectLookupContainer } from './MultiSelectLookupContainer';
import { MultiSelectLookupControl } from './MultiSelectLookupControl';
import { SingleSelectLookup, type SingleSelectLookupProps } from './SingleSelectLookup';
import { SingleSelectLookupControl } from './SingleSelectLookupControl';
import { takePage } from './searchInMemory';

setUpPopupPage();
const onChange = vi.fn();
const onListSearch = vi.fn();
beforeEach(() => vi.clearAllMocks());
afterEach(() => vi.restoreAllMocks());

/**
 * Values run from 0 to 44 and equal the position in the list. Person 0 has a falsy value, which
 * still has to count as a choice.
 */
const PEOPLE = Array.from({ length: 45 }, (_, index) => ({
  value: index,
  label: `Person ${index}`,
  team: index % 3,
}));
const tableSettings: LookupTableSettings = {
  columns: [{ name: 'label', label: 'Name', isSortable: true }],
  rowKey: 'value',
  highlightColumns: ['label'],
};
/**
 * Matches the text anywhere in the label and with its exact case, then cuts out the requested
 * page.
 */
const onTableSearch = vi.fn((request: LookupTableSearchRequest) =>
  takePage(
    PEOPLE.filter(({ label }) => label.includes(request.q)),
    request,
  ),
);
/**
 * The debounce of 1 ms keeps the wait between typing and the search short.
 */
const shared = {
  label: 'Person',
  name: 'who',
  tableSettings,
  onTableSearch,
  onListSearch,
  debounce: 1,
};
const field = page.getByRole('combobox', { name: 'Person' });
const browse = () => userEvent.click(page.getByRole('button', { name: 'Browse Person' }));
/**
 * Needs the exact name, or "Close" would also find "Clear and close".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });

/**
 * A test's own props come last, so they can replace the shared ones.
 */
function Single(props: Partial<SingleSelectLookupProps>) {
  return <SingleSelectLookup {...({ ...shared, onChange, ...props } as SingleSelectLookupProps)} />;
}

// The old format reports the bare value, the new one an object with the value and its whole
// record.
test.each([
  [false, 7],
  [true, { value: 7, option: PEOPLE[7] }],
])(
  'a click in the table chooses and names the record; new format: %s',
  async (useNewFormat, told) => {
    // Only persons 0 and 1 are list options, so the name of person 7 has to come from the table.
    const screen = await render(
      <Single useNewFormat={useNewFormat} value={0} listOptions={PEOPLE.slice(0, 2)} />,
    );
    await expect.element(field).toHaveValue('Person 0');
    await browse();
    // Person 0 is checked in the table, so the value 0 isn't taken for an empty choice.
    await expect.element(page.getByRole('radio', { checked: true })).toBeInTheDocument();
    await userEvent.click(page.getByRole('radio').nth(7));
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
    // Compares all calls, so a second report of the same choice would fail the test.
    expect(onChange.mock.calls).toEqual([[told, 'who']]);
    await expect.element(field).toHaveValue('Person 7');
    // The selected record keeps its name, whatever later searches find.
    await screen.rerender(
      <Single useNewFormat={useNewFormat} value={7} listOptions={PEOPLE.slice(20)} />,
    );
    // The new options start at person 20, so this name can't come from them.
    await expect.element(field).toHaveValue('Person 7');
  },
);

test('typing asks for one more than is shown, which leads to the table with that text', async () => {
  const screen = await render(<Single useNewFormat />);
  await userEvent.fill(field, 'Person 1');
  // `fill` enters the whole text at once, which gives a single search. The wait covers the
  // debounce.
  await vi.waitFor(() => expect(onListSearch.mock.calls).toEqual([['Person 1', 5]]));
  // Plays the owner that passes on what was found. The total of 11 is person 1 and persons 10 to
  // 19, more than the five options given.
  await screen.rerender(
    <Single useNewFormat listOptions={PEOPLE.slice(10, 15)} totalOptions={11} />,
  );
  await userEvent.click(page.getByRole('option', { name: 'View all' }));
  await expect.element(page.getByRole('searchbox')).toHaveValue('Person 1');
  expect(onTableSearch.mock.lastCall?.[0]).toMatchObject({ q: 'Person 1' });
  await userEvent.click(button('Close').last());

  await userEvent.fill(field, 'P');
  // Two options and no total, so the wanted person can be picked from the list directly.
  await screen.rerender(<Single useNewFormat listOptions={PEOPLE.slice(10, 12)} />);
  await userEvent.click(page.getByRole('option', { name: 'Person 11' }));
  expect(onChange.mock.calls).toEqual([[{ value: 11, option: PEOPLE[11] }, 'who']]);
});

test('on phones a choice is cleared in the table', async () => {
  // Has to come before the render. A tap on the field then opens the table, where the clear button
  // is.
  pretendDevice({ mobile: true });
  await render(<Single value={3} listOptions={PEOPLE} />);
  await userEvent.click(field);
  await userEvent.click(button('Clear and close'));
  // Clearing reports `undefined` in the old format, not an empty text.
  expect(onChange.mock.calls).toEqual([[undefined, 'who']]);
  await expect.element(field).toHaveValue('');
});

/**
 * Plays an owner that stores each choice and passes it back, so that later steps start from the
 * updated value.
 */
function Several({ value: first, ...props }: Partial<MultiSelectLookupProps>) {
  const [value, setValue] = useState(first);
  return (
    <MultiSelectLookup
      {...shared}
      {...props}
      value={value}
      onChange={(choices, name) => {
        onChange(choices, name);
        setValue(choices.value);
      }}
    />
  );
}

test('ticks stay over pages and searches, also those of records that were never loaded', async () => {
  // The value 99 belongs to no person, so its record can't be loaded by any search.
  await render(<Several value={[1, 30, 99]} />);
  // Without names for the chosen values, the field shows their number.
  await expect.element(field).toHaveValue('Items (3)');
  await browse();
  // Checkbox 0 is in the header, so number 3 belongs to person 2.
  await userEvent.click(page.getByRole('checkbox').nth(3));
  await userEvent.fill(page.getByRole('searchbox'), 'Person 3');
  await userEvent.keyboard('{Enter}');
  // Waits for a row that the new search brings, so that the choice is applied after the table has
  // changed.
  await expect.element(page.getByText('Person 39')).toBeInTheDocument();
  await userEvent.click(button('Apply'));
  const [{ value, options }] = onChange.mock.lastCall ?? [];
  // Earlier choices keep their order, and the new one is added at the end. Values hidden by the
  // search aren't dropped.
  expect(value).toEqual([1, 30, 99, 2]);
  expect(options).toHaveLength(4);
  // The order of the records isn't checked. For 99 there is only an object with its key, while
  // person 30 was loaded by the search.
  expect(options).toEqual(
    expect.arrayContaining([PEOPLE[1], PEOPLE[30], PEOPLE[2], { value: 99 }]),
  );
});

test('one of several by name; a pick from the list takes the place of all', async () => {
  const props = { tableRowLabelFieldName: 'label', tableRowValueFieldName: 'value' };
  await render(
    <Several
      {...props}
      value={[4]}
      chosenOptions={[PEOPLE[4] ?? {}]}
      listOptions={PEOPLE.slice(0, 3)}
    />,
  );
  // A single choice whose record is known is shown by its name instead of a count.
  await expect.element(field).toHaveValue('Person 4');
  await userEvent.click(field);
  await userEvent.keyboard('{ArrowDown}');
  await userEvent.click(page.getByRole('option', { name: 'Person 2' }));
  // Person 2 replaces person 4, whereas a tick in the table adds to the choice.
  expect(onChange.mock.calls).toEqual([[{ value: [2], options: [PEOPLE[2]] }, 'who']]);
  await browse();
  // Behind the header's checkbox, number 3 is again person 2, now ticked because the owner passed
  // the choice back.
  await expect.element(page.getByRole('checkbox').nth(3)).toBeChecked();
  await userEvent.click(page.getByRole('checkbox').nth(3));
  // Unticking the only choice leaves nothing to apply.
  await expect.element(button('Apply')).toBeDisabled();
});

test('an owner with the whole list needs no service', async () => {
  await render(
    <MultiSelectLookupContainer {...shared} listOptions={PEOPLE} value={[4]} onChange={onChange} />,
  );
  await expect.element(field).toHaveValue('Person 4');
  // Capitals still find the people, so this search ignores case, unlike the mock for the table.
  await userEvent.fill(field, 'PERSON 3');
  // Person 3 and persons 30 to 39 make 11.
  await expect.element(page.getByRole('option', { name: 'View all' })).toHaveTextContent('11');
  await userEvent.click(page.getByRole('option', { name: 'Person 31' }));
  // Read from the outside: one call, with one argument, which is the list `[31]`. The container
  // passes neither the records nor the field's name.
  expect(onChange.mock.calls).toEqual([[[31]]]);
});

// Separates empty from falsy: an empty text and an empty list fail, while 0 passes, both bare and
// inside a record.
test.each([
  ['nothing', undefined, false],
  ['a record without a value', { value: '' }, false],
  ['an empty list', { value: [] }, false],
  ['0', 0, true],
  ['a record with 0', { value: 0 }, true],
  ['a list', [1], true],
])('a required lookup that holds %s', async (_, value, isValid) => {
  for (const Control of [SingleSelectLookupControl, MultiSelectLookupControl]) {
    const props = { isRequired: true };
    // `validate` returns something truthy for an error, so the negation means that the value is
    // valid.
    expect(!Control.validate({ value, props })).toBe(isValid);
  }
});

test('a form shows what is chosen, and that nothing is', async () => {
  await render(
    <FormControl displayErrors>
      <SingleSelectLookupControl
        {...shared}
        isRequired
        useNewFormat
        listOptions={PEOPLE}
        value={{ value: 5, option: PEOPLE[5] }}
        onChange={onChange}
      />
    </FormControl>,
  );
  await expect.element(field).toHaveValue('Person 5');
  // The test never passes a new `value`, so the error has to follow from the click alone.
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  await expect.element(field).toHaveAttribute('aria-invalid', 'true');
});
