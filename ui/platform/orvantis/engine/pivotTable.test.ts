/*
 * Builds pivot tables from a handful of made-up rows and checks the result by names instead of
 * internal group numbers. Rows go into a `PivotData` in two pages, `buildPivotTable` turns that
 * and a slice into row and column axes and a cube, and `findPlace` translates a path such as
 * ["Sales", "Ann"] into the place at which the cube is asked for a value. Expected values are
 * worked out by hand for the small rows, and by a plain computation for the random ones. Level 0
 * of an axis is its total, so a field's own level begins at 1.
 */
import { describe, expect, test } from 'vitest';
import { PIVOT_AGGREGATIONS } from '../contract/aggregations';
import type { PivotFieldFilter, PivotSlice } from '../contract/tableRecords';
import { type AxisLevel, findPlace, getPath, listChildren, TOTAL_PLACE } from './axis';
import { readQuery } from './conditions';
import { listMembers } from './memberOrder';
import { PivotData } from './PivotData';
import { buildPivotTable, type PivotTable } from './PivotTable';

/**
 * The filters on dates and the names with umlauts depend on these settings. A fixed `today` keeps
 * periods such as "last quarter" the same on whatever day the tests run.
 */
const settings = {
  compareTexts: new Intl.Collator('de').compare,
  today: '2024-05-15',
  firstWeekDayNumber: 7,
};

/**
 * The order is that of the values in each row, as a field's index here becomes its `position`.
 */
const FIELDS = ['department', 'person', 'day', 'hours', 'cost'];

/**
 * `uniqueSortedValues` gives, by field, the order of members that a report prescribes. Fields
 * without an entry get `undefined`.
 */
function readRows(rows: unknown[][], uniqueSortedValues?: Record<string, unknown[]>) {
  const data = new PivotData(
    FIELDS.map((uniqueName, position) => ({
      uniqueName,
      position,
      uniqueSortedValues: uniqueSortedValues?.[uniqueName],
    })),
    ['-', 'N/A'],
  );
  // Two pages, split after the third row, make groups and totals draw on more than one page. In
  // `ROWS`, Sales lies in the first page and IT in the second.
  data.addPage(rows.slice(0, 3).map((values) => ({ values })));
  data.addPage(rows.slice(3).map((values) => ({ values })));
  return data;
}

/**
 * Several results hang on details here: "-" and "N/A" count as empty, Ärmel has no cost, Zoe's
 * cost of 0 is a real value, and the two rows without a department share the person "Null", which
 * is an ordinary name.
 */
const ROWS = [
  ['Sales', 'Ann', '2024-03-01', 8.2, 100],
  ['Sales', 'Ann', '2024-04-02', 0.1, 50],
  ['Sales', 'Ärmel', '2024-03-05', 0.2, null],
  ['IT', 'Zoe', '2024-03-01', 4, 0],
  ['IT', 'Bob', '2024-05-01', '-', 30],
  ['', 'Null', '2023-05-13', 6, 20],
  [null, 'Null', 'N/A', 2, 20],
];

/** The value of the cell in the given row and column, such as ["Sales"] and ["2024"], or "empty". */
function readValue(
  { cube, rows, columns }: PivotTable,
  [uniqueName, aggregation]: [string, string?],
  row: string[] = [],
  column: string[] = [],
) {
  // An empty path leads to the total, which is why both paths may be omitted. A path that isn't on
  // the axis gives no place, and that is reported apart from a cell without a value.
  const at = findPlace(rows, row);
  const across = findPlace(columns, column);
  if (!at || !across) return 'no such place';
  const value = cube.getValue({ uniqueName, aggregation }, at, across);
  // The cube answers NaN where there is no value. The word "empty" keeps that distinct from 0 in
  // the expectations.
  return Number.isNaN(value) ? 'empty' : value;
}

/**
 * Names of the groups directly below `path`, in the order of the axis. The children lie one level
 * deeper than the path is long, so the last name of each child's path is its own.
 */
const listNames = (levels: AxisLevel[], path: string[] = []) =>
  Array.from(
    listChildren(levels, findPlace(levels, path) ?? TOTAL_PLACE),
    (group) => getPath(levels, { level: path.length + 1, group })[path.length],
  );

const build = (slice: PivotSlice, rows: unknown[][] = ROWS) =>
  buildPivotTable(readRows(rows), slice, settings);

const toFields = (names: string[]) => names.map((uniqueName) => ({ uniqueName }));

describe('members', () => {
  // Turning the order round moves only the real names: the group without a name stays at the end
  // in both directions.
  test('nothing is one member, and the last', () => {
    for (const sort of ['asc', 'desc'] as const) {
      const { rows } = build({ rows: [{ uniqueName: 'department', sort }] });
      expect(listNames(rows)).toEqual(sort === 'asc' ? ['IT', 'Sales', ''] : ['Sales', 'IT', '']);
    }
  });

  // German order puts Ärmel between Ann and Bob, where a comparison by character codes would put
  // it last. Members that the report's own order doesn't mention follow those it does, here Ärmel
  // and Null after Ann.
  test('are in the order of the report, of the language, or of the rows', () => {
    const persons = (sort?: 'unsorted') => [{ uniqueName: 'person', sort }];
    expect(listNames(build({ rows: persons() }).rows)).toEqual([
      'Ann',
      'Ärmel',
      'Bob',
      'Null',
      'Zoe',
    ]);
    // Unsorted members come in the order of their first row: Ann, Ärmel, then Zoe.
    expect(listNames(build({ rows: persons('unsorted') }).rows)[2]).toBe('Zoe');
    const data = readRows(ROWS, { person: ['Zoe', 'Bob', 'Ann'] });
    expect(listNames(buildPivotTable(data, { rows: persons() }, settings).rows)).toEqual([
      'Zoe',
      'Bob',
      'Ann',
      'Ärmel',
      'Null',
    ]);
  });

  // Bob's "-" appears as the closing null, and the numbers are ordered by size.
  test('are all listed, whatever is filtered', () => {
    const column = readRows(ROWS).getColumn('hours');
    expect(column && listMembers(column, settings.compareTexts)).toEqual([
      0.1,
      0.2,
      2,
      4,
      6,
      8.2,
      null,
    ]);
  });

  // Parts carry no leading zero, so March is "3" and not "03". The day "N/A" has no year and ends
  // up in the group without a name.
  test('of date parts are numbers', () => {
    const { rows } = build({ rows: toFields(['daySplit.Year', 'daySplit.Month', 'daySplit.Day']) });
    expect(listNames(rows)).toEqual(['2023', '2024', '']);
    expect(listNames(rows, ['2024'])).toEqual(['3', '4', '5']);
    expect(listNames(rows, ['2024', '3'])).toEqual(['1', '5']);
  });

  // The two levels left are the total and the department. Asking for a metric whose field is gone
  // gives an empty cell instead of an error.
  test('of fields that are gone are left out', () => {
    const table = build({ rows: toFields(['gone', 'department', 'goneSplit.Year', '[Measures]']) });
    expect(table.rows).toHaveLength(2);
    expect(readValue(table, ['gone', 'sum'], ['IT'])).toBe('empty');
  });
});

describe('values', () => {
  // One table serves all the cases below, so they also show that reading one aggregation leaves
  // the others intact.
  const table = build({
    rows: toFields(['department', 'person']),
    columns: toFields(['daySplit.Year', 'daySplit.Month']),
  });

  // Two cases need their rows at hand. "none" gives 20 where both rows say 20, but nothing for IT,
  // whose costs 0 and 30 differ. The running total of Sales is 12.5 because IT comes first with 4,
  // and then 8.5 is added; inside Sales it starts again, at Ann's 8.3.
  test.each<[string, string, string[], string[], unknown]>([
    // With binary numbers, the sum would be 8.499999999999998.
    ['hours', 'sum', ['Sales'], [], 8.5],
    ['hours', 'sum', [], [], 20.5],
    ['hours', 'sum', ['IT', 'Bob'], [], 'empty'],
    ['hours', 'count', ['IT'], [], 1],
    ['hours', 'count', ['IT', 'Bob'], [], 0],
    ['hours', 'sum', ['Sales'], ['2023'], 'empty'],
    ['person', 'distinctcount', [], [], 5],
    ['hours', 'average', ['IT'], [], 4],
    ['hours', 'median', ['Sales'], [], 0.2],
    ['hours', 'median', ['Sales', 'Ann'], [], 4.15],
    ['hours', 'stdevs', ['IT'], [], 'empty'],
    ['hours', 'stdevp', ['IT'], [], 0],
    ['cost', 'none', [''], [], 20],
    ['cost', 'none', ['IT'], [], 'empty'],
    // Shares are in percent.
    ['cost', 'percent', ['Sales'], ['2024', '3'], 100 / 2.2],
    ['cost', 'percentofcolumn', ['Sales'], ['2024', '3'], 100],
    ['cost', 'percentofrow', ['Sales'], ['2024', '3'], 200 / 3],
    ['cost', 'percentofparentrowtotal', ['Sales', 'Ann'], [], 100],
    ['hours', 'percentofparentrowtotal', ['Sales', 'Ärmel'], ['2024', '3'], (100 * 0.2) / 8.4],
    ['cost', 'percentofparentcolumntotal', ['IT'], ['2024', '5'], 100],
    // Months are compared with the previous month of the same year.
    ['cost', 'differenceofrow', ['Sales'], ['2024', '4'], -50],
    ['cost', '%differenceofrow', ['Sales'], ['2024', '4'], -50],
    ['cost', 'differenceofrow', ['Sales'], ['2024', '3'], 'empty'],
    ['cost', '%differenceofrow', ['IT'], ['2024', '5'], Number.POSITIVE_INFINITY],
    ['cost', 'runningtotalsofrow', ['Sales'], ['2024', '4'], 150],
    ['hours', 'runningtotalsofcolumn', ['Sales'], [], 12.5],
    ['hours', 'runningtotalsofcolumn', ['Sales', 'Ann'], [], 8.3],
    ['hours', 'differenceofcolumn', ['Sales', 'Ärmel'], [], -8.1],
  ])('%s, %s of %j by %j', (field, aggregation, row, column, expected) => {
    const value = readValue(table, [field, aggregation], row, column);
    expect(value).toEqual(typeof expected === 'number' ? expect.closeTo(expected, 12) : expected);
  });

  // `toBe` allows no tolerance here, unlike the table of cases above, so a rounding error in the
  // last digit would fail.
  test('sums are exact', () => {
    expect(readValue(table, ['hours', 'sum'], ['Sales'])).toBe(8.5);
    expect(readValue(table, ['hours', 'differenceofcolumn'], ['Sales', 'Ärmel'])).toBe(-8.1);
  });

  // Values such as 37 / 60 and 0.1 * 3 have no exact binary form, so adding them in another order
  // could change the last digit. The remainders by 3, 7, 2 and 9 repeat together after 126 rows,
  // which makes 126 cells at the deepest levels, each with three or four rows.
  test('totals are the same, whether the sums below them are known or not', () => {
    const rows = Array.from({ length: 500 }, (_, row) => [
      ['Sales', 'IT', 'Office'][row % 3],
      `Person ${row % 7}`,
      `202${3 + (row % 2)}-0${1 + (row % 9)}-01`,
      row % 11 ? ((row * 37) % 480) / 60 : null,
      0.1 * row,
    ]);
    const slice = {
      rows: toFields(['department', 'person']),
      columns: toFields(['daySplit.Year', 'daySplit.Month']),
    };
    const { cube } = build(slice, rows);
    for (const uniqueName of ['hours', 'cost']) {
      // One cube is read from the deepest level up to the grand total, while each comparison uses
      // a newly built cube that has answered nothing yet. Reversing the loops would ask for the
      // totals first and lose that difference.
      for (const rowLevel of [2, 1, 0]) {
        for (const columnLevel of [2, 1, 0]) {
          const readSums = (from: PivotTable['cube']) =>
            from.getValues({ uniqueName, aggregation: 'sum' }, rowLevel, columnLevel);
          expect(readSums(cube)).toEqual(readSums(build(slice, rows).cube));
        }
      }
    }
  });

  // The numbers count rows in the order they were added, from 0. Rows 0 and 2 are the March rows
  // of Sales; row 1 is from April.
  test('the rows behind a cell', () => {
    const at = findPlace(table.rows, ['Sales']) ?? TOTAL_PLACE;
    const across = findPlace(table.columns, ['2024', '3']) ?? TOTAL_PLACE;
    expect([...table.cube.listDataRows(at, across)]).toEqual([0, 2]);
  });
});

describe('filters', () => {
  const sum = { uniqueName: 'cost', aggregation: 'sum' };

  test.each<[string, PivotFieldFilter, string[]]>([
    ['person', {}, ['Ann', 'Ärmel', 'Bob', 'Null', 'Zoe']],
    ['person', { measure: sum }, ['Ann', 'Ärmel', 'Bob', 'Null', 'Zoe']],
    ['person', { members: ['ANN', 'gone'] }, ['Ann']],
    ['person', { members: [] }, []],
    ['person', { exclude: ['ann'] }, ['Ärmel', 'Bob', 'Null', 'Zoe']],
    ['department', { members: [''] }, ['Null']],
    ['department', { query: { not_equal: 'it' } }, ['Ann', 'Ärmel', 'Null']],
    ['department', { query: { equal: 'ıt' } }, ['Bob', 'Zoe']],
    ['person', { query: { begin: 'ä' } }, ['Ärmel']],
    ['person', { query: { not_contain: 'N' } }, ['Ärmel', 'Bob', 'Zoe']],
    ['person', { query: { between: ['ärmel', 'BOB'] } }, ['Ärmel', 'Bob']],
    ['hours', { query: { between: [0.1, 4] } }, ['Ann', 'Ärmel', 'Null', 'Zoe']],
    ['hours', { query: { less: 1 } }, ['Ann', 'Ärmel']],
    ['day', { query: { after_equal: '2024-04-02' } }, ['Ann', 'Bob']],
    ['day', { query: { current: 'month' } }, ['Bob']],
    ['day', { query: { last: 'quarter' } }, ['Ann', 'Ärmel', 'Zoe']],
    ['day', { query: { last: 'year' } }, ['Null']],
    ['day', { query: { next: 'day' } }, []],
    ['daySplit.Month', { query: { equal: 5 } }, ['Bob', 'Null']],
    ['person', { query: { top: 2 }, measure: sum }, ['Ann', 'Null']],
    ['person', { query: { bottom: 2 }, measure: sum }, ['Bob', 'Zoe']],
    ['person', { query: { less: 40 }, measure: sum }, ['Bob', 'Zoe']],
    [
      'person',
      { query: { top: 1 }, measure: { uniqueName: 'gone' } },
      ['Ann', 'Ärmel', 'Bob', 'Null', 'Zoe'],
    ],
  ])('%s by %j', (uniqueName, filter, expected) => {
    const { rows } = build({
      rows: toFields(['person']),
      reportFilters: [{ uniqueName, filter }],
    });
    expect(listNames(rows)).toEqual(expected);
  });

  // Without Sales, Null leads the persons with 40 and 2024-05-01 leads the days with 30, but that
  // day belongs to Bob. If the second filter saw the result of the first, a row of Null would
  // remain.
  test('those on metrics see what the others left, and not each other', () => {
    const top = { query: { top: 1 }, measure: sum };
    const filters = [
      { uniqueName: 'department', filter: { exclude: ['Sales'] } },
      { uniqueName: 'person', filter: top },
      { uniqueName: 'day', filter: top },
    ];
    for (const reportFilters of [filters, filters.toReversed()]) {
      // The person with the highest sum has no rows on the day with the highest sum, so no row is left.
      expect(listNames(build({ rows: toFields(['person']), reportFilters }).rows)).toEqual([]);
      // With the filter on days removed, Null is left. Ann, who has the highest sum of all rows,
      // is out because Sales was excluded before the ranking.
      const first = reportFilters.filter(({ uniqueName }) => uniqueName !== 'day');
      expect(listNames(build({ rows: toFields(['person']), reportFilters: first }).rows)).toEqual([
        'Null',
      ]);
    }
  });
});

test.each<[string, string, [string, string]]>([
  // The current day is a Wednesday, and weeks begin on Sunday.
  ['current', 'week', ['2024-05-12', '2024-05-18']],
  ['last', 'week', ['2024-05-05', '2024-05-11']],
  ['next', 'day', ['2024-05-16', '2024-05-16']],
  ['last', 'month', ['2024-04-01', '2024-04-30']],
  ['next', 'quarter', ['2024-07-01', '2024-09-30']],
  ['next', 'year', ['2025-01-01', '2025-12-31']],
])('%s %s has the days from %j', (condition, period, [first, last]) => {
  // Inside this callback, `test` is the condition that `readQuery` returns, and no longer the
  // function from vitest.
  const test = readQuery({ [condition]: period }, settings);
  const move = (day: string, days: number) => Temporal.PlainDate.from(day).add({ days }).toString();
  // Both edges are probed from each side. For the current week these are May 11, May 12, the last
  // second of May 18, and May 19: a time of day must not push the last day out of the period.
  const days = [move(first, -1), first, `${last}T23:59:59`, move(last, 1)];
  expect(days.map((day) => test?.(day))).toEqual([false, true, true, false]);
});

// Over all months the hours are 8.5 for Sales, 8 for the group without a name and 4 for IT. In
// March that group has no hours, so it comes last even in ascending order.
test('lines are sorted by a column within their group, empty ones last', () => {
  const slice = { rows: toFields(['department', 'person']), columns: toFields(['daySplit.Month']) };
  const metric = { uniqueName: 'hours', aggregation: 'sum' };
  const sort = (path: string[], direction: 'asc' | 'desc') =>
    buildPivotTable(readRows(ROWS), slice, settings, { rows: { metric, path, direction } }).rows;
  expect(listNames(sort([], 'desc'))).toEqual(['Sales', '', 'IT']);
  expect(listNames(sort(['3'], 'asc'))).toEqual(['IT', 'Sales', '']);
  expect(listNames(sort(['3'], 'asc'), ['Sales'])).toEqual(['Ärmel', 'Ann']);
  // The column to sort by no longer exists, so the rows keep their usual order.
  expect(listNames(sort(['12'], 'desc'))).toEqual(['IT', 'Sales', '']);
});

test('random rows give what a plain computation gives, at every level', () => {
  let seed = 7;
  // A generator with a fixed seed gives the same rows on each run, so a failure can be repeated.
  // The product stays below 2 ** 53 and is therefore exact. The result runs from 0 to `count - 1`.
  const pick = (count: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % count;
  };
  // Hours range from -3 to 16.99 and are missing in about one row of six, which covers negative
  // numbers as well as cells without a value.
  const rows = Array.from({ length: 600 }, () => [
    `D${pick(4)}`,
    `P${pick(9)}`,
    `2024-0${1 + pick(3)}-1${pick(4)}`,
    pick(6) ? (pick(2000) - 300) / 100 : null,
    pick(50),
  ]);
  const axes = [
    ['department', 'person'],
    ['daySplit.Month', 'daySplit.Day'],
  ] as const;
  const table = build({ rows: toFields([...axes[0]]), columns: toFields([...axes[1]]) }, rows);
  // Gives a row's path on each axis, named as the table names its members: "2024-01-10" becomes
  // ["1", "10"].
  const readRow = ([department, person, day]: unknown[]) => [
    [department, person].map(String),
    String(day)
      .split('-')
      .slice(1)
      .map((part) => String(Number(part))),
  ];

  const compute: Record<string, (values: number[]) => number> = {
    sum: (values) => values.reduce((a, b) => a + b),
    count: (values) => values.length,
    distinctcount: (values) => new Set(values).size,
    average: (values) => values.reduce((a, b) => a + b) / values.length,
    median: (values) => {
      const sorted = values.toSorted((a, b) => a - b);
      // Takes the one or two values in the middle: with 5 values the slice is from 2 to 3, with 4
      // it is from 1 to 3.
      const middle = sorted.slice((sorted.length - 1) >> 1, (sorted.length >> 1) + 1);
      return middle.reduce((a, b) => a + b) / middle.length;
    },
    min: (values) => Math.min(...values),
    max: (values) => Math.max(...values),
    stdevp: (values) => {
      const average = values.reduce((a, b) => a + b) / values.length;
      return Math.sqrt(
        values.reduce((sum, value) => sum + (value - average) ** 2, 0) / values.length,
      );
    },
  };

  let compared = 0;
  // `i` and `j` are the depths on the two axes. At 0 and 0, all rows fall into a single cell, the
  // grand total.
  for (let i = 0; i <= 2; i++) {
    for (let j = 0; j <= 2; j++) {
      const cells = Map.groupBy(rows, (row) => {
        const [down = [], across = []] = readRow(row);
        return JSON.stringify([down.slice(0, i), across.slice(0, j)]);
      });
      // A cell counts as soon as a row belongs to it, even if its hours are all missing.
      expect(table.cube.getCells(i, j).count).toBe(cells.size);
      for (const [key, cellRows] of cells) {
        const values = cellRows.flatMap(([, , , hours]) =>
          typeof hours === 'number' ? [hours] : [],
        );
        const [down, across] = JSON.parse(key);
        for (const [aggregation, work] of Object.entries(compute)) {
          // Without values, `reduce` would throw for lack of a start value.
          if (!values.length) continue;
          const value = readValue(table, ['hours', aggregation], down, across);
          expect(value, `${aggregation} ${key}`).toBeCloseTo(work(values), 9);
          compared++;
        }
      }
    }
  }
  // Guards against loops that pass because they compared next to nothing.
  expect(compared).toBeGreaterThan(2000);
});

test('every aggregation has its calculation', () => {
  const table = build({ rows: toFields(['department']), columns: toFields(['daySplit.Year']) });
  const unanswered = Object.values(PIVOT_AGGREGATIONS).filter((aggregation) => {
    const values = [1, 0].flatMap((i) => [
      ...table.cube.getValues({ uniqueName: 'cost', aggregation }, i, 1),
    ]);
    // `every` is also true for an empty list, so an aggregation that returns no values at all
    // counts as unanswered too.
    return values.every(Number.isNaN);
  });
  // Each aggregation returns a value for at least one cell, or else its calculation is missing.
  expect(unanswered).toEqual([]);
});
