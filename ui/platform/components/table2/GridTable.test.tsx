/*
 * Runs `GridTable` in a real browser, and checks what it shows, what it reports and where the
 * focus goes. Many tests render `Owned`, which keeps the reported data, selection and disabled
 * rows in its state and passes them in again, as an application would. The others render the table
 * directly, to control its props or the moment of loading themselves. Some tests act on elements
 * without waiting, in order to get two events in before the next rendering. The assertions that
 * wait are those with `expect.element` or `vi.waitFor`.
 */
import { startTransition, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { CellPlace, CellRenderer } from './cellModel';
import type { ItemRef } from './features/itemRefs';
import { GridTable } from './GridTable';
import type { GridTableColumn, GridTableProps, SortOrder } from './gridTableTypes';

interface Correction {
  id: number | string;
  name: string;
  amount: number;
  isTaxed?: boolean;
}
/**
 * The ids are numbers and a text with a space, so the tests cover both types.
 */
const ROWS: Correction[] = [
  { id: 1, name: 'Amélie', amount: 10 },
  { id: 2, name: 'Bram', amount: 20 },
  { id: 'late 3', name: 'Ioana', amount: 30 },
];
const head = (text: string) => () => ({ content: { text } });
const COLUMNS: GridTableColumn[] = [
  { key: 'name', header: head('Name'), body: GridTable.createTextViewRenderer() },
  { key: 'amount', header: head('Amount'), body: GridTable.createNumberInputRenderer() },
  { key: 'isTaxed', header: head('Taxed'), body: GridTable.createCheckBoxRenderer() },
];
const HEADER = { header: { isFrozen: true } };

afterEach(() => page.viewport(1280, 800));

/**
 * Without `exact`, a part of the name is enough, and 'All rows' would also match 'Select all
 * rows'.
 */
const box = (name: string) => page.getByRole('checkbox', { name, exact: true });
/**
 * Lists the texts of all rows, including the head if there is one. The cells of a row are joined
 * without a space, as in 'Amélie10'.
 */
const listRows = () =>
  page
    .getByRole('row')
    .elements()
    .map((row) => row.textContent);

/** A table in a component that stores each reported change in its state. */
function Owned({ onDataChange, onSelect, onDisable, ...props }: Partial<GridTableProps>) {
  // The props give only the first values. After that the state counts, so rendering again with
  // other `data` changes nothing.
  const [data, setData] = useState(props.data ?? ROWS);
  const [selected, setSelected] = useState(props.selected);
  const [disabled, setDisabled] = useState(props.disabled);
  return (
    <GridTable
      columns={COLUMNS}
      config={HEADER}
      {...props}
      data={data}
      selected={selected}
      disabled={disabled}
      onDataChange={(next) => {
        // Stores the change late, as some components that render a table do.
        startTransition(() => setData(next));
        // The report comes at once, while the state follows in a transition. A test can therefore
        // see a change that isn't rendered yet.
        onDataChange?.(next);
      }}
      onSelect={(next) => {
        setSelected(next);
        onSelect?.(next);
      }}
      onDisable={(next) => {
        setDisabled(next);
        onDisable?.(next);
      }}
      onReorder={setData}
    />
  );
}

test('of an amount and a tick in the same moment both count', async () => {
  const onDataChange = vi.fn();
  await render(<Owned onDataChange={onDataChange} />);
  const amount = page.getByRole('textbox', { name: 'Amount' }).nth(1);
  // Takes the elements themselves, since clicking through the page would wait, and the table could
  // render in between.
  const [field, tick] = [amount.element() as HTMLInputElement, box('Taxed').nth(1).element()];
  field.focus();
  field.select();
  document.execCommand('insertText', false, '25');
  // Comes before the amount of 25 is rendered. A tick that built on the rendered record would
  // report the old 20 again.
  (tick as HTMLElement).click();
  expect(onDataChange).toHaveBeenLastCalledWith([
    ROWS[0],
    { id: 2, name: 'Bram', amount: 25, isTaxed: true },
    ROWS[2],
  ]);
  await expect.element(box('Taxed').nth(1)).toBeChecked();
  await expect.element(amount).toHaveValue('25');
});

// Counts drawings with a component in the name cells that reports its text each time it is drawn.
test('a key draws its own row only, and a tick in front of the rows none of their cells', async () => {
  const mount = vi.fn();
  const Name = ({ text }: { text: string }) => {
    mount(text);
    return text;
  };
  const body: CellRenderer = ({ dataItem }) => ({
    content: { Component: Name, componentProps: { text: Reflect.get(dataItem, 'name') } },
  });
  const columns = [{ key: 'name', header: head('Name'), body }, ...COLUMNS.slice(1)];
  const selection = { mode: 'multiple', control: { hasHeaderControl: true } } as const;
  await render(<Owned columns={columns} config={{ ...HEADER, selection }} />);
  // Forgets the first drawing of all names, so that only the later ones count.
  mount.mockClear();
  await box('Select all rows').click();
  await expect.element(box('Bram')).toBeChecked();
  // Selecting all rows changes each tick box, yet no name may be drawn again for it.
  expect(mount).not.toHaveBeenCalled();
  await userEvent.type(page.getByRole('textbox', { name: 'Amount' }).nth(1), '5');
  await vi.waitFor(() => expect(mount).toHaveBeenCalled());
  // Compares sets, since it matters which rows are drawn, not how often.
  expect(new Set(mount.mock.calls.flat())).toEqual(new Set(['Bram']));
});

test('fields stay as they are when all records are made anew, and change the newest ones', async () => {
  const mount = vi.fn();
  const Field = ({ text, onChange }: { text: string; onChange: () => void }) => {
    mount(text);
    return (
      <button type="button" onClick={onChange}>
        {text}
      </button>
    );
  };
  const body: CellRenderer = ({ dataItem, onChange }) => ({
    content: {
      Component: Field,
      isField: true,
      componentProps: {
        text: Reflect.get(dataItem, 'name'),
        // Spreads the record of the drawing in which this function was made, which can be outdated
        // when the user clicks.
        onChange: () => onChange?.({ ...dataItem, name: 'Bo' }),
      },
    },
  });
  const columns = [{ key: 'name', body }];
  const onDataChange = vi.fn();
  const screen = await render(
    <GridTable columns={columns} onDataChange={onDataChange} data={ROWS} />,
  );
  mount.mockClear();
  // Each record is a new object with a new field, but the text that the cell shows is the same.
  const data = ROWS.map((row) => ({ ...row, isSelected: true }));
  await screen.rerender(<GridTable columns={columns} onDataChange={onDataChange} data={data} />);
  // The fields are not drawn again, although `body` makes a new `onChange` for each record.
  expect(mount).not.toHaveBeenCalled();
  await page.getByRole('button', { name: 'Bram' }).click();
  // The button still has the handler of its first drawing, made for a record without `isSelected`.
  // The report must contain that field nevertheless, so the change has to reach the newest record.
  const changed = { id: 2, name: 'Bo', amount: 20, isSelected: true };
  expect(onDataChange).toHaveBeenCalledWith([data[0], changed, data[2]]);
});

test('all rows are selected but those whose state is fixed, and other pages stay as they are', async () => {
  const onSelect = vi.fn();
  const selection = {
    mode: 'multiple',
    control: { hasHeaderControl: true },
    // Fixes the state of Bram's row. It is ticked because the selection contains '2', which
    // matches the number 2.
    isForcedState: ({ itemId }: ItemRef) => itemId === 2,
  } as const;
  // No row has this id. It stands for a row selected on another page, which must stay in each
  // report.
  const elsewhere = { itemId: 99 };
  await render(
    <Owned
      config={{ ...HEADER, selection }}
      selected={[elsewhere, { itemId: '2' }]}
      onSelect={onSelect}
    />,
  );
  await expect.element(box('Bram')).toBeDisabled();
  // One of the three rows is ticked, so the head shows a state in between.
  await expect.element(box('Select all rows')).toBePartiallyChecked();
  await box('Select all rows').click();
  // The rows that are added come last, in the order of the table. The two earlier entries keep
  // their places, and '2' stays a text.
  const all = [elsewhere, { itemId: '2' }, { itemId: 1 }, { itemId: 'late 3' }];
  expect(onSelect).toHaveBeenLastCalledWith(all);
  await box('Select all rows').click();
  // The second click takes back only what the first one could add: the fixed row and the one from
  // elsewhere stay.
  expect(onSelect).toHaveBeenLastCalledWith(all.slice(0, 2));
  // Two clicks before the table renders again: the second one must not undo the first one.
  for (const name of ['Amélie', 'Ioana']) (box(name).element() as HTMLElement).click();
  expect(onSelect).toHaveBeenLastCalledWith(all);
});

// Without `control` there are no tick boxes, and the rows themselves take the focus and the press.
test('rows that are pressed themselves are led through by arrows, and fixed ones stay', async () => {
  const onSelect = vi.fn();
  const isForcedState = ({ itemId }: ItemRef) => itemId === 2;
  const columns = COLUMNS.slice(0, 1);
  await render(
    <>
      <Owned
        columns={columns}
        config={{ selection: { mode: 'multiple', isForcedState } }}
        onSelect={onSelect}
      />
      <button type="button">Close</button>
    </>,
  );
  await userEvent.tab();
  // Tab leads to the first row. The arrow then passes over Bram, whose state is fixed, so Enter
  // selects Ioana.
  await userEvent.keyboard('{ArrowDown}{Enter}');
  expect(onSelect).toHaveBeenLastCalledWith([{ itemId: 'late 3' }]);
  await expect.element(page.getByRole('row', { selected: true })).toHaveTextContent('Ioana');
  // One Tab leaves the table, since only one of its rows can be reached by that key.
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  await page.getByRole('gridcell', { name: 'Bram' }).click();
  // The count is still that of the key press on Ioana: clicking a fixed row reports nothing.
  expect(onSelect).toHaveBeenCalledOnce();
});

test('one row is chosen by a button, and given up by a second press', async () => {
  const onSelect = vi.fn();
  await render(
    <Owned
      columns={COLUMNS.slice(0, 1)}
      config={{ selection: { mode: 'single', control: {} } }}
      onSelect={onSelect}
    />,
  );
  await userEvent.tab();
  await userEvent.keyboard('{ArrowDown}');
  // The arrow only moves the focus to Bram. A native radio button would be chosen by the same key.
  expect(onSelect).not.toHaveBeenCalled();
  await userEvent.keyboard(' ');
  expect(onSelect).toHaveBeenLastCalledWith([{ itemId: 2 }]);
  await userEvent.keyboard(' ');
  // A second press on the chosen row reports an empty selection, which radio buttons don't offer
  // by themselves.
  expect(onSelect).toHaveBeenLastCalledWith([]);
});

/**
 * Groups with two rows, one and none, to cover the empty group too.
 */
const SHIFTS = [
  { id: 'a', title: 'Days', children: ROWS.slice(0, 2) },
  { id: 'b', title: 'Nights', children: ROWS.slice(2) },
  { id: 'c', title: 'Holidays', children: [] },
];

test('groups are folded at first; their rows can be changed, selected and moved inside', async () => {
  const [onDataChange, onSelect] = [vi.fn(), vi.fn()];
  const config = {
    ...HEADER,
    grouping: { showMembersCount: true },
    selection: { mode: 'multiple', control: { hasHeaderControl: true } },
    reordering: {},
  } as const;
  await render(
    <Owned data={SHIFTS} config={config} onDataChange={onDataChange} onSelect={onSelect} />,
  );
  expect(listRows()).toEqual(['NameAmountTaxed', 'Days(2)', 'Nights(1)', 'Holidays(0)']);
  // Presses the button of a group, which opens a closed one and closes an open one.
  const fold = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await fold('Days');
  await fold('Holidays');
  // The empty group gets a row with a message when it opens, while Nights stays closed and shows
  // only its title.
  expect(listRows()).toEqual([
    'NameAmountTaxed',
    'Days(2)',
    'Amélie10',
    'Bram20',
    'Nights(1)',
    'Holidays(0)',
    'No data to display',
  ]);

  // Only the rows of Days have fields now, so the second amount is Bram's.
  await userEvent.fill(page.getByRole('textbox', { name: 'Amount' }).nth(1), '21');
  // The report holds the whole tree: the first group, and in it the second child.
  expect(onDataChange.mock.lastCall?.[0][0].children[1]).toEqual({ ...ROWS[1], amount: 21 });
  await box('Bram').click();
  await box('Days').click();
  // Bram was ticked first and therefore comes first. The tick of the group adds only Amélie, who
  // was missing, and each entry names its group.
  const days = [
    { groupId: 'a', itemId: 2 },
    { groupId: 'a', itemId: 1 },
  ];
  expect(onSelect).toHaveBeenLastCalledWith(days);
  // There is nothing to select in an empty group.
  await expect.element(box('Holidays')).toBeDisabled();

  const up = page.getByRole('row', { name: 'Bram' }).getByRole('button', { name: 'Move up' });
  await up.click();
  // Leaves out the head and the title of Days. The amount of 21 has moved along with its row.
  expect(listRows().slice(2, 4)).toEqual(['Bram21', 'Amélie10']);
  // Bram is the first in the group now, so "Move up" is disabled, and "Move down" has the focus.
  await expect.element(page.getByRole('button', { name: 'Move down' }).nth(1)).toHaveFocus();
  // Closing the group takes its rows away, so Nights directly follows Days again.
  await fold('Days');
  expect(listRows().slice(1, 3)).toEqual(['Days(2)', 'Nights(1)']);
});

// The same object is a child of both groups, so its id alone doesn't tell which of the two rows is
// meant.
test('a record that stands in two groups is changed and moved in the one', async () => {
  const [shared, other] = ROWS;
  const data = [
    { id: 'a', title: 'Days', children: [shared, other] },
    { id: 'b', title: 'Nights', children: [shared] },
  ];
  const onDataChange = vi.fn();
  await render(
    <Owned config={{ grouping: {}, reordering: {} }} data={data} onDataChange={onDataChange} />,
  );
  for (const name of ['Days', 'Nights']) {
    await page.getByRole('button', { name, exact: true }).click();
  }
  const down = page.getByRole('row', { name: 'Amélie' }).getByRole('button', { name: 'Move down' });
  // In Days another row follows Amélie's. In Nights hers is the only one, so it can't move down.
  await expect.element(down.nth(0)).toBeEnabled();
  await expect.element(down.nth(1)).toBeDisabled();
  // The amounts stand in the order Amélie and Bram in Days, then Amélie in Nights. The third one
  // is that of Nights.
  await userEvent.fill(page.getByRole('textbox', { name: 'Amount' }).nth(2), '11');
  const changed = { id: 'b', title: 'Nights', children: [{ ...shared, amount: 11 }] };
  // The first group must be reported as it was, with 10 as the amount of the same record.
  expect(onDataChange).toHaveBeenLastCalledWith([data[0], changed]);
});

test('rows and columns are switched off, with their fields', async () => {
  const onDisable = vi.fn();
  const isForcedState = ({ itemId }: ItemRef) => itemId === 1;
  await render(
    <Owned
      config={{ ...HEADER, disabling: { hasHeaderControl: true, isForcedState } }}
      disabledColumns={['isTaxed']}
      onDisable={onDisable}
    />,
  );
  const amounts = page.getByRole('textbox', { name: 'Amount' });
  // Reads the fields at this moment, without waiting, in the order of the rows.
  const areDisabled = () => amounts.elements().map((field) => (field as HTMLInputElement).disabled);
  // A row with a fixed state has no box here at all, unlike in the selection, where its box is
  // disabled.
  expect(box('Amélie').elements()).toEqual([]);
  await box('Bram').click();
  expect(onDisable).toHaveBeenLastCalledWith([{ itemId: 2 }]);
  expect(areDisabled()).toEqual([false, true, false]);
  // This row is switched on, but its column is off, and that is enough to disable the field.
  await expect.element(box('Taxed').nth(0)).toBeDisabled();
  // Bram is off and Ioana on, so the first press switches both off and the second one both on.
  // Amélie's field stays enabled, as her state is fixed.
  await box('All rows').click();
  expect(areDisabled()).toEqual([false, true, true]);
  await box('All rows').click();
  expect(onDisable).toHaveBeenLastCalledWith([]);
});

test('the pressed head has the focus again once the sorted rows are there', async () => {
  const orders: SortOrder[] = [];
  const columns = COLUMNS.map((column) => ({ ...column, isSortable: true }));
  // Each change of the order puts a function here that ends the loading, so the test decides when
  // the rows arrive.
  let finish = () => {};
  const Loading = () => {
    const [sortOrder, setSortOrder] = useState<SortOrder>({});
    const [isLoading, setIsLoading] = useState(false);
    return (
      <GridTable
        columns={columns}
        sortOrder={sortOrder}
        data={ROWS}
        config={{ ...HEADER, isLoading }}
        onSortOrderChange={(order) => {
          orders.push(order);
          setSortOrder(order);
          setIsLoading(true);
          finish = () => setIsLoading(false);
        }}
      />
    );
  };
  await render(<Loading />);
  const sort = page.getByRole('columnheader', { name: 'Amount' }).getByRole('button');
  (sort.element() as HTMLElement).focus();
  for (let press = 0; press < 3; press++) {
    await userEvent.keyboard('{Enter}');
    // Waits until the button is gone with the old head. If loading ended earlier, the focus would
    // never have been lost, and the test would prove nothing.
    await expect.element(sort).not.toBeInTheDocument();
    finish();
    // The button is a new element now, so the table has to give it the focus itself.
    await expect.element(sort).toHaveFocus();
  }
  // Three presses go through ascending, descending and unsorted. The last one still names the
  // column.
  expect(orders.map(({ order, sort: direction }) => [order, direction])).toEqual([
    ['amount', 'asc'],
    ['amount', 'desc'],
    ['amount', undefined],
  ]);
});

test('pages are turned below the table, also while rows load', async () => {
  const onPaginationChange = vi.fn();
  const props = { columns: COLUMNS, data: ROWS, onPaginationChange };
  // Nine rows make three pages of three, so there is still a page after the second one.
  const pagination = { pageNumber: 2, rowsOnPage: 3, totalRows: 9 };
  const { rerender } = await render(<GridTable {...props} pagination={pagination} />);
  const next = page.getByRole('button', { name: 'Next page' });
  await next.click();
  // The report contains only what is requested, without the total of rows.
  expect(onPaginationChange).toHaveBeenCalledExactlyOnceWith({ pageNumber: 3, rowsOnPage: 3 });
  await rerender(<GridTable {...props} pagination={pagination} config={{ isLoading: true }} />);
  // The button must stay in the page while rows load, otherwise it would lose the focus that the
  // click gave it.
  await expect.element(next).toHaveFocus();
});

test('buttons in the head are tracked by the place and key of their column', async () => {
  const columns = COLUMNS.map((column) => ({ ...column, isSortable: true, isClearable: true }));
  await render(
    <Owned
      columns={[{ key: 'bare' }, ...columns.slice(0, 1)]}
      config={{ ...HEADER, selection: { control: {} }, reordering: {} }}
      sortOrder={{}}
      onSortOrderChange={vi.fn()}
      onClear={vi.fn()}
      buttonsTrackingId="pay"
    />,
  );
  const ids = page
    .getByRole('columnheader')
    .getByRole('button')
    .elements()
    .map((button) => button.getAttribute('data-tracking-id'));
  // The number is the column's place among the given columns, counted from 1: 'bare' is the first
  // and 'name' the second. The columns that the table adds for selecting and reordering don't
  // count.
  expect(ids).toEqual(['pay-2-name-left', 'pay-2-name-right']);
});

test('rows are deleted one after the other by the same key', async () => {
  const Deleting = () => {
    const [data, setData] = useState(ROWS);
    // Creates the columns once. `remove` still works for later rows, because it filters the newest
    // ones that `setData` hands it.
    const [columns] = useState(() => {
      const remove = (item: object) => setData((old) => old.filter((each) => each !== item));
      const props = { icon: 'icon-delete', onClick: ({ dataItem }: CellPlace) => remove(dataItem) };
      const body = GridTable.createActionButtonRenderer({ props });
      return [{ key: 'delete', body }, ...COLUMNS.slice(0, 1)];
    });
    return <GridTable columns={columns} data={data} />;
  };
  await render(<Deleting />);
  (page.getByRole('button').nth(1).element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('row', { name: 'Bram' })).not.toBeInTheDocument();
  // Nothing sets the focus in between. The second press deletes Ioana only if the focus has moved
  // from Bram's button to that of the row that took its place.
  await userEvent.keyboard('{Enter}');
  // There is no head row in the list, as no header is configured.
  await vi.waitFor(() => expect(listRows()).toEqual(['Amélie']));
});

// Frozen cells lie above those that scroll, so a focused field can be inside the visible area and
// still be hidden behind them.
test('going back through a row, the field with the focus is never covered', async () => {
  const names = Array.from({ length: 14 }, (_, index) => `field${index}`);
  const columns = names.map((key, index) => ({
    key,
    header: head(`A longer title ${index}`),
    // Text fields and checkboxes, since browsers scroll only some types of focused fields into view.
    body: index % 3 ? GridTable.createTextInputRenderer() : GridTable.createCheckBoxRenderer(),
    // The first column scrolls, like the column for deleting rows in other tables.
    isFrozen: index === 1 || index === 2,
  }));
  const data = Array.from({ length: 80 }, (_, id) => ({ id }));
  const selection = { mode: 'multiple', control: { isFrozenColumn: true } } as const;
  await render(
    <div style={{ width: 700 }}>
      <Owned columns={columns} data={data} config={{ ...HEADER, selection }} />
    </div>,
  );
  // The 80 records and the head make 81 rows. The wait is needed because they may not all be there
  // after the first rendering.
  await vi.waitFor(() => expect(page.getByRole('row').elements().length).toBe(81));
  // A row from the middle of the table, with others above and below it. As the head has index 0,
  // this is the record with the id 39.
  const row = page.getByRole('row').elements()[40];
  const fields = [...(row?.querySelectorAll('input') ?? [])];
  // Focusing the last field scrolls the table to its right end, from where the loop goes back.
  fields.at(-1)?.focus();
  // After scrolling, frozen cells stand side by side, and cover the cell between them.
  const [control, , frozen] = [...(row?.children ?? [])].map((cell) =>
    cell.getBoundingClientRect(),
  );
  expect(frozen?.left).toBe(control?.right);
  // Shift+Tab at the end of each round must lead to the field before, which the first assertion of
  // the next round checks.
  for (const field of fields.toReversed()) {
    expect(document.activeElement).toBe(field);
    // Checks two opposite corners, 2 pixels inside the field. `elementFromPoint` returns the
    // topmost element, so a frozen cell above the field would give another `td`.
    const { left, right, top, bottom } = field.getBoundingClientRect();
    for (const [x, y] of [
      [left + 2, top + 2],
      [right - 2, bottom - 2],
    ] as const) {
      expect(document.elementFromPoint(x, y)?.closest('td')).toBe(field.closest('td'));
    }
    await userEvent.tab({ shift: true });
  }
});

test('on a phone, what has no room stands under its row, and the focus survives the turn', async () => {
  // Only the column for taxes is marked to leave the row on a phone.
  const columns = COLUMNS.map((column) => ({
    ...column,
    isTransformOnMobile: column.key === 'isTaxed',
  }));
  const screen = await render(<Owned columns={columns} />);
  const amount = page.getByRole('textbox', { name: 'Amount' }).nth(1);
  await amount.click();
  await screen.rerender(<Owned columns={columns} config={{ ...HEADER, isMobile: true }} />);
  // The field must survive the change of layout, since a new element in its place would not have
  // the focus.
  await expect.element(amount).toHaveFocus();
  // The head has lost the title 'Taxed', which now stands in a row of its own below Amélie, beside
  // the tick box.
  expect(listRows().slice(0, 3)).toEqual(['NameAmount', 'Amélie10', 'Taxed']);
  await box('Taxed').nth(0).click();
  // The box must still change its record from the extra row.
  await expect.element(box('Taxed').nth(0)).toBeChecked();
});

test('what was searched for is marked in texts, and an empty table says so', async () => {
  const highlight = { columns: ['name', 'amount'], query: 'a.' };
  const data = [{ id: 1, name: 'Extra.', amount: 1 }];
  await render(<Owned data={data} config={{ highlight }} />);
  // The name contains the query once, at its end, so the first mark in the page is exactly 'a.'.
  expect(document.querySelector('.highlight')?.textContent).toBe('a.');
  // The given message replaces the usual 'No data to display'.
  await render(<Owned data={[]} config={{ ...HEADER, noDataMessage: 'Nothing to correct.' }} />);
  await expect.element(page.getByRole('cell', { name: 'Nothing to correct.' })).toBeVisible();
});
