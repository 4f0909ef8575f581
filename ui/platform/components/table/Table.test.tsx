import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../popups/fakePage';
import { Table, type TableProps } from './Table';
import type { TableColumn, TableGrouping } from './TableColumn';

interface Person {
  id: number | string;
  name: string;
  city?: string;
  isFixed?: boolean;
}
const COLUMNS: TableColumn<Person>[] = [
  { name: 'name', label: 'Name', isSortable: true },
  { name: 'city', label: 'City', isTransformOnMobile: true },
];
const PEOPLE: Person[] = [
  { id: 1, name: 'Amélie', city: 'Gdańsk' },
  { id: 2, name: 'Bram', city: 'Malmö', isFixed: true },
  { id: 'team 3', name: 'Ioana', city: 'Łódź' },
];
const TEAMS = [
  { team: 'Days', people: PEOPLE.slice(0, 2) },
  { team: 'Nights', people: PEOPLE.slice(2) },
  { team: 'Holidays', people: [], noDataMessage: 'Nobody works then.' },
];
const GROUPING: TableGrouping = {
  isEnabled: true,
  groupRowKey: 'team',
  groupDataPropName: 'team',
  subItemsPropName: 'people',
};

setUpPopupPage();
afterEach(() => page.viewport(1280, 800));

const base = { columns: COLUMNS, data: PEOPLE, rowKey: 'id' };
const box = (name: string) => page.getByRole('checkbox', { name, exact: true });
const rows = () =>
  page
    .getByRole('row')
    .elements()
    .map((row) => row.textContent);

const getHeads = () =>
  [...document.querySelectorAll('th')].map(
    (head): DOMRectReadOnly => head.getBoundingClientRect().toJSON(),
  );

/** A table with a state that stores the selected rows. */
function Owned({ onRowSelectionChange, selectedRows = [], ...props }: Partial<TableProps>) {
  const [selected, setSelected] = useState(selectedRows);
  const change = (keys: unknown[]) => {
    setSelected(keys);
    onRowSelectionChange?.(keys);
  };
  return <Table {...base} {...props} selectedRows={selected} onRowSelectionChange={change} />;
}

test('rows, groups and all that can be are ticked, and what is not in sight stays so', async () => {
  const onChange = vi.fn();
  const props = { onRowSelectionChange: onChange, isSelectableRows: true };
  await render(
    <Owned
      {...props}
      data={TEAMS}
      grouping={GROUPING}
      rowDisabledKey="isFixed"
      selectedRows={['2', 'gone']}
    />,
  );
  const last = () => onChange.mock.lastCall?.[0];
  await box('Ioana').click();
  expect(last()).toEqual(['2', 'gone', 'team 3']);
  await box('Days').click();
  expect(last()).toEqual(['2', 'gone', 'team 3', 1]);
  await expect.element(box('Select all rows')).toBeChecked();
  await expect.element(box('Holidays')).toBeDisabled();
  // The checkbox for all rows leaves the disabled row "2" selected. The checkbox of its group doesn't.
  await box('Select all rows').click();
  expect(last()).toEqual(['2', 'gone']);
  await box('Select all rows').click();
  await box('Days').click();
  expect(last()).toEqual(['gone', 'team 3']);
  await expect.element(box('Select all rows')).toBePartiallyChecked();
});

test('the checkboxes of a group and of all rows show alike that only some rows are selected', async () => {
  await render(<Owned data={TEAMS} grouping={GROUPING} selectedRows={[1]} isSelectableRows />);
  await expect.element(box('Select all rows')).toBePartiallyChecked();
  await expect.element(box('Days')).toBePartiallyChecked();
  await expect.element(box('Nights')).not.toBePartiallyChecked();
  await box('Days').click();
  await expect.element(box('Days')).toBeChecked();
});

test('of two ticks in one moment none is lost', async () => {
  const onChange = vi.fn();
  await render(<Owned onRowSelectionChange={onChange} isSelectableRows />);
  const boxes = document.querySelectorAll<HTMLElement>('tbody input');
  for (const input of boxes) input.click();
  expect(onChange).toHaveBeenLastCalledWith([1, 2, 'team 3']);
});

test('a tick draws its own row only, and none of the cells', async () => {
  const mount = vi.fn();
  const columns: TableColumn<Person>[] = [
    {
      name: 'name',
      cellRender: ({ data }) => {
        mount();
        return data.name;
      },
    },
  ];
  await render(<Owned columns={columns} isSelectableRows />);
  mount.mockClear();
  await box('Select all rows').click();
  await expect.element(box('Ioana')).toBeChecked();
  expect(mount).not.toHaveBeenCalled();
});

test('one row is chosen by keyboard, with one stop for Tab', async () => {
  const onChange = vi.fn();
  await render(
    <>
      <Owned
        onRowSelectionChange={onChange}
        data={[{ id: 0, name: 'Fixed', isLocked: true }, ...PEOPLE]}
        rowDisabledKey="isLocked"
      />
      <button type="button">Close</button>
    </>,
  );
  await userEvent.tab(); // Focuses the sort button in the header.
  await userEvent.tab();
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowUp}{Enter}');
  expect(onChange).toHaveBeenLastCalledWith([2]);
  await expect.element(page.getByRole('row', { selected: true })).toHaveTextContent('Bram');
  await userEvent.keyboard(' ');
  expect(onChange).toHaveBeenLastCalledWith([]);
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  await userEvent.tab({ shift: true });
  await expect.element(page.getByRole('row', { name: /Bram/ })).toHaveFocus();
  onChange.mockClear();
  await page.getByText('Fixed').click();
  expect(onChange).not.toHaveBeenCalled();
});

test('controls in a row that can be pressed keep their clicks and keys', async () => {
  const onChange = vi.fn();
  const columns: TableColumn<Person>[] = [
    {
      name: 'name',
      cellRender: ({ data }) => <a href={`#${data.id}`}>{data.name}</a>,
    },
    { name: 'city', cellRender: ({ data }) => <input aria-label={`City of ${data.name}`} /> },
    { name: 'id' },
  ];
  await render(<Owned columns={columns} onRowSelectionChange={onChange} />);
  const field = page.getByRole('textbox', { name: 'City of Bram' });
  await field.click();
  await userEvent.keyboard('New York{Enter}{ArrowDown}');
  await expect.element(field).toHaveValue('New York');
  await expect.element(field).toHaveFocus();
  await userEvent.tab({ shift: true });
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(location.hash).toBe('#2'));
  expect(onChange).not.toHaveBeenCalled();
  await page.getByRole('gridcell', { name: '2' }).click();
  expect(onChange).toHaveBeenLastCalledWith([2]);
});

test('arrow keys lead through buttons in front of the rows without choosing', async () => {
  const onChange = vi.fn();
  await render(
    <Owned onRowSelectionChange={onChange} isSingleRowRadioSelectable rowDisabledKey="isFixed" />,
  );
  page.getByRole('radio', { name: 'Amélie' }).element().focus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(page.getByRole('radio', { name: 'Ioana' })).toHaveFocus();
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.keyboard(' ');
  expect(onChange).toHaveBeenCalledWith(['team 3']);
});

test('groups fold one by one or all at once, and keep that while they stay', async () => {
  const screen = await render(<Table {...base} data={TEAMS} grouping={GROUPING} />);
  const toggleAll = page.getByRole('columnheader').first().getByRole('button').first();
  const toggle = (name: string) => page.getByRole('button', { name, exact: true }).click();
  expect(rows()).toEqual([
    'NameCity',
    'Days',
    'AmélieGdańsk',
    'BramMalmö',
    'Nights',
    'IoanaŁódź',
    'Holidays',
    'Nobody works then.',
  ]);
  await toggle('Days');
  expect(rows()).not.toContain('BramMalmö');
  await toggle('Nights');
  await expect.element(toggleAll).toHaveAccessibleName('Collapse');
  // A click anywhere in the header row of a group collapses the group.
  await userEvent.click(page.getByText('Holidays', { exact: true }));
  await expect.element(toggleAll).toHaveAccessibleName('Expand');
  await toggle('Nights');
  await expect.element(toggleAll).toHaveAccessibleName('Expand');

  await screen.rerender(<Table {...base} data={TEAMS.slice(0, 2)} grouping={GROUPING} />);
  expect(rows()).toEqual(['NameCity', 'Days', 'Nights', 'IoanaŁódź']);
  await screen.rerender(<Table {...base} data={TEAMS} grouping={{ ...GROUPING }} />);
  expect(rows()).toContain('BramMalmö');
});

test('whoever selects the title of a group to copy it doesn’t fold the group', async () => {
  await render(<Table {...base} data={TEAMS} grouping={GROUPING} />);
  const title = page.getByText('Nights', { exact: true });
  const { left, top, width, height } = title.element().getBoundingClientRect();
  getSelection()?.selectAllChildren(title.element());
  const at = { clientX: left + width / 2, clientY: top + height / 2, bubbles: true };
  // Browsers send this click at the end of a drag that selects text.
  title.element().dispatchEvent(new MouseEvent('click', at));
  expect(rows()).toContain('IoanaŁódź');
  getSelection()?.removeAllRanges();
  await title.click();
  await expect.poll(rows).not.toContain('IoanaŁódź');
});

test('an owner says which groups are closed at first, also when they come late', async () => {
  const isFoldedAtFirst = ({ data }: { data: object }) => data !== TEAMS[1];
  const grouping = { ...GROUPING, isFoldedAtFirst };
  const screen = await render(<Table {...base} data={undefined} grouping={grouping} />);
  await screen.rerender(<Table {...base} data={TEAMS} grouping={grouping} />);
  expect(rows()).toEqual(['NameCity', 'Days', 'Nights', 'IoanaŁódź', 'Holidays']);
  await page.getByRole('button', { name: 'Days', exact: true }).click();
  await screen.rerender(<Table {...base} data={[...TEAMS]} grouping={grouping} />);
  expect(rows()).toContain('BramMalmö');
});

test('a long text in one line gives way, so that the last column stays in sight', async () => {
  const city = 'Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogoch';
  const columns = [COLUMNS[0], { ...COLUMNS[1], isOneLine: true }, { name: 'id', label: 'Number' }];
  const mount = (count: number) => (
    <div style={{ width: 360 }}>
      <Table
        {...base}
        columns={columns as TableColumn[]}
        data={Array.from({ length: count }, (_, id) => ({ id, name: 'Amélie', city }))}
      />
    </div>
  );
  const screen = await render(mount(3));
  for (const count of [3, 60]) {
    await screen.rerender(mount(count));
    const box = document.querySelector('.c-table-box');
    expect(box?.scrollWidth).toBe(box?.clientWidth);
    const text = page.getByTitle(city).first().element();
    expect(text.scrollWidth).toBeGreaterThan(text.clientWidth);
    expect(text.clientWidth).toBeGreaterThan(100);
  }
});

test('columns with a usual width stay in place, whatever rows the table shows', async () => {
  const columns = [
    { ...COLUMNS[0], width: 200, isOneLine: true },
    { ...COLUMNS[1], width: 100 },
  ] as TableColumn[];
  const mount = (count: number, name: string) => (
    <Table
      {...base}
      columns={columns}
      data={Array.from({ length: count }, (_, id) => ({ id: `${name}${id}`, name, city: 'Łódź' }))}
    />
  );
  const screen = await render(mount(3, 'Bram'));
  for (const count of [3, 60]) {
    await screen.rerender(mount(count, 'Bram'));
    const before = getHeads();
    expect((before[0]?.width ?? 0) / (before[1]?.width ?? 0)).toBeCloseTo(2, 1);
    await screen.rerender(mount(count, 'Maria Aparecida '.repeat(20)));
    expect(getHeads()).toEqual(before);
  }
});

test('a table that scrolls sideways ends with a whole column', async () => {
  const columns = Array.from({ length: 20 }, (_, index) => ({
    name: index ? `day${index}` : 'name',
    label: `Column ${index}`,
    alignment: index > 1 ? ('right' as const) : undefined,
    cellRender: () => <button type="button">8:00</button>,
  }));
  const mount = (count: number) => (
    <div style={{ width: 620 }}>
      <Table
        {...base}
        columns={columns}
        data={Array.from({ length: count }, (_, id) => ({ id, name: 'Amélie' }))}
        isFirstColumnFreeze
      />
    </div>
  );
  const screen = await render(mount(3));
  await userEvent.keyboard('{Tab}');
  for (const count of [3, 60]) {
    await screen.rerender(mount(count));
    const box = document.querySelector('.c-table-box');
    const edge = box?.getBoundingClientRect().right ?? 0;
    const last = getHeads().findIndex(({ right }) => Math.abs(right - edge) < 2);
    expect(last).toBeGreaterThan(0);
    // The focus in that column doesn't scroll the table, since the column is visible already.
    const buttons = document.querySelectorAll<HTMLElement>('tbody button');
    buttons[0]?.focus();
    buttons[last]?.focus();
    expect(document.activeElement?.matches(':focus-visible')).toBe(true);
    expect(box?.scrollLeft).toBe(0);
  }
});

test('rows with the same key, or none, are all drawn, and go when they should', async () => {
  const data = [...TEAMS.slice(0, 2), { team: 'Both', people: PEOPLE }];
  const screen = await render(<Table {...base} data={data} grouping={GROUPING} />);
  const all = ['AmélieGdańsk', 'BramMalmö', 'IoanaŁódź'];
  await page.getByRole('button', { name: 'Days', exact: true }).click();
  expect(rows()).toEqual(['NameCity', 'Days', 'Nights', 'IoanaŁódź', 'Both', ...all]);

  await screen.rerender(<Table {...base} rowKey="none" />);
  await screen.rerender(<Table {...base} rowKey="none" data={PEOPLE.slice(1)} />);
  expect(rows()).toEqual(['NameCity', ...all.slice(1)]);
});

test('groups stay folded when other columns are drawn, also where those replace the actions', async () => {
  const grouping = { ...GROUPING, renderActions: () => 'Add' };
  const columns = [COLUMNS[0], { ...COLUMNS[1], groupCellRender: () => '' }] as TableColumn[];
  const props = { ...base, data: TEAMS, grouping };
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const screen = await render(<Table {...props} columns={columns} />);
  await page.getByRole('button', { name: 'Days', exact: true }).click();
  await screen.rerender(<Table {...props} columns={[...columns]} />);
  expect(rows()).not.toContain('BramMalmö');
});

test('on a phone, actions of a group take no column that the rows lack', async () => {
  await page.viewport(360, 800);
  const renderActions = () => <button type="button">Add</button>;
  const grouping = { ...GROUPING, renderActions, isAlignColumnsByGroupRow: true };
  await render(<Table {...base} data={TEAMS} grouping={grouping} />);
  const ends = page
    .getByRole('row')
    .elements()
    .map((row) => row.lastElementChild?.getBoundingClientRect().right);
  expect(new Set(ends).size).toBe(1);
});

test('three presses on a head sort up, down and not at all', async () => {
  const onSortChange = vi.fn();
  const Sorted = () => {
    const [sorting, setSorting] = useState<TableProps['sorting']>([]);
    const change: TableProps['onSortChange'] = (next) => {
      setSorting(next);
      onSortChange(next);
    };
    return <Table {...base} sorting={sorting} onSortChange={change} />;
  };
  await render(<Sorted />);
  const head = page.getByRole('columnheader', { name: 'Name' });
  const orders: (string | null)[] = [];
  for (let press = 0; press < 3; press++) {
    await page.getByRole('button', { name: 'Sort' }).click();
    orders.push(head.element().getAttribute('aria-sort'));
  }
  expect(orders).toEqual(['ascending', 'descending', null]);
  expect(onSortChange.mock.calls.flat()).toEqual([
    [{ name: 'name', isDescending: false }],
    [{ name: 'name', isDescending: true }],
    [],
  ]);
});

test('on a phone, what has no room stands under its row, and what is being typed survives the turn', async () => {
  const columns: TableColumn<Person>[] = [
    {
      name: 'name',
      isHeaderOnMobile: true,
      cellRender: ({ data }) => <input aria-label={data.name} />,
    },
    { name: 'city', label: 'City', isTransformOnMobile: true },
  ];
  await render(<Table {...base} columns={columns} />);
  const field = page.getByRole('textbox', { name: 'Bram' });
  await field.click();
  await userEvent.keyboard('Early shift{ArrowLeft}{ArrowLeft}');
  await page.viewport(360, 800);
  await expect.element(page.getByText('City').nth(1)).toBeVisible();
  expect(rows().slice(0, 3)).toEqual(['', '', 'CityGdańsk']);
  await userEvent.keyboard('!');
  await expect.element(field).toHaveValue('Early shi!ft');
  await page.viewport(1280, 800);
  await expect.element(field).toHaveFocus();
});

test('who is typing far down a long table stays there when the phone is turned', async () => {
  const columns: TableColumn<Person>[] = [
    { name: 'name', cellRender: ({ data }) => <input aria-label={data.name} /> },
    ...['a', 'b', 'c', 'd'].map((name) => ({ name, label: name, isTransformOnMobile: true })),
  ];
  const data = Array.from({ length: 200 }, (_, id) => {
    return { id, name: `Person ${id}`, a: 1, b: 2, c: 3, d: 4 };
  });
  await render(<Table {...base} columns={columns} data={data} />);
  const field = page.getByRole('textbox', { name: 'Person 150' });
  await field.click();
  await page.viewport(360, 800);
  await expect.element(page.getByText('a', { exact: true }).first()).toBeInTheDocument();
  await vi.waitFor(() => expect(field).toBeInViewport());
  await expect.element(field).toHaveFocus();
});

test('each total stands below its column, and comes in a panel on phones', async () => {
  const tableTotalsCellRender: TableColumn['tableTotalsCellRender'] = ({ data }) =>
    `${data.length} cities`;
  const columns = [COLUMNS[0], { ...COLUMNS[1], tableTotalsCellRender }] as TableColumn[];
  await render(<Owned columns={columns} isSelectableRows />);
  const total = page.getByRole('cell', { name: '3 cities' }).element();
  const head = page.getByRole('columnheader', { name: 'City' }).element();
  expect(total.getBoundingClientRect().left).toBe(head.getBoundingClientRect().left);
  await page.viewport(360, 800);
  await page.getByRole('button', { name: 'View totals' }).click();
  await expect.element(page.getByRole('dialog')).toHaveTextContent('CityTable totals3 cities');
});

test('an empty table says so across all its columns, or says nothing', async () => {
  const screen = await render(<Owned data={[]} isSelectableRows noDataMessage="" />);
  const cell = page.getByRole('cell', { name: 'No data to display' });
  expect(cell.element()).toHaveProperty('colSpan', 3);
  await expect.element(box('Select all rows')).toBeDisabled();
  await screen.rerender(<Owned data={[]} isSelectableRows isNoDataMessageVisible={false} />);
  expect(rows()).toEqual(['NameCity']);
  // The service may send null for an empty list.
  await screen.rerender(<Table {...base} data={null} selectedRows={null} isSelectableRows />);
  await expect.element(cell).toBeVisible();
});

test('a very long word breaks, and leaves the other columns in sight', async () => {
  const data = [...PEOPLE, { id: 4, name: 'Donaudampfschiff'.repeat(8), city: 'Wien' }];
  const { container } = await render(
    <div style={{ width: 400 }}>
      <Table {...base} data={data} />
    </div>,
  );
  await expect.element(page.getByText('Wien')).toBeVisible();
  const table = container.querySelector('table') as HTMLElement;
  await vi.waitFor(() => expect(table.offsetWidth).toBeLessThanOrEqual(400));
  // The column with the very long word is wide, but leaves enough width for the other column.
  const [name, city] = page.getByRole('columnheader').elements() as HTMLElement[];
  expect(name?.offsetWidth).toBeGreaterThan(150);
  expect(city?.offsetWidth).toBeGreaterThan(50);
});
