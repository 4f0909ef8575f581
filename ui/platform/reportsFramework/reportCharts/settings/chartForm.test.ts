/*
 * Checks what becomes of a chart form when it is started, reopened from a stored chart, switched
 * to another type, and turned into data. `open` and `turnInto` call the real functions with shared
 * types and fake columns, and `list` shortens a form to two strings of ids, categories first. Some
 * expected ids, such as Day and Extra, come from the fake columns, so a change to those can break
 * tests here.
 */
import { expect, test } from 'vitest';
import { fakeChart, fakeChartFields } from '../fakeCharts';
import { CHART_AGGREGATES } from '../model/chartOperations';
import type { ChartFieldOption, ReportChartSetting } from '../model/chartRecords';
import { type ChartForm, changeType, reopenForm, startForm, toFormData } from './chartForm';
import { toChartTypeOptions } from './chartTypeOptions';
import { chooseField, replaceMetric } from './chosenFields';

/**
 * The limits differ so that the types cut the same chart in different ways. With a maximum of -1,
 * VBAR keeps all four categories of `MANY`.
 */
const types = toChartTypeOptions([
  { type: 'LINE', categories_min: 1, categories_max: 3, metrics_max: 3 },
  { type: 'VBAR', categories_min: 1, categories_max: -1, metrics_max: 2 },
  { type: 'HBAR', categories_min: 1, categories_max: 2, metrics_max: 2 },
  { type: 'PIE', categories_min: 1, categories_max: 1, metrics_max: 1 },
  { type: 'HEATMAP', categories_min: 2, categories_max: 2, metrics_max: 1 },
  { type: 'METRICPIE', categories_min: 1, categories_max: 1 },
]);
/**
 * An id that isn't in `types` returns the form unchanged, so a misspelt one throws nothing and
 * shows up only in what the test expects.
 */
const turnInto = (form: ChartForm, id: string, fields = fakeChartFields) => {
  const type = types.find((option) => option.id === id);
  return type ? changeType(form, type, fields) : form;
};
const open = (chart: ReportChartSetting) => reopenForm(chart, types, fakeChartFields);
/**
 * A category that couldn't be filled is written as a question mark: Team and `undefined` become
 * "Team ?".
 */
const list = ({ categories, metrics }: ChartForm) =>
  [categories, metrics].map((rows) => rows.map((row) => row?.field.id ?? '?').join(' '));

/**
 * One category more than LINE takes and one metric more than the bar types take, so that a cut is
 * visible.
 */
const MANY = {
  categories: ['Site', 'Team', 'Skill', 'Grade'],
  metrics: ['Pay', 'Hours', 'People'],
};

// VBAR has to end up with four categories although the chart is opened as a LINE, whose maximum is
// three. Opening therefore must not drop any; the cut belongs to the change of type.
test.each([
  ['LINE', ['Site Team Skill', 'Pay Hours People']],
  ['VBAR', ['Site Team Skill Grade', 'Pay Hours']],
  ['HBAR', ['Site Team', 'Pay Hours']],
  ['PIE', ['Site', 'Pay']],
  ['HEATMAP', ['Site Team', 'Pay']],
])('a chart of many columns keeps as a %s %j', (type, expected) => {
  const chart = fakeChart({ chart_type: 'LINE', ...MANY });
  expect(list(turnInto(open(chart), type))).toEqual(expected);
});

test('a type that needs two categories gets another one, or a place for what is missing', () => {
  const form = open(fakeChart({ categories: ['Team'], metrics: ['Hours'] }));
  expect(list(turnInto(form, 'HEATMAP'))).toEqual(['Team Day', 'Hours']);
  // Team is now the only category column, so the second place of HEATMAP has nothing to fill it.
  const few = fakeChartFields.categoryOptions.filter(({ id }) => id === 'Team');
  const fields = { ...fakeChartFields, categoryOptions: few };
  expect(list(turnInto(form, 'HEATMAP', fields))).toEqual(['Team ?', 'Hours']);
  // PIE takes a single category, so the unfilled place disappears again.
  expect(list(turnInto(turnInto(form, 'HEATMAP', fields), 'PIE'))).toEqual(['Team', 'Hours']);
});

test('no column is a category and a metric at once', () => {
  const { metricOptions } = fakeChartFields;
  const numbers = metricOptions.filter(({ id }) => id === 'People');
  // People is the only category and also comes first among the metrics. Taking the first of each
  // list would use it twice.
  const fields = { metricOptions: [...numbers, ...metricOptions], categoryOptions: numbers };
  const [, number] = list(startForm(types, fields));
  expect(number).not.toBe('People');
  // For a stored chart that uses People twice, the category stays and the metric gives way.
  const both = fakeChart({ categories: ['People'], metrics: ['People'] });
  expect(list(reopenForm(both, types, fields))).toEqual(['People', 'Extra']);
});

test('a new chart has the first metric until somebody chooses', () => {
  expect(list(startForm(types, fakeChartFields))[1]).toBe(fakeChartFields.metricOptions[0]?.id);
});

// The values are the old metric, its aggregate, the new metric and the expected aggregate. A
// chosen one carries over, as MAX does from Pay to Hours. After RowCount the new column decides:
// SUM for Pay, COUNT for People.
test.each([
  ['RowCount', '', 'Pay', 'SUM'],
  ['RowCount', '', 'Hours', 'SUM'],
  ['RowCount', '', 'People', 'COUNT'],
  ['Pay', '', 'Hours', 'SUM'],
  ['Pay', 'COUNT', 'Hours', 'COUNT'],
  ['Pay', 'MAX', 'Hours', 'MAX'],
])('in place of %s (%s), %s is worked out by %s', (oldId, chosen, id, expected) => {
  // Looks up both columns by id and stops with the id as the message if one isn't found. Two ids
  // give two columns, which is what the cast relies on.
  const [old, next] = [oldId, id].map((wanted) => {
    const found = fakeChartFields.metricOptions.find((field) => field.id === wanted);
    if (!found) throw new Error(wanted);
    // The column is spread last, so its own operations win over this list.
    return { available_operations: ['AVG', 'SUM', 'MAX', 'COUNT'], ...found };
  }) as [ChartFieldOption, ChartFieldOption];
  const row = chooseField(old, CHART_AGGREGATES, chosen);
  expect(replaceMetric(row, next).operation?.id).toBe(expected);
});

test('a new chart has both titles, and cells have names, too', () => {
  const form = startForm(types, fakeChartFields);
  const getLooks = ({ type, ...own }: ChartForm) => [
    type?.id,
    own.showCategoryTitle,
    own.showMetricTitle,
    own.showCategoryLabels,
  ];
  // LINE comes first in `types`, yet VBAR is expected: a new chart doesn't simply take the first
  // type.
  expect(getLooks(form)).toEqual(['VBAR', true, true, false]);
  expect(getLooks(turnInto(form, 'HEATMAP'))).toEqual(['HEATMAP', true, true, true]);
  // HEATMAP has switched the category labels on, and leaving it has to switch them off again.
  expect(getLooks(turnInto(turnInto(form, 'HEATMAP'), 'LINE'))).toEqual([
    'LINE',
    true,
    true,
    false,
  ]);
});

test('stacks end with the type, and a title stays once somebody has written it', () => {
  const stacked = { is_stacked: true, show_stack_sum_labels: true };
  const chart = fakeChart({ ...stacked, metrics: ['Hours', 'Pay'], categories: ['Team', 'Site'] });
  const written = turnInto(open(chart), 'HBAR');
  expect(written).toMatchObject({ isStacked: false, showStackSumLabels: false });
  // The title of the opened chart counts as written by somebody, so the new type leaves it alone.
  expect(written.title).toBe('Working time');
  // Gives up the written title, so the next change of type generates one from the columns.
  const generated = { ...written, isTitleOwn: false };
  expect(turnInto(generated, 'LINE').title).toBe('Hours & Pay by Team & Site');
  expect(turnInto(generated, 'METRICPIE').title).toBe('Metrics as a pie');
});

test('another column stands in for one that is gone, and all metrics go by the first', () => {
  // Gone isn't among the category columns, while Day and Site are and have to keep their places.
  const chart = fakeChart({
    categories: [['Gone', 'NONE'], 'Day', ['Site', 'YEAR']],
    metrics: [
      ['Hours', 'COUNT'],
      ['Pay', 'MAX'],
    ],
  });
  // Leaves out MAX, which the stored chart uses for Pay.
  const operations = { available_operations: ['COUNT', 'SUM'] };
  const fields = {
    categoryOptions: fakeChartFields.categoryOptions,
    metricOptions: fakeChartFields.metricOptions.map((field) => ({ ...field, ...operations })),
  };
  const { categorySelections, metricSelections } = toFormData(reopenForm(chart, types, fields));
  // Grade takes the first place, where Gone was, and isn't added at the end.
  expect(categorySelections.map(({ category }) => category.id)).toEqual(['Grade', 'Day', 'Site']);
  // Pay ends up with COUNT, the aggregate of Hours, the first metric.
  expect(metricSelections.map(({ metric, aggregate }) => [metric.id, aggregate?.id])).toEqual([
    ['Hours', 'COUNT'],
    ['Pay', 'COUNT'],
  ]);
});
