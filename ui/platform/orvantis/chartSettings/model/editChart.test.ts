/*
 * Runs the chart settings model from opening to saving, with plain objects in place of the pivot
 * explorer's table. The tests open a stored chart with startEditing, apply editChart to it and
 * look at the metrics, dimensions, threshold or errors of the new state. Some pass that state on
 * to listChartChanges and listLostFilters, which compare it with the chart it was opened from.
 * editChart returns a new state, so one opened chart can be the start of several independent
 * edits.
 */
import { expect, test } from 'vitest';
import type { PivotChartRecord, PivotChartType } from '../../contract/chartRecords';
import type { TableFieldDescription } from '../../contract/TableApi';
import type { PivotSlice } from '../../contract/tableRecords';
import type { ChartChoices, ChartEditState, MetricRow } from './ChartEditState';
import { checkChart, editChart, startEditing } from './editChart';
import { listChartChanges } from './listChartChanges';
import { listLostFilters } from './lostFilters';
import { NEW_THRESHOLD } from './threshold';

/**
 * The first aggregation of a list is the one that an added metric gets: sum for numbers, count for
 * texts.
 */
const AGGREGATIONS = { number: ['sum', 'average'], string: ['count'] };
const field = (uniqueName: string, type: keyof typeof AGGREGATIONS): TableFieldDescription => ({
  uniqueName,
  name: uniqueName,
  caption: uniqueName,
  type,
  availableAggregations: AGGREGATIONS[type],
  availableAggregationsCaptions: AGGREGATIONS[type],
});
/**
 * Opening a chart sorts these by caption, to Cost, CustomColumn3, Hours, Rate, Team, and added
 * metrics and dimensions are taken in that order. Rate is calculated, so its metric has the
 * aggregation none, and it isn't offered as a dimension.
 */
const FIELDS = [
  field('Hours', 'number'),
  field('Cost', 'number'),
  field('Team', 'string'),
  field('CustomColumn3', 'string'),
  {
    uniqueName: 'Rate',
    name: 'Rate',
    caption: 'Rate',
    type: 'number',
    aggregation: 'none',
    formula: 'sum("Cost") / sum("Hours")',
    calculated: true,
    availableAggregations: [],
  },
];

const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
const COST = { uniqueName: 'Cost', aggregation: 'sum' };
/**
 * [Measures] matches none of FIELDS, so a chart with this slice opens with Team as its only
 * dimension.
 */
const SLICE: PivotSlice = {
  rows: [{ uniqueName: '[Measures]' }, { uniqueName: 'Team' }],
  measures: [HOURS, COST],
};

function open(
  type: PivotChartType,
  { fields = FIELDS, ...chart }: Partial<PivotChartRecord> & { fields?: typeof FIELDS } = {},
) {
  return startEditing(
    { id: 7, name: 'Pay', chart: { type }, slice: SLICE, ...chart },
    {
      // Each call needs a new array, because startEditing sorts the one it gets in place. If
      // FIELDS itself were sorted, index 4 would hold Team instead of Rate, whose formula a test
      // below reads from there.
      getAllMeasures: () => [...fields],
      getDataModel: () => ({ formats: [], metaFields: {} }),
    },
  );
}
const show = (rows: readonly MetricRow[]) =>
  rows.map(({ uniqueName, aggregation }) => `${uniqueName} ${aggregation}`).join(', ');
const showThreshold = ({ threshold }: ChartEditState) =>
  `${threshold.metric} ${threshold.aggregation} ${threshold.condition?.value}`;
/**
 * Cost is the second metric of SLICE. A threshold on it therefore shows whether it stayed or moved
 * to the first metric, Hours.
 */
const line = (value: number, metric = COST): PivotChartRecord['thresholdSettings'] => ({
  type: 'REFERENCE_LINE',
  metric: metric.uniqueName,
  aggregation: metric.aggregation,
  condition: { type: 'CONSTANT_VALUE', value, color: '#0000FF' },
});

test.each<[string, PivotChartType, Partial<PivotChartRecord>, string, string]>([
  ['fields of rows and columns', 'bar', {}, 'Hours sum, Cost sum', 'Team'],
  [
    'what is hidden, and what the report no longer has',
    'bar',
    {
      slice: {
        rows: [{ uniqueName: 'Gone' }],
        columns: [{ uniqueName: 'Team' }],
        measures: [{ ...HOURS, active: false }, { uniqueName: 'Gone', aggregation: 'sum' }, COST],
      },
    },
    ...(['Cost sum', 'Team'] as const),
  ],
  [
    'a column that can no longer be summed',
    'bar',
    { slice: { ...SLICE, measures: [{ uniqueName: 'CustomColumn3', aggregation: 'sum' }] } },
    ...(['CustomColumn3 count', 'Team'] as const),
  ],
  ['too few fields', 'bubble', { slice: {} }, 'Cost sum, CustomColumn3 count, Hours sum', 'Cost'],
])('a chart opens without %s', (_, type, chart, metrics, dimensions) => {
  // An empty slice gives a bubble chart nothing, so its minimums are filled from the sorted
  // fields: Cost, CustomColumn3 and Hours become metrics. The dimension is Cost again, as a field
  // can be both.
  const state = open(type, chart);
  expect(show(state.metrics)).toBe(metrics);
  expect(state.dimensions.map(({ uniqueName }) => uniqueName).join()).toBe(dimensions);
});

test('another type takes what it can, and rows keep their ids', () => {
  const bar = open('bar');
  // The tab is reset because the type changes, although the state had the threshold tab open.
  // Hours keeps its id because surplus rows are cut from the end and rows that have an id are left
  // as they are.
  const pie = editChart({ ...bar, tab: 'threshold' }, { type: 'pie' });
  expect([show(pie.metrics), pie.tab]).toEqual(['Hours sum', 'settings']);
  expect(pie.metrics[0]?.id).toBe(bar.metrics[0]?.id);
  // Cost was dropped for the pie and isn't remembered. It returns because it is the first sorted
  // field that has no metric yet.
  expect(show(editChart(pie, { type: 'scatter' }).metrics)).toBe('Hours sum, Cost sum');
  // With Hours as the only field, the second metric has to be the same field with its next free
  // aggregation.
  const few = open('pie', { fields: [field('Hours', 'number')] });
  expect(show(editChart(few, { type: 'scatter' }).metrics)).toBe('Hours sum, Hours average');
});

test('what a chart shows follows its type and dimensions, until somebody chooses', () => {
  const bar = open('bar');
  const isShown = (state: ChartEditState) => state.displaySettings.visibility;
  expect(isShown(editChart(bar, { type: 'pie' }))).toMatchObject({ dimensionsLabel: true });
  const dimensions = [...bar.dimensions, { uniqueName: 'CustomColumn3' }];
  expect(isShown(editChart(bar, { dimensions }))).toMatchObject({ legend: true });
  // A single key that differs from the defaults of the type makes the whole visibility count as
  // chosen. It then survives the way through kpi to pie without any key being reset.
  const visibility = { ...isShown(bar), metricsLabel: true };
  const chosen = editChart(bar, { displaySettings: { visibility } });
  const back = editChart(editChart(chosen, { type: 'kpi' }), { type: 'pie' });
  expect(isShown(back)).toEqual(visibility);
});

test.each<[string, Partial<ChartChoices>, string]>([
  ['stays while its metric does', { metrics: [COST, HOURS] }, 'Cost sum 9'],
  ['moves when its metric is gone', { metrics: [HOURS] }, 'Hours sum undefined'],
  [
    'moves when its metric is put together in another way',
    { metrics: [HOURS, { ...COST, aggregation: 'average' }] },
    'Hours sum undefined',
  ],
  [
    'moves to the first of a stack',
    { displaySettings: { isStacked: true } },
    'Hours sum undefined',
  ],
  ['stays for another type with both', { type: 'line' }, 'Cost sum 9'],
  [
    'moves with a type that drops its metric',
    { type: 'vertical_drillable_bar' },
    'Hours sum undefined',
  ],
])('a threshold %s', (_, changes, expected) => {
  // Every case starts with the value 9 on Cost. When the threshold moves, the value is cleared,
  // which showThreshold prints as undefined.
  const state = open('bar', { thresholdSettings: line(9) });
  expect(showThreshold(editChart(state, changes))).toBe(expected);
});

test('a threshold is whole from the beginning, and of a kind that the type has', () => {
  // NEW_THRESHOLD has neither type, metric nor aggregation. settleThreshold adds them from the
  // bar's configuration and its first metric.
  const state = editChart(open('bar'), { threshold: NEW_THRESHOLD });
  expect(state.threshold).toMatchObject({
    type: 'REFERENCE_LINE',
    metric: 'Hours',
    aggregation: 'sum',
    displaySettings: { showTitle: false, showMetricLabel: true, showValue: true, title: '' },
  });
  // KPI cards don't have the type REFERENCE_LINE, so the threshold takes their first type. As
  // there are no value conditions yet, one row is created, and it gets the id 0.
  const cards = editChart(state, { type: 'kpi' });
  expect(cards.threshold.type).toBe('KPI');
  expect(cards.valueConditions).toEqual([{ id: 0, condition: '>', color: '#FF0000' }]);
  const [first] = cards.valueConditions;
  // 0 has to count as a filled value here. The id of the row is needed only while editing and is
  // missing from what is saved.
  const filled = editChart(cards, { valueConditions: first ? [{ ...first, value: 0 }] : [] });
  expect(checkChart(filled).errors).toEqual([]);
  expect(listChartChanges(filled).thresholdSettings?.valueSettings).toEqual({
    conditions: [{ condition: '>', color: '#FF0000', value: 0 }],
  });
  // Pie charts have no threshold, and the stored chart had none either, so there is nothing to
  // report as changed.
  expect(listChartChanges(editChart(state, { type: 'pie' })).thresholdSettings).toBeUndefined();
});

test('what is missing is told once somebody saves, and leads to its tab', () => {
  // A name of spaces counts as empty. No errors are listed yet, because editChart updates them
  // only if there were some before.
  const empty = editChart(open('bar'), { threshold: NEW_THRESHOLD, name: ' ' });
  expect(empty.errors).toEqual([]);
  const checked = checkChart(empty);
  expect(checked.errors.map(({ label }) => label)).toEqual([
    'reports.chartTitle',
    'reports.threshold.value',
  ]);
  // Once errors are listed, each edit checks again. The name is now filled, so only the
  // threshold's value is left, and the next check leads to the threshold tab.
  const named = editChart(checked, { name: 'Pay' });
  expect(named.errors).toHaveLength(1);
  expect(checkChart(named).tab).toBe('threshold');
  const { condition, ...threshold } = named.threshold;
  const filled = { ...threshold, condition: { ...condition, value: 0 } };
  expect(editChart(named, { threshold: filled }).errors).toEqual([]);
});

test('only what has changed is stored', () => {
  // The stored display settings are those of a newly opened bar chart. Without them the default
  // visibility would itself be reported as a change, and the unedited chart wouldn't give an empty
  // result.
  const chart = {
    thresholdSettings: { ...line(9), displaySettings: { showValue: true } },
    slice: { ...SLICE, expands: { rows: [] }, reportFilters: [{ uniqueName: 'Project' }] },
    displaySettings: open('bar').displaySettings,
    contentHeight: 9,
  };
  const state = open('bar', chart);
  expect(listChartChanges(state)).toEqual({});
  expect(listChartChanges(editChart(state, { name: 'Wages' }))).toEqual({ name: 'Wages' });
  const { slice, displaySettings, ...others } = listChartChanges(
    editChart(state, { metrics: [COST] }),
  );
  expect(others).toEqual({});
  // A chart with a single metric needs no legend.
  expect(displaySettings?.visibility?.legend).toBe(false);
  // Hours is no longer shown, so it follows the shown metric as a hidden one. Expanded groups and
  // report filters can't be edited here and are taken over from the stored slice.
  expect(slice).toMatchObject({
    rows: [{ uniqueName: 'Team' }],
    columns: [],
    expands: { rows: [] },
    measures: [COST, { ...HOURS, active: false }],
    reportFilters: [{ uniqueName: 'Project' }],
  });
});

test('a metric has the formula that the table gives it', () => {
  const rate = { uniqueName: 'Rate', name: 'Old rate', formula: 'sum("Cost")' };
  const state = open('bar', { slice: { ...SLICE, measures: [rate] } });
  // Adding Hours makes the slice differ from the stored one. A slice with the same metrics and
  // dimensions would be returned as stored, with its old formula.
  const { slice } = listChartChanges(editChart(state, { metrics: [...state.metrics, HOURS] }));
  expect(slice?.measures?.[0]).toMatchObject({ name: 'Rate', formula: FIELDS[4]?.formula });
});

test('filters that go with a field or a metric are named, and the others stay', () => {
  const most = { query: { top: 3 }, measure: COST };
  const slice = {
    ...SLICE,
    rows: [{ uniqueName: 'Team', filter: most, sort: 'desc' as const }],
    columns: [{ uniqueName: 'CustomColumn3', filter: { exclude: ['x'] } }],
  };
  const state = open('bar', { slice });
  const [team, custom] = state.dimensions;
  if (!team || !custom) throw new Error('There are two dimensions');
  expect(listLostFilters(state)).toEqual([]);

  // Stored fields are looked up by name in rows and columns together, so filter and sorting move
  // with their field.
  const swapped = editChart(state, { dimensions: [custom, team] });
  expect(listLostFilters(swapped)).toEqual([]);
  expect(listChartChanges(swapped).slice).toMatchObject({
    rows: slice.columns,
    columns: slice.rows,
  });

  const withoutCost = editChart(state, { metrics: [HOURS] });
  // Team is still a dimension, so only the missing metric of its filter is named. The saved row
  // has lost its sorting along with the filter.
  expect(listLostFilters(withoutCost)).toEqual(['sum of Cost']);
  expect(listChartChanges(withoutCost).slice?.rows).toEqual([{ uniqueName: 'Team' }]);
  // Here the fields themselves are gone. Each is named by its caption, with the metric of its
  // filter in brackets if there is one.
  expect(listLostFilters(editChart(state, { dimensions: [] }))).toEqual([
    'Team (sum of Cost)',
    'CustomColumn3',
  ]);
});

test('the client’s own limit and the years of months stay when the metric changes', () => {
  const limit = { query: { top: 5 }, measure: HOURS, isLimit: true };
  // DaySplit.Year isn't among the fields passed below, so it doesn't become a dimension. It is
  // saved only because it stands beside its month.
  const [month, year] = [{ uniqueName: 'DaySplit.Month' }, { uniqueName: 'DaySplit.Year' }];
  const state = open('bar', {
    fields: [...FIELDS, field('DaySplit.Month', 'string')],
    slice: {
      rows: [month, year],
      columns: [{ uniqueName: 'Team', filter: limit }],
      measures: [HOURS],
    },
  });
  // The filter with isLimit refers to the sum of Hours, which this edit replaces. Such a filter
  // isn't reported as lost but is saved with the new metric.
  const share = { uniqueName: 'Hours', aggregation: 'percent' };
  const changed = editChart(state, { metrics: [share] });
  expect(listLostFilters(changed)).toEqual([]);
  expect(listChartChanges(changed).slice).toMatchObject({
    rows: [month, year],
    columns: [{ uniqueName: 'Team', filter: { ...limit, measure: share } }],
  });
});
