/*
 * Tests chart options from rows of text to what a reader sees or presses. Rows are transformed
 * into categories and series, the builder for the chart type turns these into options, and most
 * tests then draw a real chart in the document. Results are read from the chart's axes and series,
 * from its formatters, or from the cells of the hidden table. The locale is shared state that one
 * test changes, so it is set again before each test.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Chart } from '../../../charts/Chart';
import type { AxisOptions } from '../../../charts/ChartOptions';
import { createChart } from '../../../charts/createChart';
import { ChartDataTransformFactory } from '../data/ChartDataTransformFactory';
import { fakeChart, fakeChartFields, fakeRows } from '../fakeCharts';
import { chartOptionsBuilderFactory } from './chartOptionsBuilderFactory';
import type { PressedCategory } from './optionsInput';

beforeEach(() => {
  Config.dateFormat = 'MM/DD/YYYY';
  User.set({
    locale: { decimal_separator: '.', group_separator: ',', currency_symbol: '$' },
  });
});

type FakeChart = Parameters<typeof fakeChart>[0];

/**
 * Follows the path of a chart's data: transform, then builder, then options. Settings in `chart`
 * win over the metric titles that are on by default. A type without a transform gets no categories
 * or series, and one without a builder gives empty options.
 */
function build(chart: FakeChart, rows: string[], onClick?: (pressed: PressedCategory[]) => void) {
  const chartSetting = fakeChart({ show_metric_title: true, ...chart });
  const { transformData } =
    ChartDataTransformFactory.createTransform(chartSetting.chart_type) ?? {};
  const input = { chartSetting, chartFields: fakeChartFields, chartData: fakeRows(...rows) };
  const { categories = [], series = [] } = transformData?.(input) ?? {};
  const builder = chartOptionsBuilderFactory.createBuilder(
    chartSetting,
    fakeChartFields,
    categories,
    series,
  );
  // The handler has to be set before `build`, which puts it into the options it returns.
  if (onClick) builder?.setPointClickEvent(onClick);
  return builder?.build() ?? {};
}

/** Draws the chart, and a hidden table of its values for screen readers, which the tests read. */
function draw(...args: Parameters<typeof build>) {
  const container = document.createElement('div');
  container.style.cssText = 'width: 600px; height: 300px';
  // Replaces whatever an earlier test has drawn, so that the document holds one chart at a time.
  document.body.replaceChildren(container);
  const chart = createChart({ chartOptions: build(...args), chartContainer: container });
  return { chart, container };
}

const readCells = (container: Element) =>
  [...container.querySelectorAll('[data-cell]')].map(({ textContent }) => textContent);

/** The title, the label for a value and the side of each value axis. */
const readAxes = ({ yAxis }: Chart, value: number) =>
  yAxis.map((axis) => {
    const { title, labels, opposite } = axis.options as AxisOptions;
    // An empty object can stand for the chart here, because the formatter for axis labels reads
    // nothing but the value.
    const context = { chart: {} as Chart, axis, value, text: '' };
    return [title?.text, labels?.formatter?.(context), opposite];
  });

const BY_SITE = { categories: ['Team', 'Site'], metrics: ['Hours', 'Pay'] } as const;
const ROWS = ['Team Site Hours Pay', 'A X 1:20 10.5', 'A Y 0:20 1200', 'B X 2:00 3'];

// The value 1.5 is written as 1:30 on the axis for hours and as $1.50 on the one for money, since
// each axis uses the writer of its own metric.
test.each([
  ['one category', { metrics: BY_SITE.metrics }],
  ['two categories', BY_SITE],
  ['stacks', { ...BY_SITE, is_stacked: true }],
])('hours and money have an axis each, with %s', (_, setting) => {
  const { chart } = draw(setting, ROWS);
  expect(readAxes(chart, 1.5)).toEqual([
    ['Hours', '1:30', false],
    ['Pay', '$1.50', true],
  ]);
  // With a second category, a metric has a series for each site. The set folds these into one
  // entry, so a series on the wrong axis would show up as an extra one.
  const axisOf = chart.series.map(({ name, yAxis }) => `${name.slice(0, 3)} ${yAxis?.index}`);
  expect([...new Set(axisOf)]).toEqual(['Hou 0', 'Pay 1']);
});

test('metrics of the same kind share the first axis; counted hours are no hours', () => {
  const places = (metrics: NonNullable<FakeChart>['metrics']) =>
    draw({ metrics }, ['Team Hours Extra', 'A 1:00 12']).chart.series.map(
      ({ yAxis }) => yAxis?.index,
    );
  expect(places(['Hours', 'Extra'])).toEqual([0, 0]);
  // A count of hours has no hours as its unit. The units then differ, and each metric gets its own
  // axis.
  expect(places(['Hours', ['Extra', 'COUNT']])).toEqual([0, 1]);
});

test('values of a second category are stacked, or beside one another where metrics are', () => {
  const countStacks = (metrics: NonNullable<FakeChart>['metrics']) => {
    const { chart } = draw({ ...BY_SITE, metrics, is_stacked: true }, ROWS);
    const stacks = chart.series.map(({ yAxis, options }) => `${yAxis?.index} ${options.stack}`);
    return new Set(stacks).size;
  };
  // Hours and pay have different units, so a stack for each site would have a single segment. The
  // sites are stacked instead, which leaves one stack on each of the two axes.
  expect(countStacks(['Hours', 'Pay'])).toBe(2);
  // People and the count of hours share a unit, so they can be stacked on one axis while pay has
  // the other. Two axes with a stack for each of the sites X and Y make four.
  expect(countStacks(['Pay', 'People', ['Hours', 'COUNT']])).toBe(4);
});

// Three parts of 0.3333 add up to 0.9999. The sum must be rounded to two decimals before it is
// formatted, or the label would say 0.99.
test.each([
  [false, '0:20', '1:00'],
  [true, '0.3333', '1.00'],
])('totals of a stack add up to the minute, with decimal hours: %s', (isDecimal, part, sum) => {
  User.set({ locale: { ...User.locale, total_time_decimal: isDecimal } });
  const { chart } = draw(
    {
      categories: ['Team', 'Site'],
      metrics: ['Hours'],
      is_stacked: true,
      show_stack_sum_labels: true,
    },
    ['Team Site Hours', `A X ${part}`, `A Y ${part}`, `A Z ${part}`],
  );
  const [axis] = chart.yAxis;
  const total = chart.series.reduce((sum, { points }) => sum + (points[0]?.y ?? 0), 0);
  if (!axis) throw new Error('no axis');
  expect(axis.options.stackLabels?.formatter?.({ chart, axis, total })).toBe(sum);
});

test('people and screen readers are told numbers in their unit', () => {
  const rows = ['Team Hours Abroad Extra', 'A 7:30 1234.5 12'];
  const { container } = draw({ metrics: ['Hours', 'Abroad', ['Extra', 'COUNT']] }, rows);
  // An amount with one decimal gets a second one, and the counted metric has no unit although its
  // column has one.
  expect(readCells(container)).toEqual(['7:30', '£1,234.50', '12']);
});

// Both chart types ignore the stored metric. The matrix shows 1 for the one employee rather than
// the 5 from the pay column, and the bars' axis falls back to the title for a number of rows and
// writes no currency sign.
test('people are counted in no unit of a metric that is left of another type', () => {
  const drawPeople = (chart_type: 'TALENTMATRIX' | 'METRICVBAR') =>
    draw({ chart_type, categories: ['Skill', 'Potential'], metrics: ['Pay'] }, [
      'Skill Potential Pay',
      'High Low 5',
    ]);
  expect(readCells(drawPeople('TALENTMATRIX').container)).toEqual(['1']);
  expect(readAxes(drawPeople('METRICVBAR').chart, 5)).toEqual([['Number of rows', '5', false]]);
});

test('labels show names as text, and no 0 in stacks', () => {
  const setting = {
    metrics: ['People'],
    show_category_labels: true,
    show_data_labels: true,
  } as const;
  const write = (more: FakeChart) => {
    const { chart } = draw({ ...setting, ...more }, ['Team People', '<b>A</b> 2', 'B 0']);
    const labels = chart.options.plotOptions?.series?.dataLabels;
    const [series] = chart.series;
    const formatter = Array.isArray(labels) ? undefined : labels?.formatter;
    return series?.points.map((point) => formatter?.({ chart, series, point }));
  };
  // The name is escaped before it is joined to the number, so the only markup left in the label is
  // the line break.
  expect(write({})).toEqual(['&lt;b&gt;A&lt;/b&gt;<br/>2', 'B<br/>0']);
  expect(write({ is_stacked: true })?.[1]).toBe('');
});

// The last cell that can be pressed stands for team C in most cases. Bars draw two categories at
// most, so the site is not told even when the chart has it as a third one. Lines and slices tell
// the first category alone.
test.each<[string, FakeChart, string[]]>([
  ['a bar', { categories: ['Team', ['Day', 'YEAR'], 'Site'], metrics: ['People'] }, ['C', '2025']],
  [
    'a bar of several metrics',
    { categories: ['Team', ['Day', 'YEAR']], metrics: ['People', 'Pay'] },
    ['C', '2025'],
  ],
  ['a line', { chart_type: 'LINE', metrics: ['People'] }, ['C']],
  ['a slice', { chart_type: 'PIE', metrics: ['People'] }, ['C']],
  [
    'a cell',
    { chart_type: 'HEATMAP', categories: ['Team', ['Day', 'YEAR']], metrics: ['People'] },
    // A heat map's table starts with the topmost row, so its last cell belongs to the earliest year.
    ['C', '2024'],
  ],
])('a press on %s tells its categories', (_, setting, expected) => {
  const onClick = vi.fn();
  const rows = [
    'Team Day Site People Pay',
    'A 01/01/2024 X 3 1',
    'B 01/01/2024 Y 2 5',
    'C 01/01/2025 X 4 6',
  ];
  const { container } = draw(setting, rows, onClick);
  [...container.querySelectorAll<HTMLElement>('button[data-cell]')].at(-1)?.click();
  const [pressed] = onClick.mock.lastCall as [PressedCategory[]];
  expect(pressed.map(({ categoryValue }) => categoryValue)).toEqual(expected);
});

test('a cell of a talent matrix tells who is in it', () => {
  const { chart } = draw({ chart_type: 'TALENTMATRIX', categories: ['Skill', 'Potential'] }, [
    'Skill Potential EmplFullName',
    'High Low Ann',
    'High High Bob',
    'Low High Cy',
  ]);
  const [series] = chart.series;
  const tips = series?.points.map((point) =>
    chart.options.tooltip?.formatter?.({ chart, series, point, points: [point] }),
  );
  // Points come column by column: high skill with low and high potential, then low skill with the
  // same two. Nobody has low skill and low potential, so the last line of the third tip is empty.
  expect(tips?.map((tip) => String(tip).split('<br/>').at(-1))).toEqual(['Ann', 'Bob', '', 'Cy']);
});

// Each cell has the value 1, so the colours can come only from the position. Cells 0 and 8 are
// opposite corners and get the ends of the palette. Cells 2, 4 and 6 are equally far from both,
// which gives its middle.
test('a heat map names both its axes, and goes from red to green', () => {
  const rows = ['A', 'B', 'C'].flatMap((team) =>
    ['X', 'Y', 'Z'].map((site) => `${team} ${site} 1`),
  );
  const setting = {
    chart_type: 'HEATMAP',
    categories: ['Team', 'Site'],
    metrics: ['People'],
    show_category_title: true,
  } as const;
  const { series, xAxis, yAxis } = build(setting, ['Team Site People', ...rows]);
  expect([xAxis, yAxis].map((axis) => [axis].flat()[0]?.title?.text)).toEqual(['Team', 'Site']);
  const colors = series?.[0]?.data?.map((cell) => Object(cell).color);
  expect([0, 2, 4, 6, 8].map((place) => colors?.[place])).toEqual([
    '#B51E00',
    '#FFC50D',
    '#FFC50D',
    '#FFC50D',
    '#188041',
  ]);
});
