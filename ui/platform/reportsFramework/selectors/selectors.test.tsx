/*
 * Mounts editors and pills in a browser page, works them as a user would, and checks what reaches
 * their handlers. The tests share one `onChange` mock, whose calls are cleared before each test,
 * so an expected list of calls is complete for its test. Where a change has to come back as a new
 * value, a small host inside the test keeps it in state; elsewhere the mock only records it.
 */
import { Component, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { EntitiesListSelector } from './entities/EntitiesListSelector';
import { ReorderableCustomItems } from './entities/ReorderableCustomItems';
import { createPill } from './pills/createPill';
import { withPillWrapper } from './pills/withPillWrapper';
import type { PillWords } from './SelectorRow';
import { SelectorsList } from './SelectorsList';
import { SingleSelector } from './SingleSelector';

setUpPopupPage();
const onChange = vi.fn();
beforeEach(() => vi.clearAllMocks());
afterEach(() => vi.restoreAllMocks());

const timesheets = (parameters: ReportSelector['parameters']): ReportSelector => ({
  name: 'Mine',
  type: 'TimesheetWithCostCentersManagedByEE',
  label: 'Timesheets',
  is_visible: true,
  parameters,
});
/**
 * A locator searches the page anew at each use, so this one serves several tests and outlives a
 * rerender.
 */
const box = page.getByRole('checkbox', { name: 'My timesheets only' });

test('a list of editors reports what somebody changes, and says below what is wrong', async () => {
  // Keeps what is reported, as a host would. With fixed props, the second click would not start
  // from the value that the first one reported.
  function Panel() {
    const [selector, setSelector] = useState(
      timesheets({ LimitTS: 'true', errors: ['Choose fewer.'] }),
    );
    const change = (name: string, parameters: ReportSelector['parameters']) => {
      onChange(name, parameters);
      setSelector({ ...selector, parameters });
    };
    return <SelectorsList selectors={[selector]} onChange={change} />;
  }
  await render(<Panel />);
  await expect.element(box).toBeChecked();
  const group = page.getByRole('group', { name: 'Timesheets' });
  await expect.element(group).toHaveAccessibleDescription('Choose fewer.');
  // The box starts checked from the text `true`; the first click reports `0` and the second `1`.
  await userEvent.click(box);
  await userEvent.click(box);
  expect(onChange.mock.calls).toEqual([
    ['Mine', { LimitTS: '0' }],
    ['Mine', { LimitTS: '1' }],
  ]);
});

test('a classification of another country is set back once, or left out', async () => {
  // Canada is chosen while the United States is the default, so the classification's value `A` has
  // to go back to `ALL` without any click.
  const place: ReportSelector = {
    name: 'Place',
    type: 'Geographical',
    label: 'Place',
    is_visible: true,
    options: { Countries: [{ value: 'United States', isDefault: true }, { value: 'CANADA' }] },
    parameters: { country: 'CANADA' },
  };
  const classification: ReportSelector = {
    name: 'EeoClassification',
    type: 'List',
    label: 'EEO',
    is_visible: true,
    options: { listOptions: [{ value: 'ALL' }, { value: 'A' }] },
    parameters: { selectedValue: 'A' },
  };
  const { rerender } = await render(
    <SelectorsList selectors={[place, classification]} onChange={onChange} />,
  );
  // The copy still holds `A`, since the mock stores nothing. It is a new object, so this render
  // would bring out a second report if the reset were not held to once.
  await rerender(<SelectorsList selectors={[place, { ...classification }]} onChange={onChange} />);
  expect(onChange.mock.calls).toEqual([['EeoClassification', { selectedValue: 'ALL' }]]);

  // Without the United States among the countries, only the place is left. The locator must match
  // exactly one list item, so a second editor would fail the check.
  const options = { Countries: [{ value: 'AUSTRALIA' }] };
  await rerender(
    <SelectorsList selectors={[{ ...place, options }, classification]} onChange={onChange} />,
  );
  await expect.element(page.getByRole('listitem')).toHaveTextContent('Place');
});

test('a host shows one editor by its name', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const shared = { selectors: [timesheets({})], onChange, renderTitle: (label?: string) => label };
  const { rerender } = await render(<SingleSelector {...shared} selectorName="Mine" />);
  await expect.element(page.getByRole('heading', { name: 'Timesheets' })).toBeVisible();
  await userEvent.click(box);
  expect(onChange).toHaveBeenCalledExactlyOnceWith('Mine', { LimitTS: '1' });
  expect(log).not.toHaveBeenCalled();

  await rerender(<SingleSelector {...shared} selectorName="Gone" />);
  expect(log.mock.calls[0]?.[0]).toMatch(/Selector Name = Gone$/);
  expect(box.query()).toBeNull();
});

const ROWS = [
  { id: 1, name: 'Vacation' },
  { id: 2, name: 'sick' },
  { id: 3, name: 'Jury duty' },
];

/**
 * `entities` stays `1,2,99` throughout, as `onChange` only records. No row has the id 99.
 */
function TimeOffs({ getDataFn }: { getDataFn: () => Promise<object[]> }) {
  return (
    <EntitiesListSelector
      label="Time off"
      entities="1,2,99"
      entityName="timeoffs"
      defaultOptions={[
        { label: 'Browse…', value: 'browse' },
        { label: 'All', value: '' },
      ]}
      langConfig={{
        nEntitiesSelected: (count) => `Chosen: ${count}`,
        browseAndSearchEntity: 'Choose time off',
        searchEntity: 'Search',
      }}
      tableConfig={{
        rowKey: 'id',
        highlightColumns: ['name'],
        columns: [{ name: 'name', label: 'Name', isSortable: true }],
      }}
      getDataFn={getDataFn}
      onChange={onChange}
    />
  );
}

test('a refused list keeps what is chosen, and can be asked for again', async () => {
  const getDataFn = vi
    .fn(async () => ROWS)
    .mockRejectedValueOnce({ errors: [{ message: 'Not today.' }] });
  await render(<TimeOffs getDataFn={getDataFn} />);
  const field = page.getByRole('combobox', { name: 'Time off' });
  // The count comes from the three ids in `entities`, so 99 counts although no row has it.
  await expect.element(field).toHaveDisplayValue('Chosen: 3');
  await userEvent.selectOptions(field, 'browse');
  await expect.element(page.getByText('Not today.')).toBeVisible();
  const apply = page.getByRole('button', { name: 'Apply' });
  await expect.element(apply).toBeDisabled();

  await userEvent.click(page.getByRole('button', { name: 'Try again' }));
  // This row was chosen already, so the click removes id 2, and the next one adds 3 at the end:
  // `1,2,99` becomes `1,99` and then `1,99,3`.
  await userEvent.click(page.getByRole('checkbox', { name: 'sick' }));
  await userEvent.click(page.getByRole('checkbox', { name: 'Jury duty' }));
  await userEvent.click(apply);
  // A selected id that is no longer among the rows stays selected.
  expect(onChange.mock.calls).toEqual([[{ timeoffs: '1,99,3' }]]);
  await expect.element(field).toHaveDisplayValue('Chosen: 3');
});

test('a move counts at once, and the focus stays with its row', async () => {
  function Columns() {
    const [items, setItems] = useState([{ id: 'a' }, { id: 'b' }, { id: 'c' }]);
    const reorder = (next: { id: string }[], from: number, to: number) => {
      onChange(next, from, to);
      setItems(next);
    };
    return (
      <ReorderableCustomItems
        items={items}
        onReorder={reorder}
        itemRender={({ id }, buttons) => (
          <>
            {id} {buttons}
          </>
        )}
      />
    );
  }
  await render(<Columns />);
  await userEvent.click(page.getByRole('button', { name: 'Move down' }).first());
  // Enter goes to whichever button has the focus. The second order, `b, c, a`, comes about only if
  // the focus moved along with row `a`.
  await userEvent.keyboard('{Enter}');
  expect(onChange.mock.calls.map(([items]) => items.map(({ id }: { id: string }) => id))).toEqual([
    ['b', 'a', 'c'],
    ['b', 'c', 'a'],
  ]);
  // At the end of the list, "Move down" is disabled, so "Move up" gets the focus.
  const last = page.getByRole('listitem').last();
  await expect.element(last.getByRole('button', { name: 'Move up' })).toHaveFocus();
});

test('a pill keeps its words until it has others, and its cross applies', async () => {
  // Collects the resolvers, so that the test decides when a question is answered: index 0 belongs
  // to id 1, index 1 to id 2.
  const answers: ((words?: PillWords) => void)[] = [];
  const Pill = createPill('Test', {
    getWords: ({ parameters }) => ({ value: `Lists: ${parameters.id ? 1 : 0}` }),
    getQuestion: ({ parameters }) => ({
      key: `test ${parameters.id}`,
      ask: () => new Promise((resolve) => answers.push(resolve)),
    }),
    getReset: () => ({ id: '' }),
  });
  const shared = { selectorName: 'Lists', options: {}, onShowFiltersPanel: vi.fn(), onChange };
  const { rerender } = await render(<Pill {...shared} parameters={{ id: '1' }} />);
  await expect.element(page.getByText('Lists: 1')).toBeVisible();
  answers[0]?.({ value: 'Lists: North' });
  await expect.element(page.getByText('Lists: North')).toBeVisible();
  // The key `test 2` has no stored answer yet, so the last words shown stay instead of falling
  // back to `Lists: 1`.
  await rerender(<Pill {...shared} parameters={{ id: '2' }} />);
  await expect.element(page.getByText('Lists: North')).toBeVisible();
  answers[1]?.({ value: 'Lists: South' });
  await userEvent.click(page.getByRole('button', { name: 'Lists: South', exact: true }));
  expect(shared.onShowFiltersPanel).toHaveBeenCalledOnce();
  await userEvent.click(page.getByRole('button', { name: 'Remove filter' }));
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ id: '' });
});

test('a pill that can’t be drawn takes no room, and comes back with the next value', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Must be a class with `render`, as the wrapper refuses others. It throws while there is no id.
  class Odd extends Component<{ parameters: { id?: string } }> {
    override render() {
      if (!this.props.parameters.id) throw new Error('Odd.');
      return 'Fine';
    }
  }
  const Pill = withPillWrapper()(Odd);
  const { rerender, container } = await render(<Pill parameters={{}} />);
  // The list item stays in the page with no height. If it were missing, the result would be
  // undefined and the check would fail.
  expect(container.querySelector('li')?.offsetHeight).toBe(0);
  // The new `parameters` object reaches the boundary as its `source`, which lets the pill be drawn
  // again.
  await rerender(<Pill parameters={{ id: '1' }} />);
  await expect.element(page.getByText('Fine')).toBeVisible();
  // An arrow function has no prototype, so wrapping it throws at once, before any render. The cast
  // gets it past the type check.
  expect(() => withPillWrapper()((() => null) as never)).toThrow('must be class');
});
