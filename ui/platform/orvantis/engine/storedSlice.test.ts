/*
 * Checks what is kept of a table between visits: open groups, filters, sorting, cell colours and
 * formulas. Most cases hand a stored form to a reader and compare either the usable result or the
 * `undefined` that stands for "nothing to keep" or "not readable". The folding test goes further
 * and builds a table, because only its lines show which groups are visible.
 */
import { expect, test } from 'vitest';
import type { PivotCondition, PivotFieldFilter, PivotSlice } from '../contract/tableRecords';
import { getPath } from './axis';
import { readCellConditions } from './cellConditions';
import { FOLDED, listLines, toggleGroup, UNFOLDED } from './folding';
import { PivotData } from './PivotData';
import { buildPivotTable } from './PivotTable';
import { readFormula } from './readFormula';
import { cleanFilter, readFolding, readSorting, replaceWholeSplits } from './storedSlice';

/**
 * "BananaSplit" is a real field whose name merely ends like that of a split date, so it must not
 * be taken for one.
 */
const data = new PivotData(
  ['team', 'person', 'day', 'BananaSplit'].map((uniqueName, position) => ({
    uniqueName,
    position,
  })),
);
data.addPage([
  { values: ['IT', 'Ann', '2024-01-02', 1] },
  { values: ['IT', 'Bob', '2024-01-03', 1] },
  { values: ['HR', 'Ann', '2024-02-02', 1] },
]);

// A folding is a default state plus the paths that deviate from it. Opening IT/Ann while IT is
// closed changes no line yet, but once IT opens, Ann is already open.
test('groups open and close, and what is inside stays as it was', () => {
  const fields = ['team', 'person', 'daySplit.Day'].map((uniqueName) => ({ uniqueName }));
  const { rows } = buildPivotTable(
    data,
    { rows: fields },
    { compareTexts: new Intl.Collator('en').compare, today: '2024-01-01', firstWeekDayNumber: 1 },
  );
  const list = (folding: typeof FOLDED) =>
    listLines(rows, folding).map((line) => getPath(rows, line).join('/'));

  expect(list(FOLDED)).toEqual(['HR', 'IT']);
  const inside = toggleGroup(FOLDED, ['IT', 'Ann']);
  expect(list(inside)).toEqual(['HR', 'IT']);
  const open = toggleGroup(inside, ['IT']);
  expect(list(open)).toEqual(['HR', 'IT', 'IT/Ann', 'IT/Ann/2', 'IT/Bob']);
  // Lines of the last level have nothing to open, so theirs is `undefined` and not false.
  expect(listLines(rows, open).map(({ isOpen }) => isOpen)).toEqual([
    false,
    true,
    true,
    undefined,
    false,
  ]);
  expect(list(toggleGroup(open, ['IT']))).toEqual(['HR', 'IT']);
  // Here groups are open by default and IT is the exception. A path that no longer exists has no
  // effect.
  expect(list(toggleGroup(toggleGroup(UNFOLDED, ['IT']), ['gone']))).toEqual([
    'HR',
    'HR/Ann',
    'HR/Ann/2',
    'IT',
  ]);
});

// The month is already among the columns, so only year and day take the place of "daySplit", each
// with its sort order. The filter lists whole dates and therefore moves to "day". "goneSplit"
// stays, as the data has no parts for it.
test('a date that was one field becomes its three parts', () => {
  const filter = { members: ['2024-01-02'] };
  const slice: PivotSlice = {
    rows: [{ uniqueName: 'daySplit', filter, sort: 'desc' }, { uniqueName: 'BananaSplit' }],
    columns: [{ uniqueName: 'daySplit.Month' }, { uniqueName: 'goneSplit' }],
  };
  expect(replaceWholeSplits(slice, data)).toEqual({
    rows: [
      { uniqueName: 'daySplit.Year', sort: 'desc' },
      { uniqueName: 'daySplit.Day', sort: 'desc' },
      { uniqueName: 'BananaSplit' },
    ],
    columns: slice.columns,
    reportFilters: [{ uniqueName: 'day', filter }],
  });
});

// Names are compared without regard to case, and unknown ones are ignored: "b", "A" and "gone"
// cover both members, so nobody is hidden. An empty `members` list is kept because it hides
// everybody.
test.each<[PivotFieldFilter, boolean]>([
  [{}, false],
  [{ measure: { uniqueName: 'hours' } }, false],
  [{ query: {} }, false],
  [{ exclude: [] }, false],
  [{ members: ['b', 'A', 'gone'] }, false],
  [{ members: ['a'] }, true],
  [{ members: [] }, true],
  [{ exclude: ['a'] }, true],
  [{ query: { equal: 0 } }, true],
])('whether %j hides somebody: %s', (filter, isKept) => {
  expect(cleanFilter(filter, ['a', 'B'])).toBe(isKept ? filter : undefined);
});

test('what was saved in another form is told from what can be read', () => {
  const folding = { rows: toggleGroup(FOLDED, ['IT']), columns: UNFOLDED };
  // The round trip through JSON stands for saving and loading.
  expect(readFolding(JSON.parse(JSON.stringify(folding)))).toEqual(folding);
  const sorting = { rows: { metric: { uniqueName: 'a' }, path: [], direction: 'asc' } };
  expect(readSorting(sorting)).toEqual(sorting);
  expect(readSorting({})).toEqual({});
  // Both readers refuse a list in place of an object, and "column" isn't an axis name.
  for (const foreign of [{ rows: [{ tuple: ['team.[it]'] }] }, { column: { type: 'desc' } }]) {
    expect(readFolding(foreign)).toBeUndefined();
    expect(readSorting(foreign)).toBeUndefined();
  }
});

// For hours, 8.2 meets both the red and the blue condition, and the later one wins. The unfinished
// formula is skipped without disturbing the rest, and a condition with an aggregation applies to
// that aggregation alone.
test('of several conditions that a cell meets, the last colours it', () => {
  const condition = (formula: string, color: string, measure = ''): PivotCondition => ({
    formula,
    measure,
    format: { color },
  });
  const findFormat = readCellConditions([
    condition('#value > 8', 'red'),
    condition('#value > 8.1', 'blue', 'hours'),
    condition('#value >', 'none'),
    condition('isNaN(#value)', 'grey'),
    { ...condition('#value < 8', 'green', 'days'), aggregation: 'sum' },
  ]);
  const find = (uniqueName: string, value: number, aggregation = 'sum') =>
    findFormat({ uniqueName, aggregation }, value)?.color;
  expect(find('hours', 8.2)).toBe('blue');
  expect(find('cost', 8.2)).toBe('red');
  expect(find('cost', 0)).toBeUndefined();
  expect(find('cost', Number.NaN)).toBe('grey');
  expect([find('days', 3), find('days', 3, 'percentofrow')]).toEqual(['green', undefined]);
});

test('a formula tells its first fault, or to what it refers', () => {
  // "Hours" is used twice but listed once.
  expect(readFormula('sum("Hours") / "ratio" + sum("Hours")')).toEqual({
    references: [{ uniqueName: 'Hours', aggregation: 'sum' }, { uniqueName: 'ratio' }],
  });
  // Positions count from 0, so 4 is where "total" begins.
  expect(readFormula('1 + total("Hours")').error).toEqual({
    message: 'There is no function called “total”.',
    position: 4,
  });
});
