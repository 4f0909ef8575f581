/*
 * Tests the grid in a real browser, since widths, scroll positions, focus and what covers what
 * can't be judged without layout. The helpers at the top build columns, rows, groups and totals,
 * and mount puts them into a GridOfState whose state lives in a small component. Tests then act as
 * a user would or change the state directly, and read the result from the DOM or from getState.
 * Nothing is loaded here: a sort or a filter changes the state, but the rows stay as given.
 */
import { Event, emitter, User } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { CellConverterDefinition } from '../../components/lookupsReportBased/common/reportContract';
import type { AskRequest } from '../../runtime/events/ask';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { INITIAL_REPORT_STATE, ReportLoadingState, type ReportState } from '../model/ReportState';
import { DEFAULT_PAGING } from '../model/reportConstants';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { type Change, GridOfState } from './GridOfState.example';
import '../../components/styles/index.css';

// Sets the toggles before each test and keeps the other fields of the company.
beforeEach(() => {
  const toggles = ['', '_R102', '_R104', '_R105'].map((end) => `REPORTS_UI_MODERNIZATION${end}`);
  User.set({ company: { ...User.company, toggles } });
});

/**
 * The cast takes the factory as ready at once. The test with a module awaits the builder instead,
 * as it asks for a converter by type.
 */
const convert = new convertersFactoryBuilder().get() as ConvertersFactory;
const PINNED = { format: { freeze: { side: 'LEFT', order: 1 } } } as const;
/**
 * Makes a plain text column that can be sorted, hidden and grouped. Whatever is passed as more
 * wins, but a nested object such as format is replaced as a whole, not merged.
 */
const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  sortable: true,
  hideable: true,
  groupable: true,
  ...more,
});
/**
 * Twenty day columns beside Name and Team make the table wider than its box, which the tests of
 * sideways scrolling need.
 */
const days = Array.from({ length: 20 }, (_, index) => `Day ${index}`);
const columns = [column('Name', PINNED), column('Team'), ...days.map((name) => column(name))];
/**
 * Fills each day with the row's key, so key 2 shows “2:00” in all twenty day columns. Values in
 * more come last and replace these, as with a longer figure for one day.
 */
const row = (rowKey: number, name: string, more: Partial<ReportDataRow> = {}): ReportDataRow => ({
  ...Object.fromEntries(days.map((day) => [day, `${rowKey}:00`])),
  rowKey,
  Name: name,
  Team: 'Port',
  __rowSelectionParams: {
    isRowSelectionEnabled: true,
    rowSelectionKeyValue: { name: 'id', value: rowKey },
  },
  ...more,
});
const total = { label: 'Total', hasBoldValues: true, totalsName: 'sum' };
/**
 * Sixty rows whose keys equal their index, so “Person 59” is the last, and tests wait for it to
 * know that the whole table is drawn. The only sum stands under “Day 3”.
 */
const rows: Partial<ReportState> = {
  columns,
  data: Array.from({ length: 60 }, (_, index) => row(index, `Person ${index}`)),
  totals: [{ ...total, data: { 'Day 3': { name: 'Day 3', value: '99:00', isTotalImage: false } } }],
};
/**
 * The row that heads a group: it has no name of a person, and _groupInfo marks it as level 0 of
 * Team.
 */
const team = (rowKey: number, name: string) =>
  row(rowKey, '', { Team: name, _groupInfo: { level: 0, name: 'Team', field_names: ['Team'] } });
/**
 * The order of the data tells which rows belong to a group: Ioana follows Port, while Björn and
 * Zoë follow Rail. Keys run from 0 to 4 across both kinds of rows, so none occurs twice.
 */
const groups: Partial<ReportState> = {
  columns,
  groups: [{ level: 0, name: 'Team', field_names: ['Team'] }],
  data: [team(0, 'Port'), row(1, 'Ioana'), team(2, 'Rail'), row(3, 'Björn'), row(4, 'Zoë')],
};

/**
 * Renders a grid with the given parts of a state and returns ways to read and change it. The parts
 * are spread last, so a test can replace the loading state or the metadata too.
 */
async function mount(first: Partial<ReportState>) {
  let [state, set]: [ReportState, (change: Change) => void] = [INITIAL_REPORT_STATE, () => {}];
  function Grid() {
    // Each render assigns the outer variables anew, so getState gives the state of the latest
    // render, and change reaches React's own setter. A Change maps one state to the next, which is
    // just what that setter takes as an updater.
    [state, set] = useState<ReportState>(() => ({
      ...INITIAL_REPORT_STATE,
      loadingState: ReportLoadingState.LOADED,
      __metadata: { checkboxColumnsNames: [], hasRowSelectionColumn: true },
      ...first,
    }));
    return <GridOfState reportId="T" state={state} convert={convert} change={set} />;
  }
  const screen = await render(<Grid />);
  // Both are functions, not the values themselves, because the variables are read at the time of
  // the call.
  return { screen, getState: () => state, change: (change: Change) => set(change) };
}

/**
 * Gives -1 for an element that isn't there, so a comparison with a real position fails instead of
 * throwing.
 */
const getLeft = (element: Element | null | undefined) =>
  element?.getBoundingClientRect().left ?? -1;

test('scrolled both ways, pinned columns stay, and head, cells and totals are in line', async () => {
  const { screen, change } = await mount(rows);
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  const box = document.querySelector('.c-table-box') as HTMLElement;
  const name = screen.getByText('Person 2', { exact: true }).element().closest('td');
  const before = getLeft(name);
  box.scrollTo(600, 90);
  // Waits for a frame, so that the positions are read after the scroll has been handled.
  await new Promise(requestAnimationFrame);
  expect(getLeft(name)).toBe(before);
  const cells = [...document.querySelectorAll('[data-column-name="Day 3"]')];
  // The selector names no tag, so it finds the head, the cells and the total of the column alike.
  // One distinct left edge means that they are in line. Had nothing been found, the size would be
  // 0 and the test would fail too.
  expect(new Set(cells.map((cell) => Math.round(getLeft(cell)))).size).toBe(1);
  expect(document.querySelector('thead')?.getBoundingClientRect().top).toBe(
    box.getBoundingClientRect().top,
  );

  // If all columns are pinned, none stays fixed. Otherwise the last ones could never be seen.
  change((state) => ({ ...state, columns: columns.map((one) => ({ ...one, ...PINNED })) }));
  // The name now moves with the content: scrolled by 600, it stands 600 pixels further left than
  // before.
  await vi.waitFor(() => expect(getLeft(name)).toBe(before - box.scrollLeft));
});

test('rows that come anew show their new values, and the others stay', async () => {
  const data = [1, 2, 3].map((key) => row(key, `Person ${key}`));
  const { screen, change } = await mount({ columns, data });
  await expect.element(screen.getByText('Person 3')).toBeInTheDocument();
  const read = (name: string) =>
    [...document.querySelectorAll(`td[data-column-name="${name}"]`)].map((td) => td.textContent);
  expect(read('Day 3')).toEqual(['1:00', '2:00', '3:00']);
  const changed = row(2, 'Person 2', { Team: 'Rail', 'Day 3': '7:30' });
  // Only the row with key 2 becomes a new object. The others are the same objects as before, so
  // this also covers a grid that redraws just the rows that differ.
  change((state) => ({ ...state, data: data.map((one) => (one.rowKey === 2 ? changed : one)) }));
  await expect.poll(() => read('Team')).toEqual(['Port', 'Rail', 'Port']);
  expect(read('Day 3')).toEqual(['1:00', '7:30', '3:00']);
});

test('a cell that a module renders is filled once the module is there', async () => {
  // A definition takes the base converter and returns a class derived from it. This one ignores
  // the cell's value and always gives “Senior”, a word that appears nowhere in the data.
  const definition: CellConverterDefinition = (Base) =>
    class extends Base {
      override getData = () => 'Senior';
    };
  // Answers the request for a converter in the shape of a loaded module, with the definition as
  // its default export.
  emitter.on(Event.LoadExtReportConverter, ({ resolve }: AskRequest) =>
    resolve({ default: definition }),
  );
  const builder = new convertersFactoryBuilder();
  const grade = { type: 'grade-of-module', properties: {} };
  const state: ReportState = {
    ...INITIAL_REPORT_STATE,
    loadingState: ReportLoadingState.LOADED,
    columns,
    data: [row(0, 'Zoë', { Team: grade })],
  };
  // The state is the same in both renders and only the factory differs, so “Senior” can come from
  // nothing but the new factory.
  const getGrid = (factory: ConvertersFactory) => (
    <GridOfState reportId="T" state={state} convert={factory} change={() => {}} />
  );
  const screen = await render(getGrid(await builder.get()));
  await expect.element(screen.getByText('Zoë')).toBeInTheDocument();
  await screen.rerender(getGrid(await builder.get({ cellConverterTypesUsed: [grade.type] })));
  await expect.element(screen.getByText('Senior')).toBeInTheDocument();
});

test('the mark of a row stands at its first cell, also beside that of its group', async () => {
  // The figure “99:00” can't arise from the keys 0 and 1, so waiting for it finds just this row.
  const data = [
    team(0, 'Port'),
    row(1, 'Ioana', { 'Day 0': '99:00', __rowStyle: { 'background-color': 'red' } }),
  ];
  const __metadata = { checkboxColumnsNames: [], hasRowSelectionColumn: false };
  // Without the first column, Name, and without the column for ticks, nothing pinned or selectable
  // stands before the group's column.
  const { screen } = await mount({ ...groups, columns: columns.slice(1), data, __metadata });
  await expect.element(screen.getByText('99:00')).toBeInTheDocument();
  const mark = document.querySelector('.c-grid-cell__highlighter');
  expect(getLeft(mark)).toBe(getLeft(mark?.closest('td')));
  // The mark must be in line with its own cell, and that cell must begin well to the right, past
  // the space of the group.
  expect(getLeft(mark)).toBeGreaterThan(100);
});

test('the names of totals stay in sight, though no column is pinned', async () => {
  const unpinned = columns.map((one) => ({ ...one, format: undefined }));
  const { screen } = await mount({ ...rows, columns: unpinned });
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  const box = document.querySelector('.c-table-box') as HTMLElement;
  box.scrollTo(600, 0);
  // Makes sure that the box really scrolled. Otherwise the name would be in sight without having
  // to stay there.
  await expect.poll(() => box.scrollLeft).toBeGreaterThan(300);
  const name = screen.getByText('Total', { exact: true }).element();
  expect(getLeft(name)).toBeGreaterThanOrEqual(getLeft(box));
});

/**
 * Returns the first match in the document, which for “td” is the cell of the topmost row that has
 * this column.
 */
const findCell = (name: string, tag = 'td') =>
  document.querySelector<HTMLElement>(`${tag}[data-column-name="${name}"]`);
/**
 * Content that is wider than its box has a scrollWidth above its clientWidth. A missing element
 * counts as not whole, so a wrong selector can't pass for a cell that fits.
 */
const isWhole = (element?: Element | null) =>
  element instanceof HTMLElement && element.scrollWidth <= element.clientWidth;

// Covers three kinds of content in narrow columns: figures and single words of heads widen the
// column beyond its stored 40 pixels, while long text is cut with an ellipsis. In a column of 260
// pixels, the same text wraps instead.
test('figures and the words of heads are whole in columns stored narrower, and texts end in “…”', async () => {
  const narrow = { format: { width: 40 } } as const;
  const money = { server_data_type: 'zmoney', data_type: 'MONEY', alignment: 'right' } as const;
  const long = 'Maria Aparecida dos Santos Albuquerque de Oliveira Cavalcanti';
  const { screen } = await mount({
    columns: [
      column('Pay', { ...money, format: { ...PINNED.format, ...narrow.format } }),
      column('Personalnummernkreis', narrow),
      column('Name'),
      column('Wide', { format: { width: 260 } }),
      ...days.map((name) => column(name)),
    ],
    data: [row(0, long, { Pay: '€ 123.456.789,00', Wide: long }), row(1, 'Zoë', { Pay: '€ 5,00' })],
  });
  // The long text has two cells. The first belongs to Name, which comes before Wide.
  const name = screen.getByTitle(long).first().element();
  expect(isWhole(name)).toBe(false);
  expect(getComputedStyle(name).textOverflow).toBe('ellipsis');
  // The row is as tall as the wrapped text in Wide needs, yet the name in the same row keeps to a
  // single line of less than 30 pixels.
  expect(name.closest('tr')?.offsetHeight).toBeGreaterThan(40);
  expect(name.clientHeight).toBeLessThan(30);

  expect(isWhole(findCell('Pay'))).toBe(true);
  expect(findCell('Pay')?.firstElementChild?.clientHeight).toBeLessThan(30);
  const word = findCell('Personalnummernkreis', 'th')?.querySelector('.c-header-cell__label');
  // An inline element that breaks over two lines has a rectangle for each, so a single one shows
  // that the word is unbroken.
  expect(word?.getClientRects()).toHaveLength(1);
  expect((word as HTMLElement).offsetHeight).toBeLessThan(30);
  const wide = findCell('Wide')?.firstElementChild;
  expect(isWhole(wide)).toBe(true);
  expect(wide?.clientHeight).toBeGreaterThan(30);
});

test('what goes on beyond the edge begins there, so that no figure is taken for a part of it', async () => {
  const { screen } = await mount(rows);
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  // Takes the left side of the last head as the edge up to which columns can be seen.
  const end = document.querySelector('thead th:last-child')?.getBoundingClientRect().left ?? 0;
  const edges = days.map((day) => findCell(day)?.getBoundingClientRect().right ?? 0);
  // The last day must lie past that edge, or there would be nothing to cut off. Some other column
  // then has to end within a pixel of it, so that the next one starts exactly there.
  expect(edges.at(-1)).toBeGreaterThan(end);
  expect(edges.some((edge) => Math.abs(edge - end) < 1)).toBe(true);
});

test('while one points at a head, longer figures cut off no other column', async () => {
  const figures = { server_data_type: 'time', data_type: 'TIME', alignment: 'right' } as const;
  const { screen, change } = await mount({
    ...rows,
    columns: [column('Name'), column('Team'), ...days.map((name) => column(name, figures))],
  });
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  const end = document.querySelector('thead th:last-child')?.getBoundingClientRect().left ?? 0;
  // Rounds to whole pixels, as widths may be fractions and toContain compares exactly.
  const getEdges = () =>
    days.map((day) => Math.round(findCell(day)?.getBoundingClientRect().right ?? 0));
  expect(getEdges()).toContain(Math.round(end));
  // The pointer rests on the head while the rows change. “123456:00” is far longer than “59:00”,
  // so the column has a reason to grow, and still some column must end at the edge.
  await screen.getByRole('columnheader', { name: 'Day 0' }).hover();
  const data = [row(100, 'Zoë', { 'Day 0': '123456:00' }), row(101, 'Ioana')];
  change((state) => ({ ...state, data }));
  await expect.element(screen.getByText('123456:00')).toBeInTheDocument();
  expect(getEdges()).toContain(Math.round(end));
});

test('each button of a head is whole while it has the focus, and a centred name stands above its values', async () => {
  const right = { server_data_type: 'time', data_type: 'TIME', alignment: 'right' } as const;
  const { screen } = await mount({
    ...rows,
    columns: [column('Team'), column('Day 0', right), column('Day 1', { alignment: 'center' })],
    sorting: [{ name: 'Team', isDescending: false }],
  });
  await expect.element(screen.getByText('59:00').first()).toBeInTheDocument();
  for (const button of document.querySelectorAll<HTMLElement>('thead th[aria-label] button')) {
    // A key press first makes the browser treat the focus that follows as coming from the
    // keyboard, so styles for :focus-visible apply to the button.
    await userEvent.keyboard('{Shift}');
    button.focus();
    const { left, right: end, top, bottom } = button.getBoundingClientRect();
    // Takes four points just inside the button, 1 pixel from its sides and 4 from its top and
    // bottom. At each, elementFromPoint gives the topmost element, which is the button or a part
    // of it only if nothing covers or clips that corner.
    const corners = [left + 1, end - 1].flatMap((x) =>
      [top + 4, bottom - 4].map((y) => document.elementFromPoint(x, y)),
    );
    expect(
      corners.every((one) => button.contains(one)),
      button.ariaLabel ?? '',
    ).toBe(true);
  }
  // A box from 100 to 180 has its middle at 140. Head and cell may differ in width, so their
  // middles are compared, not their edges.
  const getMiddle = (element?: Element | null) => {
    const { left = 0, right: end = 0 } = element?.getBoundingClientRect() ?? {};
    return (left + end) / 2;
  };
  const name = findCell('Day 1', 'th')?.querySelector('.c-header-cell__label');
  expect(Math.abs(getMiddle(name) - getMiddle(findCell('Day 1')))).toBeLessThan(1);
});

test('whoever types a search hears that there are no rows', async () => {
  const { screen, change } = await mount(rows);
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  // This field stands outside the grid and keeps the focus, as a search field would. The message
  // must therefore arrive through the live region, without the focus moving to it.
  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  change((state) => ({ ...state, data: [], totals: [] }));
  const getHeard = () => document.querySelector('[aria-live="polite"]')?.textContent;
  await expect.poll(getHeard).toBe('Nothing to show');
  // Takes the field away again, since it was added to the body by hand and not by render.
  field.remove();
});

test('totals of columns that aren’t there are left out with their names', async () => {
  // Leaves Name, Team, “Day 0” and “Day 1”. The only sum belongs to “Day 3”, so its name “Total”
  // would stand in a row without figures.
  const { screen } = await mount({ ...rows, columns: columns.slice(0, 4) });
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  await expect.element(screen.getByText('Total', { exact: true })).not.toBeInTheDocument();
});

test('“Totals” leads only to sums that are there', async () => {
  const data = { Team: { name: 'Team', value: '99:00', isTotalImage: false } };
  const paging = { ...DEFAULT_PAGING, totalRows: 60 };
  const { screen, change } = await mount({ ...rows, paging, totals: [{ ...total, data }] });
  const lead = screen.getByRole('button', { name: 'Totals' });
  await expect.element(lead).toBeVisible();
  // The totals stay in the state, but their only sum belongs to Team, by which the rows are now
  // grouped. The button would lead to nothing and has to go.
  change((state) => ({ ...state, ...groups }));
  await expect.element(screen.getByText('Grouped by')).toBeVisible();
  await expect.element(lead).not.toBeInTheDocument();
});

test('a sum stands beside its name, or below it, and is never cut', async () => {
  const sum = '€ 123.456.789,00';
  // Makes a total whose only sum stands under the given column.
  const sumUp = (name: string) => ({
    ...total,
    data: { [name]: { name, value: sum, isTotalImage: false } },
  });
  const { screen, change } = await mount({ ...rows, totals: [sumUp('Day 3')] });
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  const getRow = (text: string) =>
    screen.getByText(text, { exact: true }).element().closest('tr')?.rowIndex ?? -1;
  // Under “Day 3” there is room for both, so the sum and its name share a row and the difference
  // is 0.
  expect(getRow(sum) - getRow('Total')).toBe(0);
  const cell = screen.getByText(sum, { exact: true }).element().closest('td');
  expect(getLeft(screen.getByText(sum, { exact: true }).element())).toBeGreaterThan(getLeft(cell));

  change((state) => ({ ...state, totals: [sumUp('Name')] }));
  // The name of the total already takes the place under Name, so the sum moves to the next row and
  // the difference is 1.
  await vi.waitFor(() => expect(getRow(sum) - getRow('Total')).toBe(1));
});

// Each case gives the words for the test's title and the change that asks for other rows. All
// three must lead back to the top, while a tick must not.
test.each<[string, (state: ReportState) => ReportState]>([
  ['sorts', (state) => ({ ...state, sorting: [{ name: 'Team', isDescending: true }] })],
  ['filters', (state) => ({ ...state, filters: { Team: { field_name: 'Team', values: ['P'] } } })],
  ['switches the custom filter on', (state) => ({ ...state, custom_filter: { enabled: true } })],
])('whoever %s sees the first rows, and whoever ticks one stays there', async (_, ask) => {
  const { screen, change } = await mount(rows);
  await expect.element(screen.getByText('Person 59')).toBeInTheDocument();
  const box = document.querySelector('.c-table-box') as HTMLElement;
  box.scrollTo(0, 900);
  await screen.getByRole('checkbox', { name: 'Select Person 30' }).click();
  await expect.element(screen.getByRole('checkbox', { name: 'Select Person 30' })).toBeChecked();
  // The tick has redrawn the grid by now, and the box still has to be far down. This also proves
  // that the later 0 comes from the change and not from a scroll that never happened.
  expect(box.scrollTop).toBeGreaterThan(500);
  change(ask);
  await expect.poll(() => box.scrollTop).toBe(0);
});

test('a tick keeps the rows as they are, another page draws them anew', async () => {
  const { screen, change } = await mount(rows);
  const find = (name: string) => screen.getByText(name, { exact: true }).element().closest('tr');
  const first = find('Person 1');
  await screen.getByRole('checkbox', { name: 'Select Person 1', exact: true }).click();
  // Compares the DOM nodes themselves: the same row element must live on after the tick and only
  // gain a class.
  expect(find('Person 1')).toBe(first);
  expect(first?.className).toContain('m-active');
  // The new page uses the keys 0 to 59 again. Rows matched by key alone would keep their elements,
  // so this shows that new data replaces them all the same.
  const data = Array.from({ length: 60 }, (_, index) => row(index, `Next ${index}`));
  change((state) => ({ ...state, data }));
  await expect.element(screen.getByText('Next 1', { exact: true })).toBeInTheDocument();
  expect(find('Next 1')).not.toBe(first);
});

test('who takes a column away by its menu goes on at the one in its place', async () => {
  const { screen } = await mount(rows);
  await screen.getByRole('button', { name: 'Actions for Team' }).click();
  // Grouping removes the column along with the button that opened the menu. The focus must go to a
  // neighbour's button, or keyboard users would have to start again from the top of the page.
  await page.getByRole('menuitem', { name: 'Group' }).click();
  await expect.element(screen.getByText('Grouped by')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Actions for Name' })).toHaveFocus();
});

test('groups fold, and each cell names the group in which it stands', async () => {
  const { screen } = await mount(groups);
  // The headers attribute of a cell lists the ids of its heads, divided by spaces. Looking up each
  // id gives the texts that a screen reader would tie to the cell.
  const getHeads = (text: string) =>
    (screen.getByText(text).element().closest('td') as HTMLTableCellElement).headers
      .split(' ')
      .map((id) => document.getElementById(id)?.textContent);
  await expect.element(screen.getByText('Ioana')).toBeInTheDocument();
  expect(getHeads('Ioana')).toEqual(['Team:Port', 'Grouped by', 'Name']);
  // Björn's row stands between Rail and Zoë, so the group is that of the nearest group row above,
  // not of the row just before.
  expect(getHeads('Zoë')).toEqual(['Team:Rail', 'Grouped by', 'Name']);
  await screen.getByRole('button', { name: 'Collapse Team Rail' }).click();
  await expect.element(screen.getByText('Zoë')).not.toBeInTheDocument();
  await expect.element(screen.getByText('Ioana')).toBeInTheDocument();
  await screen.getByRole('button', { name: 'Collapse all rows' }).click();
  await expect.element(screen.getByText('Ioana')).not.toBeInTheDocument();
  // Rail was folded on its own before all rows were. Expanding all must open it too, so Zoë is
  // back.
  await screen.getByRole('button', { name: 'Expand all rows' }).click();
  await expect.element(screen.getByText('Zoë')).toBeInTheDocument();
});

test('a level of groups goes once its tick is taken away', async () => {
  const { screen, getState } = await mount(groups);
  await screen.getByRole('button', { name: 'Grouped by' }).click();
  const apply = screen.getByRole('button', { name: 'Apply' });
  // Nothing has changed yet, so there is nothing to apply. Taking the tick away is what enables
  // the button.
  await expect.element(apply).toBeDisabled();
  await screen.getByRole('checkbox', { name: 'Team', exact: true }).click();
  await apply.click();
  expect(getState().groups).toEqual([]);
});

test('a column is sorted by its button, and with Ctrl added to the others', async () => {
  const { screen, getState } = await mount(rows);
  // In narrow columns, only the keyboard reaches the button. The mouse has the title and the menu.
  const focusButton = (name: string) =>
    (screen.getByRole('button', { name }).element() as HTMLElement).focus();
  focusButton('Sort by Team');
  await userEvent.keyboard('{Enter}');
  focusButton('Sort by Name');
  // “{Control>}” holds the key down until “{/Control}”, so Enter arrives with Ctrl pressed and
  // adds Name as the second level after Team.
  await userEvent.keyboard('{Control>}{Enter}{/Control}');
  const levels = [
    { name: 'Team', isDescending: false },
    { name: 'Name', isDescending: false },
  ];
  expect(getState().sorting).toEqual(levels);
  const head = screen.getByRole('columnheader', { name: 'Name' });
  await expect.element(head).toHaveAttribute('aria-sort', 'ascending');
  await screen.getByRole('button', { name: 'Actions for Name' }).click();
  // Name is already sorted ascending, so choosing the same again takes the sorting away, and the
  // level of Team goes with it.
  await page.getByText('Sort ascending').click();
  expect(getState().sorting).toEqual([]);
});

test('a click on a title sorts by its column, unless it selects the column', async () => {
  const { screen, getState } = await mount(rows);
  const title = screen.getByRole('columnheader', { name: 'Team' }).getByText('Team');
  // Clicks the beginning of the title, since buttons may cover its end.
  const position = { x: 4, y: 4 };
  // With Ctrl, the click selects the column, so the sorting has to stay empty. The plain click
  // after it shows that the same spot does sort.
  await title.click({ position, modifiers: ['Control'] });
  expect(getState().sorting).toEqual([]);
  await title.click({ position });
  expect(getState().sorting).toEqual([{ name: 'Team', isDescending: false }]);
});

test('sorting by a column moves nothing in its header, and shows an arrow beside the whole name', async () => {
  const { screen } = await mount({
    columns: [column('Name'), column('Department')],
    data: rows.data,
  });
  await expect.element(screen.getByText('Person 1', { exact: true })).toBeInTheDocument();
  const getBox = (selector: string) => {
    const element = document.querySelector(`th[aria-label=Department] ${selector}`);
    // A missing element gives a rectangle of zeros instead of an error.
    return element?.getBoundingClientRect() ?? new DOMRect();
  };
  const measure = () => ['.c-header-cell', '.c-header-cell__label'].map(getBox);
  const before = measure();
  const head = screen.getByRole('columnheader', { name: 'Department' });
  await head.getByText('Department').click({ position: { x: 4, y: 4 } });
  await expect.element(head).toHaveAttribute('aria-sort', 'ascending');
  expect(measure()).toEqual(before);
  // Moves the pointer off the head, so that the arrow is measured without the effects of hovering.
  await screen.getByText('Person 1', { exact: true }).hover();
  // The arrow has to begin to the right of the name's end. While there is no arrow its left is 0,
  // so with a name that ends at 120 the gap is -120 and the poll goes on.
  const getGap = () => getBox('.c-icon').left - getBox('.c-header-cell__label').right;
  await expect.poll(getGap).toBeGreaterThan(0);
  expect(measure()).toEqual(before);
});

test('a press on a title leaves the order of several columns alone', async () => {
  // Both levels are descending, so replacing them by the pressed column or turning its direction
  // would show in the state.
  const sorting = ['Name', 'Team'].map((name) => ({ name, isDescending: true }));
  const { screen, getState } = await mount({ ...rows, sorting });
  const title = screen.getByRole('columnheader', { name: 'Team' }).getByText('Team');
  // Clicks the beginning of the title, since buttons may cover its end.
  await title.click({ position: { x: 4, y: 4 } });
  expect(getState().sorting).toEqual(sorting);
});

test('whoever adds a column sees it, and another view or page begins where it was', async () => {
  const { screen, change } = await mount({ ...rows, fields: columns.map(({ name }) => name) });
  const box = screen.getByRole('table').element().parentElement as HTMLElement;
  // Adds a column without a field, as for one that the user did not choose. Its counterpart below
  // adds both.
  const show = (name: string, more: Partial<ReportState> = {}) =>
    change((state) => ({ ...state, ...more, columns: [...state.columns, column(name)] }));
  const add = (name: string, more: Partial<ReportState> = {}) =>
    change((state) => ({
      ...state,
      ...more,
      fields: [...state.fields, name],
      columns: [...state.columns, column(name)],
    }));
  await expect.element(screen.getByText('Person 1', { exact: true })).toBeInTheDocument();
  // The field is new, but so is the view, and a newly opened view must not start scrolled to its
  // end.
  add('Of another view', { settingsId: 8 });
  await expect.element(screen.getByText('Of another view')).toBeInTheDocument();
  show('Second child');
  await expect.element(screen.getByText('Second child')).toBeInTheDocument();
  // One check covers both steps so far: neither the other view nor the column without a field may
  // scroll the box.
  expect(box.scrollLeft).toBe(0);
  // Now a field is added within the same view. Its column comes last, beyond the visible ones, so
  // the box has to scroll to it.
  add('Monthly pay');
  await expect.poll(() => box.scrollLeft).toBeGreaterThan(0);
  await expect.element(screen.getByText('Monthly pay')).toBeInViewport();
});

test.each([
  ['rows are there', ReportLoadingState.LOADED],
  ['others are on their way', ReportLoadingState.LOADING],
])(
  'while %s, a pulled edge sets the width, and two quick presses take it back',
  async (_, loadingState) => {
    const { screen } = await mount({ ...rows, loadingState });
    const edge = screen
      .getByRole('columnheader', { name: 'Team' })
      .element()
      .querySelector('.c-header-resizer') as HTMLElement;
    const getWidth = () => edge.closest('th')?.offsetWidth;
    const { left, top } = edge.getBoundingClientRect();
    const line = document.querySelector('.c-header-resizer__line') as HTMLElement;
    // The events below are made by hand and belong to no active pointer, for which the browser's
    // own method would throw.
    line.setPointerCapture = () => {};
    // All clicks happen at the same moment, however long the rendering takes.
    const moment = Date.now();
    // Presses the edge, moves by the given distance and lets go. The move goes to the line, not to
    // the edge. The clock is held only during the events, so the rest of the code sees the real
    // time again.
    const press = (by: number) => {
      const at = { clientX: left, clientY: top, bubbles: true, cancelable: true };
      const clock = vi.spyOn(Date, 'now').mockReturnValue(moment);
      edge.dispatchEvent(new PointerEvent('pointerdown', at));
      line.dispatchEvent(new PointerEvent('pointermove', { ...at, clientX: left + by }));
      line.dispatchEvent(new PointerEvent('pointerup', at));
      clock.mockRestore();
    };
    const own = getWidth() ?? 0;
    // From an own width of 120, a pull by 200 gives 320. The next press moves nothing but falls in
    // the same moment, so the two count as a double press and the width returns to 120.
    press(200);
    await expect.poll(getWidth).toBe(own + 200);
    press(0);
    await expect.poll(getWidth).toBe(own);
  },
);
