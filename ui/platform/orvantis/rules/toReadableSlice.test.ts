/*
 * Checks how a slice is cut down for a chart, against a table stub that only supplies members by
 * count. `show` builds a slice from field names with both metrics, passes it on, and reduces the
 * result to the names, limits and metric count that the cases compare.
 */
import { expect, test } from 'vitest';
import type { PivotChartType } from '../contract/chartRecords';
import { toReadableSlice } from './toReadableSlice';

const COUNTS: Record<string, number> = {
  Team: 7,
  CostCenter: 60,
  Job: 20,
  'DaySplit.Year': 3,
  'DaySplit.Month': 12,
};
const table = {
  getMembers: (uniqueName: string) =>
    Array.from({ length: COUNTS[uniqueName] ?? 0 }, (_, index) => ({
      uniqueName: `${index}`,
      caption: `${index}`,
      hierarchyCaption: uniqueName,
    })),
};
const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
/**
 * SHARE stands before HOURS in the slice, so a result with HOURS alone proves that the choice goes
 * by aggregation, not by order.
 */
const SHARE = { uniqueName: 'Hours', aggregation: 'percent' };

/** Lists the names of the fields. A field limited to its 5 largest values is shown as "Team 5". */
const show = (rows: string[], columns: string[], type: PivotChartType = 'column') => {
  const toFields = (names: string[]) => names.map((uniqueName) => ({ uniqueName }));
  const slice = { rows: toFields(rows), columns: toFields(columns), measures: [SHARE, HOURS] };
  const shown = toReadableSlice(slice, type, table);
  const list = (fields: typeof shown.rows = []) =>
    fields.map(({ uniqueName, filter }) =>
      [uniqueName, filter?.query?.top].filter(Boolean).join(' '),
    );
  const filtered = shown.columns?.find(({ filter }) => filter);
  // A limit has to rank by the same metric that the chart keeps.
  if (filtered) expect([filtered.filter?.measure, shown.measures]).toEqual([HOURS, [HOURS]]);
  return [list(shown.rows), list(shown.columns), shown.measures?.length];
};

// Up to 150 points stay: 7 teams × 3 years × 2 metrics = 42. The last case has 60 × 20 × 2 = 2400
// and is cut to 12 and 5 values.
test.each<[string, string[], string[], unknown]>([
  ['a small table is shown whole', ['Team'], ['DaySplit.Year'], [['Team'], ['DaySplit.Year'], 2]],
  ['one field is shown whole', ['CostCenter'], [], [['CostCenter'], [], 2]],
  [
    'years and months stand along the axis',
    ['CostCenter'],
    ['DaySplit.Year', 'DaySplit.Month'],
    [['DaySplit.Month', 'DaySplit.Year'], ['CostCenter 5'], 1],
  ],
  [
    'months get their years',
    ['DaySplit.Month'],
    ['CostCenter'],
    [['DaySplit.Month', 'DaySplit.Year'], ['CostCenter 5'], 1],
  ],
  ['the largest of both', ['CostCenter'], ['Job'], [['CostCenter 12'], ['Job 5'], 1]],
])('%s', (_, rows, columns, expected) => {
  expect(show(rows, columns)).toEqual(expected);
});

// The same 2400 points stay here, as a pie is not among the types that are cut.
test('a chart of one field keeps what the table has', () => {
  expect(show(['CostCenter'], ['Job'], 'pie')).toEqual([['CostCenter'], ['Job'], 2]);
});
