/*
 * Checks which options and raw rows `buildChartData` returns for a pivot slice. Most tests share
 * one small report, passed through the real pivot engine by `build`, which returns the options
 * first and the rows behind them second. Expected values can therefore be worked out by hand from
 * the four rows added below. Tests only read the shared report, so they can run in any order; the
 * last one brings its own report, as it needs several years.
 */
import { expect, test } from 'vitest';
import type { ChartDataRequest } from '../contract/chartData';
import type { PivotSlice } from '../contract/tableRecords';
import { filterCompleteChartRows } from '../rules/pivotChartDataUtils';
import { buildChartData } from './chartData';
import { PivotData } from './PivotData';

const data = new PivotData(
  ['team', 'day', 'hours', 'cost'].map((uniqueName, position) => ({ uniqueName, position })),
);
// Each row covers a case: IT has both months, HR lacks a cost, and one row has no team. The cost
// of 0 must stay apart from the missing one.
data.addPage([
  { values: ['IT', '2024-01-01', 5, 10] },
  { values: ['IT', '2024-02-01', 3, 0] },
  { values: ['HR', '2024-01-01', 2, null] },
  { values: [null, '2024-02-01', 1, 1] },
]);

const [HOURS, COST] = ['hours', 'cost'].map((uniqueName) => ({ uniqueName, aggregation: 'sum' }));
const TEAM = { uniqueName: 'team' };
const MONTH = { uniqueName: 'daySplit.Month' };

/**
 * `request` is spread last, so a test can override the type or the number of dimensions.
 */
function build(slice: PivotSlice, request: Partial<ChartDataRequest> = {}, source = data) {
  return buildChartData(
    { type: 'column', maxDimensions: 2, slice, ...request },
    {
      data: source,
      settings: {
        compareTexts: new Intl.Collator('en').compare,
        today: '2024-01-01',
        firstWeekDayNumber: 1,
      },
      names: {
        // A missing team becomes an empty text, which the tests expect as the last category.
        writeMember: ({ uniqueName }, member) =>
          uniqueName === 'team' ? String(member ?? '') : `month ${member}`,
        getFieldName: ({ uniqueName }) => uniqueName,
        getMetricName: ({ uniqueName }) => `Sum of ${uniqueName}`,
      },
      calculatedMetrics: [
        { uniqueName: 'rate', formula: '"inner" * 2' },
        { uniqueName: 'inner', formula: 'sum("cost") / sum("hours")' },
      ],
    },
  );
}

test('each row has its members and all values, and none is a total', () => {
  const [, rawData] = build({ rows: [TEAM], columns: [MONTH], measures: [HOURS!, COST!] });
  expect(rawData.meta).toEqual({
    rAmount: 1,
    cAmount: 1,
    vAmount: 2,
    r0Name: 'team',
    c0Name: 'daySplit.Month',
    v0Name: 'Sum of hours',
    v1Name: 'Sum of cost',
  });
  // HR has no row in February, so that pair is left out. Its January cost is NaN rather than 0,
  // because a sum without any numbers has no value.
  expect(rawData.data).toEqual([
    { r0: 'HR', r0_full: 'HR', c0: 'month 1', c0_full: '1', v0: 2, v1: Number.NaN },
    { r0: 'IT', r0_full: 'IT', c0: 'month 1', c0_full: '1', v0: 5, v1: 10 },
    { r0: 'IT', r0_full: 'IT', c0: 'month 2', c0_full: '2', v0: 3, v1: 0 },
    { r0: '', r0_full: '', c0: 'month 2', c0_full: '2', v0: 1, v1: 1 },
  ]);
  expect(filterCompleteChartRows(rawData)).toHaveLength(4);
});

test('fields beyond those of the type only filter', () => {
  const filtered = { ...MONTH, filter: { members: ['1'] } };
  // With one dimension, the month gets no axis but still filters: IT has 5 hours from January
  // instead of 8. The unknown field is skipped, so the team takes its place.
  const [, { data: rows }] = build(
    { rows: [{ uniqueName: 'gone' }, TEAM], columns: [filtered], measures: [HOURS!] },
    { maxDimensions: 1 },
  );
  expect(rows).toEqual([
    { r0: 'HR', r0_full: 'HR', v0: 2 },
    { r0: 'IT', r0_full: 'IT', v0: 5 },
  ]);
  const [, cards] = build({ columns: [TEAM], measures: [HOURS!] }, { type: 'kpi' });
  expect(cards.data[0]).toEqual({ c0: 'HR', c0_full: 'HR', v0: 2 });
  // Without fields, the only row is the total: 5 + 3 + 2 + 1 = 11.
  expect(build({ measures: [HOURS!] }, { type: 'kpi' })[1].data).toEqual([{ v0: 11 }]);
});

test('members beyond the limit aren’t shown, but count in percentages', () => {
  const share = { uniqueName: 'hours', aggregation: 'percent' };
  const filter = { query: { top: 1 }, measure: share, isLimit: true };
  const show = (slice: PivotSlice) =>
    build({ ...slice, measures: [share] })[0].series?.map(({ name, data: values }) => [
      name,
      values?.map((value) => Math.round(Number(value))),
    ]);
  // Shares refer to all 11 hours, although only IT is shown: 5 / 11 is 45% and 3 / 11 is 27%. If
  // the limit filtered rows like other filters, they would refer to IT's 8 hours.
  expect(show({ rows: [MONTH], columns: [{ ...TEAM, filter }] })).toEqual([['IT', [45, 27]]]);
  expect(show({ rows: [{ ...TEAM, filter }] })).toEqual([['Sum of hours', [73]]]);
});

test('columns have an axis for each metric, and a series for each member', () => {
  const [options] = build({ rows: [TEAM], columns: [MONTH], measures: [HOURS!, COST!] });
  expect(options.xAxis).toMatchObject({ title: { text: 'team' }, categories: ['HR', 'IT', ''] });
  expect(options.yAxis).toMatchObject([
    { ...HOURS, title: { text: 'Sum of hours' }, opposite: false },
    { ...COST, title: { text: 'Sum of cost' }, opposite: true },
  ]);
  // Cells without a value become null, a gap in the chart, while IT's cost of 0 in February is
  // still drawn.
  expect(options.series?.map(({ name, yAxis, data: values }) => [name, yAxis, values])).toEqual([
    ['Sum of hours - month 1', 0, [2, 5, null]],
    ['Sum of hours - month 2', 0, [null, 3, 1]],
    ['Sum of cost - month 1', 1, [null, 10, null]],
    ['Sum of cost - month 2', 1, [null, 0, 1]],
  ]);
  const names = (slice: PivotSlice) => build(slice)[0].series?.map(({ name }) => name);
  expect(names({ rows: [TEAM], columns: [MONTH], measures: [COST!] })).toEqual([
    'month 1',
    'month 2',
  ]);
  // The only field takes the first axis, even from the columns. No second field is left to name
  // the series, so the metric does.
  expect(names({ columns: [MONTH], measures: [COST!] })).toEqual(['Sum of cost']);
});

test('a bar opens the second field below the first', () => {
  const slice = { rows: [TEAM], columns: [MONTH], measures: [HOURS!] };
  const [options] = build(slice, { isDrillable: true });
  expect(options.series?.[0]?.data).toEqual([
    { name: 'HR', y: 2, drilldown: 'member HR' },
    { name: 'IT', y: 8, drilldown: 'member IT' },
    { name: '', y: 1, drilldown: 'member ' },
  ]);
  // Series below the bars come in the order of the bars, so index 1 is IT. Its `id` has to equal
  // the bar's `drilldown`.
  expect(options.drilldown?.series?.[1]).toMatchObject({
    id: 'member IT',
    axisTitle: 'daySplit.Month',
    data: [
      { name: 'month 1', y: 5 },
      { name: 'month 2', y: 3 },
    ],
  });
});

test('points stand where two metrics meet', () => {
  const slice = { rows: [TEAM], measures: [HOURS!, COST!, HOURS!] };
  const [options] = build(slice, { type: 'bubble' });
  expect(options.xAxis).toMatchObject(HOURS!);
  expect(options.yAxis).toMatchObject([COST!]);
  // HR is missing because it has no cost and so no y. The third metric only sets `z` and gets no
  // axis.
  expect(options.series).toEqual([
    {
      name: 'team',
      data: [
        { name: 'IT', x: 8, y: 10, z: 8 },
        { name: '', x: 1, y: 1, z: 1 },
      ],
    },
  ]);
});

test('a metric has the formula that the table has now', () => {
  // The stored formula would give 5 everywhere. The table's own gives IT 10 / 8 * 2 = 2.5, through
  // a metric that is listed after the one using it.
  const stored = { uniqueName: 'rate', formula: '5' };
  const [options] = build({ rows: [TEAM], measures: [stored] }, { type: 'pie', maxDimensions: 1 });
  expect(options.series?.[0]?.data).toEqual([
    { name: 'HR', y: null },
    { name: 'IT', y: 2.5 },
    { name: '', y: 2 },
  ]);
});

test('months of several years say which they add up, unless the chart has the years', () => {
  const days = new PivotData(
    ['day', 'hours'].map((uniqueName, position) => ({ uniqueName, position })),
  );
  days.addPage([
    { values: ['2024-01-01', 1] },
    { values: ['2025-01-01', 2] },
    { values: ['2026-01-01', 4] },
    { values: ['2025-02-01', 8] },
  ]);
  const list = (slice: PivotSlice) => build({ measures: [HOURS!], ...slice }, {}, days)[1].data;
  // January adds up 1 + 2 + 4 = 7 and names only its first and last year. February has values from
  // just one year, but still names it because the report as a whole spans several.
  expect(list({ rows: [MONTH] })).toMatchObject([
    { r0: 'month 1 2024–2026', r0_full: '1', v0: 7 },
    { r0: 'month 2 2025', v0: 8 },
  ]);
  const year = { uniqueName: 'daySplit.Year' };
  expect(list({ rows: [MONTH], columns: [year] })[0]).toMatchObject({ r0: 'month 1' });
  // The year is grouped before the month although the slice lists it second, so January 2026
  // follows February 2025.
  expect(list({ rows: [MONTH, year] })).toMatchObject([
    { r0: 'month 1 2024', r0_full: '2024-1', v0: 1 },
    { r0: 'month 1 2025', v0: 2 },
    { r0: 'month 2 2025', v0: 8 },
    { r0: 'month 1 2026', v0: 4 },
  ]);
  const filtered = { ...year, filter: { members: ['2025'] } };
  // The filter leaves a single year, so the months need no year in their names.
  expect(list({ columns: [MONTH], reportFilters: [filtered] })).toMatchObject([
    { c0: 'month 1', v0: 2 },
    { c0: 'month 2', v0: 8 },
  ]);
});
