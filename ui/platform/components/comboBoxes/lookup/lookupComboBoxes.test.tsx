/*
 * Drives the lookup fields in a browser and plays the part of the page that owns them. Most tests
 * type, wait until `onInputChange` has been called, and then rerender with new `options` as the
 * answer. This order matters, because the field credits new options to the text it searched for
 * last. What the user would see is read from the field and the rows, and what the page would learn
 * from the shared mocks.
 */
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../core/device/fakeShell';
import { ERROR_CODE } from '../../LibraryConstants';
import { LookupComboBox } from './LookupComboBox';
import {
  MultiSelectLookupComboBox,
  type MultiSelectLookupComboBoxProps,
  PlainMultiSelectLookupComboBox,
} from './MultiSelectLookupComboBox';
import {
  PlainSingleSelectLookupComboBox,
  SingleSelectLookupComboBox,
  type SingleSelectLookupComboBoxProps,
} from './SingleSelectLookupComboBox';

/**
 * The value is the first letter: "Ann" gives `{ label: 'Ann', value: 'A' }`. Names with the same
 * initial get the same value, so lists made here need different initials.
 */
const toOptions = (...names: string[]) => names.map((label) => ({ label, value: label[0] }));
const ANN = toOptions('Ann');
/**
 * One more than the four options that a list shows, so an answer with all five hides Emil and
 * brings the entry for all results.
 */
const FIVE = toOptions('Ann', 'Bea', 'Carl', 'Dora', 'Emil');

const onInputChange = vi.fn();
const onOpenLookup = vi.fn();
const onChange = vi.fn();
const owner = {
  label: 'Person',
  name: 'who',
  debounce: 200,
  onInputChange,
  onOpenLookup,
  onChange,
};
/**
 * A locator finds its element anew at each use, so this one serves all tests and survives
 * rerenders.
 */
const field = page.getByRole('combobox');
/**
 * Reads the rows once, without waiting. Where they may change a little later, tests pass it to
 * `expect.poll`, which repeats the call.
 */
const readRows = () =>
  page
    .getByRole('option')
    .elements()
    .map((row) => row.textContent);

// The mocks are shared by all tests, so calls from one would otherwise be counted in the next.
beforeEach(() => vi.clearAllMocks());
afterEach(() => vi.restoreAllMocks());

function Single(props: Partial<SingleSelectLookupComboBoxProps>) {
  return <SingleSelectLookupComboBox {...owner} {...props} />;
}

test('one search after a pause, whose answer is shown; what comes in the pause isn’t', async () => {
  const screen = await render(<Single debounce={800} />);
  await userEvent.type(field, 'an');
  expect(readRows()).toEqual(['', 'Browse…']);
  // Options that come before any search are no answer. They are filtered by the typed text, and
  // "Old" doesn't contain "an".
  await screen.rerender(<Single debounce={800} options={toOptions('Old')} />);
  expect(readRows()).toEqual(['', 'Browse…']);
  // Both letters fall within the 800 ms pause, so they lead to one call and not to two.
  await expect.poll(() => onInputChange.mock.calls).toEqual([['an']]);

  await screen.rerender(<Single options={FIVE} totalOptions={812} />);
  await expect
    .poll(readRows)
    .toEqual(['', 'Browse…', 'Ann', 'Bea', 'Carl', 'Dora', expect.stringContaining('812')]);
  // The search for "n" gets no response. The list still shows the response to the next search.
  await userEvent.type(field, 'n');
  await vi.waitFor(() => expect(onInputChange).toHaveBeenCalledTimes(2));
  await userEvent.type(field, 'a');
  await vi.waitFor(() => expect(onInputChange).toHaveBeenCalledTimes(3));
  await screen.rerender(<Single options={ANN} />);
  await expect.poll(readRows).toEqual(['', 'Browse…', 'Ann']);
});

test('Enter picks the row on which the arrow keys stand, wherever an answer puts it', async () => {
  const screen = await render(<Single options={toOptions('Ann', 'Bea')} />);
  await userEvent.type(field, 'x');
  await vi.waitFor(() => expect(onInputChange).toHaveBeenCalled());
  await screen.rerender(<Single options={toOptions('Ann', 'Bea')} />);
  // The rows are the empty entry, "Browse…", Ann and Bea, so the fourth press ends on Bea.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown}');
  await expect.element(page.getByRole('option', { name: 'Bea' })).toHaveClass('highlighted');
  // Bea moves from the fourth row to the third, and the highlight must go with her instead of
  // staying at its position.
  await screen.rerender(<Single options={toOptions('Bea', 'Carl', 'Dora')} />);
  await expect.element(page.getByRole('option', { name: 'Bea' })).toHaveClass('highlighted');
  // With Bea gone, Enter has nothing to pick. A highlight kept by position would stand on the
  // third row and pick Carl.
  await screen.rerender(<Single options={toOptions('Carl', 'Dora')} />);
  await userEvent.keyboard('{Enter}');
  expect(onChange).not.toHaveBeenCalled();
});

// In the second case the arrow key is pressed before there are options, and must still take effect
// when they arrive.
test.each([
  ['once they are there', true],
  ['as soon as they come', false],
])(
  'typed text leads to its first match %s; the entry for no value stands above',
  async (_, isThere) => {
    const screen = await render(<Single />);
    await userEvent.type(field, 'a');
    await vi.waitFor(() => expect(onInputChange).toHaveBeenCalled());
    if (isThere) await screen.rerender(<Single options={FIVE} />);
    await userEvent.keyboard('{ArrowDown}');
    await screen.rerender(<Single options={FIVE} />);
    await expect.element(page.getByRole('option', { name: 'Ann' })).toHaveClass('highlighted');
    // Above Ann are "Browse…" and the empty entry, so two presses up reach the first row and two
    // down lead back.
    await userEvent.keyboard('{ArrowUp}{ArrowUp}');
    await expect.element(page.getByRole('option').first()).toHaveClass('highlighted');
    await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
    expect(onChange.mock.calls).toEqual([['A', 'who', FIVE[0]]]);
  },
);

test('Enter takes the only match, unless it is called otherwise', async () => {
  const screen = await render(<Single />);
  await userEvent.type(field, 'nobody');
  await expect.poll(() => onInputChange.mock.lastCall).toEqual(['nobody']);
  await screen.rerender(<Single options={toOptions('Ann')} />);
  await expect.poll(readRows).toContain('Ann');
  // Ann is the only option found, but her name doesn't contain "nobody", so Enter must not pick
  // her unasked.
  await userEvent.keyboard('{Enter}');
  expect(onChange).not.toHaveBeenCalled();
  await expect.element(page.getByRole('option', { name: 'Ann' })).toHaveClass('highlighted');
  // The shortcut selects the old text, so "an" replaces it. "Ann" contains this text, and now
  // Enter alone is enough.
  await userEvent.keyboard('{Control>}a{/Control}an');
  await expect.poll(() => onInputChange.mock.lastCall).toEqual(['an']);
  await screen.rerender(<Single options={toOptions('Ann')} />);
  await userEvent.keyboard('{Enter}');
  expect(onChange.mock.calls).toEqual([['A', 'who', { label: 'Ann', value: 'A' }]]);
});

test('the keys reach only what fits the newest text', async () => {
  const screen = await render(<Single />);
  // Waits for the search before it delivers the names. Delivered earlier, they would count as the
  // answer to the previous text.
  const answer = async (text: string, ...names: string[]) => {
    await expect.poll(() => onInputChange.mock.lastCall).toEqual([text]);
    await screen.rerender(<Single options={toOptions(...names)} />);
  };
  await userEvent.type(field, 'zo');
  await answer('zo', 'Zoe');
  await expect.poll(readRows).toContain('Zoe');
  // The keys come within the pause, while the latest answer is still Zoe. She doesn't fit "bram",
  // so Enter finds nothing to pick.
  await userEvent.keyboard('{Control>}a{/Control}bram{ArrowDown}{Enter}');
  expect(onChange).not.toHaveBeenCalled();
  await answer('bram', 'Bram');
  await expect.element(page.getByRole('option', { name: 'Bram' })).toHaveClass('highlighted');
  await userEvent.keyboard('{Enter}');
  expect(onChange.mock.calls).toEqual([['B', 'who', { label: 'Bram', value: 'B' }]]);

  // Replaces a search text before its results arrive: they aren't suggested for the next text.
  const replace = (text: string) => userEvent.keyboard(`{Control>}a{/Control}${text}`);
  await replace('an');
  await expect.poll(() => onInputChange.mock.lastCall).toEqual(['an']);
  // Leaving closes the list before the answer is there, so the options that follow are marked as
  // old and fit no text but their own.
  await userEvent.keyboard('{Tab}');
  await answer('an', 'Ann');
  await userEvent.click(field);
  await replace('carl');
  expect(readRows()).toEqual(['', 'Browse…']);
});

// Each row holds the case, the typed text, the names found, the total and the reported values. A
// name is taken on leaving only if exactly one option bears it and the answer is complete: two
// options of 9 are not, while two with no total are fewer than a full list.
test.each<[string, string, string[], number | undefined, unknown[]]>([
  ['a whole name', 'ann', ['Ann', 'Joanna'], undefined, ['A']],
  ['a part of a name', 'an', ['Ann'], undefined, ['']],
  ['a name that two have', 'ann', ['Ann', 'Ann'], undefined, ['']],
  ['a name among more than were found', 'ann', ['Ann', 'Joanna'], 9, ['']],
  ['a name before its answer', 'ann', [], undefined, ['']],
])('leaving with %s', async (_, text, names, totalOptions, reported) => {
  // The field starts with a value, so that dropping the text also clears something and shows up as
  // a report of an empty value.
  const chosenOption = toOptions('Zoe')[0];
  const props = { value: 'Z', chosenOption };
  const screen = await render(<Single {...props} />);
  await userEvent.type(field, text);
  await expect.poll(() => onInputChange.mock.lastCall).toEqual([text]);
  // The suffix keeps values apart where names are equal: two options "Ann" get the values "A" and
  // "A2".
  const options = names.map((label, index) => ({ label, value: label[0] + '2'.repeat(index) }));
  // Without names there is no rerender, so the field is left while its search is still unanswered.
  if (names.length)
    await screen.rerender(<Single {...props} options={options} totalOptions={totalOptions} />);
  await userEvent.keyboard('{Tab}');
  expect(onChange.mock.calls.map(([value]) => value)).toEqual(reported);
  await expect.element(field).toHaveValue(reported[0] ? 'Ann' : '');
});

test('a form that can hold an unknown name keeps it, and Escape brings the choice back', async () => {
  const onInternalErrorsChange = vi.fn();
  const props = { value: 'Z', chosenOption: toOptions('Zoe')[0], onInternalErrorsChange };
  await render(<Single {...props} />);
  // Tab comes before the pause of 200 ms is over, so leaving the field starts the search itself.
  await userEvent.type(field, 'bramm{Tab}');
  await expect.element(field).toHaveValue('bramm');
  await expect.element(field).toHaveAccessibleDescription('Person needs an entry from the list.');
  expect(onInternalErrorsChange.mock.lastCall).toEqual([
    [ERROR_CODE.UNKNOWN_OPTION],
    'who',
    'bramm',
  ]);
  await userEvent.click(field);
  await userEvent.keyboard('{Escape}');
  await expect.element(field).toHaveValue('Zoe');
  // Leaving reports the empty value, since the field remembers Zoe's option. Escape then picks
  // that option, which reports "Z" again.
  expect(onChange.mock.calls.map(([value]) => value)).toEqual(['', 'Z']);
  expect(onInternalErrorsChange.mock.lastCall?.[0]).toBe(null);
});

test('in a form, a name that was typed fast is chosen once it is found, unless the field has changed', async () => {
  const props = { onInternalErrorsChange: vi.fn() };
  const screen = await render(<Single {...props} />);
  const leaveWith = async (text: string) => {
    await userEvent.fill(field, text);
    await userEvent.keyboard('{Tab}');
    await expect.poll(() => onInputChange.mock.lastCall).toEqual([text]);
  };
  await leaveWith('bea');
  // The answer to "bea" comes when the field already holds "beat". It must not be picked, although
  // it names a record exactly.
  await userEvent.fill(field, 'beat');
  await screen.rerender(<Single {...props} options={toOptions('Bea')} />);
  expect(onChange).not.toHaveBeenCalled();

  await leaveWith('ann');
  await screen.rerender(<Single {...props} options={[]} />);
  await expect.element(field).toHaveAccessibleDescription('Person needs an entry from the list.');
  // After a failed search, entering and leaving the field searches again.
  onInputChange.mockClear();
  await userEvent.click(field);
  await userEvent.keyboard('{Tab}');
  expect(onInputChange.mock.calls).toEqual([['ann']]);
  // The list is closed when this answer comes, so the late match is picked by an effect and not by
  // a key. Joanna is no obstacle, because the whole name must match.
  await screen.rerender(<Single {...props} options={toOptions('Ann', 'Joanna')} />);
  await expect.element(field).toHaveValue('Ann');
  expect(onChange.mock.calls).toEqual([['A', 'who', ANN[0]]]);
  expect(props.onInternalErrorsChange.mock.lastCall?.[0]).toBe(null);
  expect(page.getByRole('listbox').elements()).toEqual([]);
});

test('a value keeps its name while other lists come, and gets it when its record comes late', async () => {
  const screen = await render(<Single value="A" />);
  await expect.element(field).toHaveValue('');
  await screen.rerender(<Single value="A" options={ANN} />);
  await expect.element(field).toHaveValue('Ann');
  await screen.rerender(<Single value="A" options={toOptions('Zoe')} />);
  await expect.element(field).toHaveValue('Ann');
  // Zoe was in the previous list, but only the option of the selected value is remembered, so her
  // name is unknown now.
  await screen.rerender(<Single value="Z" options={toOptions('Bea')} />);
  await expect.element(field).toHaveValue('');
  // The options don't contain Zoe, so her name can come from `chosenOption` only.
  await screen.rerender(<Single value="Z" chosenOption={toOptions('Zoe')[0]} options={FIVE} />);
  await expect.element(field).toHaveValue('Zoe');
});

test('only a value that goes is reported', async () => {
  const onClose = vi.fn();
  const screen = await render(<Single options={ANN} onClose={onClose} />);
  await userEvent.click(field);
  await userEvent.keyboard('{Tab}');
  await userEvent.type(field, 'zzz{Escape}');
  await expect.element(field).toHaveValue('');
  await userEvent.type(field, 'a');
  // The first row is the entry for no value. Picking it while nothing is selected changes nothing,
  // so nothing is reported.
  await userEvent.click(page.getByRole('option').first());
  expect(onClose).toHaveBeenCalled();
  expect(onChange).not.toHaveBeenCalled();

  await screen.rerender(<Single options={ANN} value="A" />);
  await userEvent.type(field, 'zzz{Escape}');
  await expect.element(field).toHaveValue('Ann');
  // Emptying the text clears the value at once. Leaving afterwards must not report it a second
  // time.
  await userEvent.clear(field);
  await userEvent.keyboard('{Tab}');
  expect(onChange.mock.calls).toEqual([['', 'who', undefined]]);
  await expect.element(field).toHaveValue('');
});

test('the list and the icon lead to the popup, with what was typed or without', async () => {
  const screen = await render(<Single options={FIVE} />);
  await userEvent.type(field, 'a');
  await vi.waitFor(() => expect(onInputChange).toHaveBeenCalled());
  // The copy is a new array and so counts as the answer to "a", which is shown unfiltered. The
  // same array would stay an offer filtered by "a": Emil would drop out, and the four names left
  // at most would bring no "View all".
  await screen.rerender(<Single options={[...FIVE]} />);
  await userEvent.click(page.getByRole('option', { name: 'View all' }));
  await userEvent.type(field, 'a');
  await userEvent.click(page.getByRole('option', { name: 'Browse' }));
  await userEvent.click(page.getByRole('button', { name: 'Browse Person' }));
  // Only "View all" passes on the text. "Browse…" and the icon open the popup with an empty one,
  // even after typing.
  expect(onOpenLookup.mock.calls).toEqual([['a'], [''], ['']]);
  expect(readRows()).toEqual([]);
  expect(onChange).not.toHaveBeenCalled();
});

test('on phones the popup takes the list’s place', async () => {
  // Has to come before the first render, which already reads `Device.mobile` to make the input
  // read-only.
  pretendDevice({ mobile: true });
  await render(<Single options={ANN} />);
  await userEvent.click(field);
  expect(onOpenLookup.mock.calls).toEqual([['']]);
  await expect.element(field).toHaveAttribute('readonly');
});

test('owners of plain fields can do without a way to more; reserved field names are refused', async () => {
  const props = { ...owner, isViewAllButtonVisible: false };
  const screen = await render(<PlainSingleSelectLookupComboBox {...props} />);
  await userEvent.type(field, 'a');
  await vi.waitFor(() => expect(onInputChange).toHaveBeenCalled());
  await screen.rerender(<PlainSingleSelectLookupComboBox {...props} options={FIVE} />);
  // The empty entry, "Browse…" and four options make six rows. A seventh would be the entry for
  // all results.
  await expect.poll(readRows).toHaveLength(6);
  // React logs errors thrown while rendering, and this one is expected. The hook after each test
  // brings the real `console.error` back.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(render(<Single labelFieldName="type" />)).rejects.toThrow(
    'type is reserved property name',
  );
});

/** Stores each change, as a page does. */
function Several({ value: first, ...props }: Partial<MultiSelectLookupComboBoxProps>) {
  // `first` sets the initial state only, so a later render with another `value` has no effect.
  const [value, setValue] = useState(first);
  const store: typeof props.onChange = (change, name) => {
    onChange(change, name);
    setValue(change.value);
  };
  // A test can override `options`, but not `value` or `onChange`, because these follow the spread
  // props.
  return (
    <MultiSelectLookupComboBox
      {...owner}
      options={FIVE}
      {...props}
      value={value}
      onChange={store}
    />
  );
}

test('several values are counted, and a pick takes their place', async () => {
  await render(<Several value={['A', 'B', 'C']} />);
  await expect.element(field).toHaveValue('Items (3)');
  await userEvent.click(field);
  await userEvent.keyboard('{ArrowDown}');
  // Opening the list searches at once, with an empty text.
  expect(onInputChange.mock.calls).toEqual([['']]);
  // The pick doesn't join the three values: it is reported as a list of its own, with the option
  // beside it.
  await userEvent.click(page.getByRole('option', { name: 'Dora' }));
  await expect.element(field).toHaveValue('Dora');
  expect(onChange.mock.calls).toEqual([[{ value: ['D'], options: [FIVE[3]] }, 'who']]);
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  expect(onChange).toHaveBeenLastCalledWith({ value: null }, 'who');
  await expect.element(field).toHaveValue('');
});

test('several that were chosen stay while a form holds an unknown name, and go without one', async () => {
  const onInternalErrorsChange = vi.fn();
  const screen = await render(
    <Several value={['A', 'B']} onInternalErrorsChange={onInternalErrorsChange} />,
  );
  await userEvent.type(field, 'x{Tab}');
  await expect.element(field).toHaveValue('x');
  expect(onInternalErrorsChange).toHaveBeenCalledOnce();
  await userEvent.click(field);
  await userEvent.keyboard('{Escape}');
  await expect.element(field).toHaveValue('Items (2)');
  // Several values have no single option that Escape could pick again, so the field keeps them
  // while the unknown text stands.
  expect(onChange).not.toHaveBeenCalled();

  // Without this, two fields would be on the page, and the shared locator would match both.
  await screen.unmount();
  await render(<Several value={['A', 'B']} />);
  await userEvent.type(field, 'x{Tab}');
  await expect.element(field).toHaveValue('');
  expect(onChange.mock.calls).toEqual([[{ value: null }, 'who']]);
});

test('a list that is always the same is offered again; all results are those of what was searched', async () => {
  await render(<Several value={['A', 'B', 'C']} />);
  await userEvent.type(field, 'x');
  await vi.waitFor(() => expect(onInputChange).toHaveBeenCalledWith('x'));
  // Escape drops the "x", and the arrow key opens the list with a new search for an empty text.
  // `options` is the same array throughout, so it remains an offer and is shown in full.
  await userEvent.keyboard('{Escape}{ArrowDown}');
  await userEvent.click(page.getByRole('option', { name: 'View all' }));
  expect(onOpenLookup.mock.calls).toEqual([['']]);
});

test.each([
  ['a reference', { value: 'keys/17' }],
  ['a flag', { value: null, isSelectAllPagesAllowed: true, isSelectAllPagesChosen: true }],
])('all there is, by %s, can be typed over, cleared and replaced', async (_, all) => {
  const props = { ...owner, ...all, options: ANN, totalCount: 5000 };
  const screen = await render(<PlainMultiSelectLookupComboBox {...props} />);
  await expect.element(field).toHaveValue('Items (5000)');
  await userEvent.type(field, 'a');
  // A new array of options must not disturb the text that the user is typing.
  await screen.rerender(<PlainMultiSelectLookupComboBox {...props} options={[...ANN]} />);
  await expect.element(field).toHaveValue('a');
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  await expect.element(field).toHaveValue('');

  // The field was cleared while its props stayed the same. They have to change and change back
  // before the field follows them again.
  await screen.rerender(<PlainMultiSelectLookupComboBox {...props} value={null} totalCount={0} />);
  await screen.rerender(<PlainMultiSelectLookupComboBox {...props} />);
  await expect.element(field).toHaveValue('Items (5000)');
  await userEvent.click(field);
  await userEvent.keyboard('{ArrowDown}');
  await userEvent.click(page.getByRole('option', { name: 'Ann' }));
  // A pick also drops the count of 5000, or the field would go on showing "Items (5000)".
  await expect.element(field).toHaveValue('Ann');
});

test('the older field narrows its own options, below an entry that leads to all', async () => {
  await render(<LookupComboBox {...owner} options={FIVE} value="A" />);
  await expect.element(field).toHaveValue('Ann');
  // Of the five names only Carl and Dora contain an "r". The entry for browsing isn't filtered.
  await userEvent.fill(field, 'r');
  await expect.poll(readRows).toEqual(['Browse…', 'Carl', 'Dora']);
  await userEvent.click(page.getByRole('option', { name: 'Browse' }));
  expect(onOpenLookup).toHaveBeenCalledOnce();
  // The button is still there because browsing kept the value "A". Clearing is therefore the first
  // change that is reported.
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  expect(onChange.mock.calls).toEqual([['', 'who']]);
  await expect.element(field).toHaveValue('');
});
