/*
 * Checks the printed form and the spreadsheet form of small pivot tables. `open` builds a test
 * table, expands its first group and returns the drawing, which the tests pass to
 * `listPrintedTable` or `listWrittenTable`. The expected texts are written out, but the numbers
 * are only checked against their own totals, so the tests don't depend on particular figures in
 * the test data.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import {
  MEASURES_FIELD,
  type PivotGridOptions,
  type PivotSlice,
} from '../../contract/tableRecords';
import type { PrintedCell } from '../../contract/writtenTable';
import { createTestTable } from '../../table/createTestTable';
import { listPrintedTable } from './listPrintedTable';
import { listWrittenTable } from './listWrittenTable';

beforeEach(() => {
  User.set({
    locale: { group_separator: ',', decimal_separator: '.', currency_code: 'EUR' },
  });
});

const ENTRIES = { uniqueName: 'Entries', aggregation: 'sum' };
const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };

/**
 * Two departments with two projects each are enough for one expanded and one collapsed group. The
 * years 2025 and 2026 and their total make three value columns.
 */
const SLICE: PivotSlice = {
  rows: [
    { uniqueName: 'Department', filter: { members: ['Sales', 'Support'] } },
    { uniqueName: 'Project', filter: { members: ['Website', 'Training'] } },
  ],
  columns: [{ uniqueName: 'WorkDateSplit.Year' }, { uniqueName: MEASURES_FIELD }],
  measures: [ENTRIES],
};

/** Opens a table whose first group, Sales, is expanded. */
function open(slice: PivotSlice, type: PivotGridOptions['type'] = 'compact') {
  const table = createTestTable({
    tableViewData: { slice, grid: { type, showTotals: 'on', showGrandTotals: 'on' } },
  });
  // `order[0]` is the number of the group that is shown first, which needn't be 0. The drawing is
  // fetched again afterwards, so that it includes the expanded group.
  table.toggleGroup('rows', { level: 1, group: table.getDrawing()?.table.rows[1]?.order[0] ?? 0 });
  const drawing = table.getDrawing();
  if (!drawing) throw new Error('There is no table');
  return drawing;
}

/**
 * Writes a cell's layout into its text: an indent of 1 gives "  Training", and a column span of 3
 * adds " →3". Spans of 1 are left out.
 */
const toText = ({ text, columnSpan = 1, rowSpan = 1, indent = 0 }: PrintedCell) =>
  `${'  '.repeat(indent)}${text}${columnSpan > 1 ? ` →${columnSpan}` : ''}${rowSpan > 1 ? ` ↓${rowSpan}` : ''}`;

// Each case holds the grid type, the first header row and the row headers of each line. Support
// stays collapsed, so its classic line has an empty Project cell.
test.each<[PivotGridOptions['type'], string[], string[][]]>([
  [
    'compact',
    ['Department / Project ↓2', 'Sum of Entries: Work date (Year) →3'],
    [['Sales'], ['  Training'], ['  Website'], ['Support'], ['Total']],
  ],
  [
    'classic',
    ['Department ↓2', 'Project ↓2', 'Sum of Entries: Work date (Year) →3'],
    [['Sales', 'Training'], ['', 'Website'], ['Total of Sales', ''], ['Support', ''], ['Total →2']],
  ],
])('a %s table is printed with all lines that aren’t folded', (type, firstHeads, lineHeads) => {
  const { heads, lines } = listPrintedTable(open(SLICE, type));
  expect(heads.map((row) => row.map(toText))).toEqual([
    firstHeads,
    ['2025', '2026', 'Total sum of Entries'],
  ]);
  // Collected into an array, because the generator can't be read a second time for the numbers.
  const cells = Array.from(lines, (line) => line.cells);
  expect(cells.map((line) => line.filter(({ isHead }) => isHead).map(toText))).toEqual(lineHeads);
  const numbers = cells.map((line) =>
    line.filter(({ isHead }) => !isHead).map(({ text }) => Number(text)),
  );
  // `total` has no default, so a line without a third number fails instead of comparing 0 with 0.
  for (const [first = 0, second = 0, total] of numbers) expect(first + second).toBe(total);
});

test('in a spreadsheet, each line says where it belongs, and numbers are numbers', async () => {
  const { columns, rows } = await listWrittenTable(open(SLICE), 'Entries');
  expect(columns.map(({ caption }) => caption)).toEqual([
    'Department',
    'Project',
    '2025 – Sum of Entries',
    '2026 – Sum of Entries',
    'Total sum of Entries',
  ]);
  expect(rows.map(([department, project]) => [department, project])).toEqual([
    ['Sales', ''],
    ['Sales', 'Training'],
    ['Sales', 'Website'],
    ['Support', ''],
    ['Total', ''],
  ]);
  // The last cell of each row is its total over the years. The Sales row already contains its two
  // projects, so only Sales and Support are added up for the grand total.
  const [sales = 0, training = 0, website = 0, support = 0, all] = rows.map((row) =>
    Number(row.at(-1)),
  );
  expect(training + website).toBe(sales);
  expect(sales + support).toBe(all);
});

test('metrics that are lines keep their formats', async () => {
  const drawing = open({
    rows: [
      { uniqueName: 'Department', filter: { members: ['Sales'] } },
      { uniqueName: MEASURES_FIELD },
    ],
    measures: [HOURS, ENTRIES],
  });
  // `rowFormats` runs parallel to `rows`, so the same index finds a row's format. Here the metrics
  // are lines, which gives each department and the grand total one row per metric.
  const { columns, rows, rowFormats } = await listWrittenTable(drawing, 'Hours');
  expect(columns.map(({ caption }) => caption).slice(0, 2)).toEqual(['Department', 'Metric']);
  expect(rows.map((row, place) => [...row.slice(0, 2), rowFormats?.[place]?.type])).toEqual([
    ['Sales', 'Sum of Hours', 'TIME'],
    ['Sales', 'Sum of Entries', 'NUMBER'],
    ['Total sum of Hours', 'Sum of Hours', 'TIME'],
    ['Total sum of Entries', 'Sum of Entries', 'NUMBER'],
  ]);
});
