/*
 * Tests the pivot grid in a browser: lines and totals, headers, keys, the cell menu, long tables,
 * touch and narrow screens. `draw` builds a test table, renders it in a box 500 px high, and
 * returns it with a mock for the filter buttons. The tests then act by key, mouse or touch, and
 * compare visible texts or measured sizes. Expected names and numbers belong to the data of
 * createTestTable, with 40 rows unless a test asks for more.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { MEASURES_FIELD, type PivotGridOptions, type PivotSlice } from '../contract/tableRecords';
import { createTestTable } from '../table/createTestTable';
import { PivotGrid } from './PivotGrid';

setUpPopupPage();
// One test narrows the page to 360 px, so the size is set again before each test.
beforeEach(() => page.viewport(1200, 800));

const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
const ENTRIES = { uniqueName: 'Entries', aggregation: 'sum' };
const toFields = (names: string[]) => names.map((uniqueName) => ({ uniqueName }));
/**
 * Folds all groups except the given ones, each written as a list of values: `open(['2025'])`
 * leaves just 2025 open, and `open()` none.
 */
const open = (...except: string[][]) => ({ isOpen: false, except });

async function draw(slice: PivotSlice, grid: Partial<PivotGridOptions> = {}, rows = 40) {
  // `grid` is spread last, so a test can override any of these defaults.
  const whole = { type: 'compact', showTotals: 'on', showGrandTotals: 'on', ...grid } as const;
  const table = createTestTable({ rows, tableViewData: { slice, grid: whole } });
  const onFilterButtonClick = vi.fn();
  await render(
    <div style={{ height: 500 }}>
      <PivotGrid table={table} onFilterButtonClick={onFilterButtonClick} />
    </div>,
  );
  return { table, onFilterButtonClick };
}

const getTable = () => document.querySelector('[role=treegrid]') as HTMLTableElement;
/** The visible texts of each row, without empty cells. */
const readRows = (part: Iterable<HTMLTableRowElement>) =>
  [...part].map(({ cells }) =>
    [...cells]
      .map(({ textContent }) => textContent.trim())
      .filter(Boolean)
      .join(' | '),
  );
/**
 * The table's `rows` include those of the header and the footer. Only the header's are dropped, so
 * totals are included wherever they stand.
 */
const readBody = () => readRows([...getTable().rows].filter((row) => !row.closest('thead')));

const SUPPORT = open(['Support']);
/**
 * Two departments keep the expected lists short. The members are given in another order than the
 * one in which the lines appear.
 */
const FILTERED = [
  { uniqueName: 'Department', filter: { members: ['Support', 'Human Resources'] } },
  { uniqueName: 'Employee' },
];

// Each case has a name, a slice, grid options and the expected lines. Support is open, so its 4
// entries are split into 2 and 2, while Human Resources is folded and shows its 6 itself. The
// grand total is 6 + 4 = 10. Without totals, Support loses its number, but Human Resources keeps
// it, as no line below would show it.
test.each<[string, PivotSlice, Partial<PivotGridOptions>, string[]]>([
  [
    'a group has its totals in its own line',
    { rows: FILTERED, measures: [ENTRIES], expands: { rows: SUPPORT, columns: open() } },
    {},
    ['Human Resources | 6', 'Support | 4', 'Quinn Murphy | 2', 'Ravi Patel | 2', 'Total | 10'],
  ],
  [
    'without totals, only what is folded has numbers',
    { rows: FILTERED, measures: [ENTRIES], expands: { rows: SUPPORT, columns: open() } },
    { showTotals: 'columns', showGrandTotals: 'off' },
    ['Human Resources | 6', 'Support', 'Quinn Murphy | 2', 'Ravi Patel | 2'],
  ],
  [
    'in the classic layout, totals stand below',
    { rows: FILTERED, measures: [ENTRIES], expands: { rows: SUPPORT, columns: open() } },
    { type: 'classic' },
    [
      'Human Resources | 6',
      'Support | Quinn Murphy | 2',
      'Ravi Patel | 2',
      'Total of Support | 4',
      'Total | 10',
    ],
  ],
  [
    'metrics can be lines',
    {
      rows: [...FILTERED.slice(0, 1), { uniqueName: MEASURES_FIELD }],
      measures: [ENTRIES, { ...ENTRIES, aggregation: 'max' }],
    },
    { showGrandTotals: 'off' },
    [
      'Human Resources',
      'Sum of Entries | 6',
      'Maximum of Entries | 1',
      'Support',
      'Sum of Entries | 4',
      'Maximum of Entries | 1',
    ],
  ],
])('%s', async (_, slice, grid, expected) => {
  await draw(slice, grid);
  expect(readBody()).toEqual(expected);
});

test('heads say what stands below them, and texts are never markup', async () => {
  const { onFilterButtonClick } = await draw({
    rows: toFields(['Department']),
    columns: toFields(['WorkDateSplit.Year', 'WorkDateSplit.Month']),
    measures: [HOURS, ENTRIES],
    expands: { rows: open(), columns: open(['2025']) },
  });
  // Also waits until the header is drawn, as the lines below read the page without waiting.
  await expect.element(page.getByRole('button', { name: 'Collapse 2025' })).toBeVisible();
  const heads = readRows(getTable().tHead?.rows ?? []);
  expect(heads.join(' / ')).toContain('Total of 2025');
  // The last row of the header names the metrics, once for each column above them.
  expect(heads.at(-1)).toMatch(/^Sum of Hours \| Sum of Entries/);
  // If a `b` tag in a text were inserted as markup, this would find an element.
  expect(getTable().querySelector('tbody b')).toBeNull();
  await page.getByRole('button', { name: 'Filter Department' }).click();
  // The callback's first argument is the button, the second the field's unique name.
  expect(onFilterButtonClick.mock.lastCall?.[1]).toBe('Department');
});

test('without a field in its rows, the only line has room for its name', async () => {
  await draw({ measures: [HOURS] });
  const head = page.getByRole('rowheader', { name: 'Total' }).element();
  expect(head.getBoundingClientRect().height).toBeLessThan(50);
});

test('by keys alone one unfolds, sees the rows behind a number, and is back in the same cell', async () => {
  await draw({ rows: toFields(['Department', 'Employee']), measures: [HOURS] });
  const keys = (text: string) => userEvent.keyboard(text);
  const getFocused = () => document.activeElement?.textContent;
  await keys('{Tab}');
  expect(getFocused()).toBe('Development');
  // The table is a single stop for the Tab key. Arrow keys move from cell to cell within it.
  expect(getTable().querySelectorAll('[tabindex="0"]')).toHaveLength(1);
  // On a folded group, the right arrow opens it and leaves the focus where it is.
  await keys('{ArrowRight}');
  expect(readBody()[1]).toMatch(/^Ben Carter/);
  // Ben Carter has no level below him, so here the right arrow moves on to the number.
  await keys('{ArrowDown}{ArrowRight}');
  // The text is kept to find the number in the dialog, and to recognize the cell when the focus
  // returns.
  const value = getFocused() ?? '';
  expect(value).toMatch(/^\d+:\d\d$/);
  await keys('{Enter}');
  const dialog = page.getByRole('dialog', { name: 'Rows behind this number' });
  await expect.element(dialog).toBeVisible();
  await expect.element(dialog.getByText(value, { exact: true }).first()).toBeVisible();
  await expect
    .poll(() => dialog.getByRole('cell', { name: 'Ben Carter' }).elements().length)
    .toBe(3);
  await keys('{Escape}');
  await expect.poll(getFocused).toBe(value);
  // Left leads from the number to the name, up to Development, and left again folds that group.
  // Human Resources then follows directly.
  await keys('{ArrowLeft}{ArrowUp}{ArrowLeft}');
  expect([getFocused(), readBody()[1]]).toEqual(['Development', expect.stringMatching(/^Human/)]);
  // Up leads to the header, right to the head of the metric, and Enter sorts by it.
  await keys('{ArrowUp}{ArrowRight}{Enter}');
  expect(readBody()[0]).toMatch(/^Support/);
  await expect
    .element(page.getByRole('columnheader', { name: 'Sum of Hours' }))
    .toHaveAttribute('aria-sort', 'ascending');
});

test('the menu of a cell folds, sorts and leads to the rows', async () => {
  await draw({ rows: toFields(['Department', 'Employee']), measures: [HOURS] });
  // Row headers have another role, so this is the first number. The entry for the rows behind it
  // requires a line with values.
  const cell = page.getByRole('gridcell').first();
  await cell.click({ button: 'right' });
  await expect
    .element(page.getByRole('menuitem', { name: 'Rows behind this number' }))
    .toBeVisible();
  await page.getByRole('menuitem', { name: 'Expand all' }).click();
  // The lines are 5 departments, 19 employees and the grand total, 25 in all.
  expect(readBody()).toHaveLength(5 + 19 + 1);
});

test('of 50,000 rows all are there, and folding a group leaves the others alone', async () => {
  const rows = toFields(['Employee', 'WorkDate']);
  const { table } = await draw({ rows, measures: [HOURS] }, {}, 50_000);
  table.setAllOpen('rows', true);
  // Rows are added over time. The lines of the groups come on top of those for the dates, so the
  // count has to exceed 50,000, and nothing may be marked as arriving any more.
  const hasAll = () =>
    getTable().rows.length > 50_000 && !getTable().querySelector('[data-arriving]');
  await expect.poll(hasAll, { timeout: 10_000 }).toBe(true);
  // These are references to elements, not copies, so the checks below can tell whether the grid
  // kept them.
  const [first, last] = [getTable().tBodies[0]?.rows[0], [...getTable().tBodies].at(-1)?.rows[0]];
  first?.cells[0]?.click();
  await expect.poll(() => first?.ariaExpanded).toBe('false');
  // Had folding redrawn the whole table, the old elements would no longer be in the page.
  expect([first?.isConnected, last?.isConnected]).toEqual([true, true]);
  expect(getTable().rows.length).toBeLessThan(50_000);
});

test('a finger that rests on a cell opens its menu, and does nothing else as it lifts', async () => {
  await draw({ rows: toFields(['Department', 'Employee']), measures: [HOURS] });
  const cell = page.getByRole('rowheader', { name: 'Support' }).element();
  // Returns false if a listener has cancelled the event, which is possible only because it is
  // created as cancelable.
  const touch = (type: string) =>
    cell.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true }));
  touch('touchstart');
  // No `touchend` has been sent yet, so the menu opens while the finger still rests on the cell.
  await expect.element(page.getByRole('menuitem', { name: 'Expand all' })).toBeVisible();
  // The long press cancels this event. Otherwise a click would follow, and expand the group.
  expect(touch('touchend')).toBe(false);
});

test('where no row is left, the heads still say by what was filtered', async () => {
  // An empty list of members lets no value through, unlike a field without a filter.
  const rows = [{ uniqueName: 'Department', filter: { members: [] } }];
  await draw({ rows, measures: [HOURS] });
  await expect.element(page.getByText('No rows match the filters.')).toBeVisible();
  const name = page.getByText('Department', { exact: true }).element();
  // An inline element has one rectangle per line of text, so a single one means that the name
  // doesn't wrap.
  expect(name.getClientRects()).toHaveLength(1);
  expect(name.getBoundingClientRect().height).toBeLessThan(30);
});

test('at 360 px the heads of the rows leave room for a column of numbers', async () => {
  await page.viewport(360, 700);
  // The classic layout is requested although the page is narrow. PivotGrid switches to the compact
  // one on mobile widths, so that both fields share a column.
  await draw(
    { rows: toFields(['Department', 'Employee']), measures: [HOURS] },
    { type: 'classic' },
  );
  const cell = page.getByRole('gridcell').first().element();
  // The first number ends within the page, so it can be seen without scrolling sideways.
  expect(cell.getBoundingClientRect().right).toBeLessThanOrEqual(360);
  // The content is no wider than the cell, so the number isn't cut off.
  expect(cell.scrollWidth).toBeLessThanOrEqual(cell.clientWidth);
});
