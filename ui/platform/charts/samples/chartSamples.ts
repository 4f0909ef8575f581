/*
 * Provides the chart options that the examples draw, one record by chart type and one by unusual
 * state. Most values come from `makeNumbers`, whose sine waves depend only on index and seed, so a
 * chart looks the same each time it is drawn. Different seeds keep the series of one chart from
 * having the same shape. The records are built once, when the module loads, so the constants and
 * `makeNumbers` have to stand above them. Samples share some objects, so code that draws them must
 * not change the options it gets.
 */
import type { ChartOptions, PointData } from '../ChartOptions';

/**
 * Samples with these categories have 12 values in each series, one for each month. If the list
 * changes, the counts passed to `makeNumbers` and the written list in `Gaps` have to change with
 * it.
 */
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
/**
 * The count of 6 in `Column`, `Bar` and `Bubble` has to match this list. In `Bubble`, a seventh
 * name would get undefined for `y` and `z`. `DrillDown` uses each name both as the `drilldown` key
 * of a column and as the `id` of its detail series, so names must be unique. Its smallest detail
 * value is 30 - 5 * 3 - 2 * 4 = 7, and a longer list would soon bring it below zero.
 */
const DEPARTMENTS = ['Warehouse', 'Front desk', 'Logistics', 'Care', 'Kitchen', 'Office'];
/**
 * The rows of the heat map. Together with the 7 hours they make the 35 cells that the sample asks
 * for, so a sixth day would stay empty unless that count grows too.
 */
const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'];
/**
 * The columns of the heat map. Its data derives a cell's place from the index by dividing by 7,
 * the length of this list: index 9 gives column 2 and row 1, which is 10:00 on Tuesday. With
 * another length, the 7 in both places has to change.
 */
const HOURS = ['6:00', '8:00', '10:00', '12:00', '14:00', '16:00', '18:00'];

/** Sample numbers between 0 and `most`, the same each time. */
const makeNumbers = (count: number, most: number, seed = 1) =>
  Array.from({ length: count }, (_, i) =>
    Math.round((Math.sin(i * 0.7 + seed) * 0.3 + Math.sin(i * 2.3 * seed) * 0.2 + 0.5) * most),
  );

/**
 * Spread into samples whose points should show their values. A spread replaces whole keys and
 * doesn't merge them, so a sample that also sets `plotOptions` would keep only the later of the
 * two. That is why a stacked sample with such labels would have to write out both settings in one
 * object.
 */
const withLabels = { plotOptions: { series: { dataLabels: { enabled: true } } } };
/**
 * One object for all samples that ask for a legend. The others don't mention a legend and leave it
 * to the chart's defaults.
 */
const legend = { enabled: true };

/** Sample options for each type of chart. */
export const kindSamples: Record<string, ChartOptions> = {
  Line: {
    legend,
    xAxis: { categories: MONTHS },
    yAxis: { title: { text: 'Overtime, hours' } },
    series: [
      { type: 'line', name: 'Warehouse', data: makeNumbers(12, 320) },
      { type: 'line', name: 'Front desk', data: makeNumbers(12, 180, 2) },
      { type: 'line', name: 'Care', data: makeNumbers(12, 240, 3) },
    ],
  },
  Spline: {
    xAxis: { type: 'datetime' },
    series: [
      {
        type: 'spline',
        name: 'People present',
        data: makeNumbers(40, 400).map((y, i) => [Date.UTC(2026, 10, 1 + i), y]),
      },
    ],
  },
  Area: {
    legend,
    chart: { type: 'area' },
    xAxis: { categories: MONTHS },
    plotOptions: { area: { stacking: 'normal' } },
    series: [
      { name: 'Vacation', data: makeNumbers(12, 60) },
      { name: 'Sick leave', data: makeNumbers(12, 40, 2) },
    ],
  },
  Column: {
    legend,
    chart: { type: 'column' },
    xAxis: { categories: DEPARTMENTS },
    yAxis: { title: { text: 'People' } },
    series: [
      { name: '2025', data: makeNumbers(6, 80) },
      { name: '2026', data: makeNumbers(6, 90, 2) },
      { name: '2027', data: makeNumbers(6, 70, 3) },
    ],
  },
  StackedColumn: {
    legend,
    chart: { type: 'column' },
    xAxis: { categories: MONTHS },
    yAxis: { stackLabels: { enabled: true } },
    plotOptions: { column: { stacking: 'normal' } },
    series: [
      { name: 'Regular', data: makeNumbers(12, 160) },
      { name: 'Overtime', data: makeNumbers(12, 50, 2) },
      { name: 'On call', data: makeNumbers(12, 30, 3) },
    ],
  },
  Bar: {
    ...withLabels,
    chart: { type: 'bar' },
    xAxis: { categories: DEPARTMENTS },
    series: [{ name: 'Open positions', data: makeNumbers(6, 24, 4) }],
  },
  Pie: {
    legend,
    ...withLabels,
    series: [
      {
        type: 'pie',
        name: 'Days',
        data: [
          ['Vacation', 412],
          ['Sick leave', 180],
          ['Care leave', 64],
          ['Training', 48],
          ['Unpaid leave', 21],
        ],
      },
    ],
  },
  Scatter: {
    legend,
    xAxis: { title: { text: 'Years in the company' } },
    yAxis: { title: { text: 'Hourly rate' } },
    series: [
      { type: 'scatter', name: 'Warehouse', data: makePairs(40, 1) },
      { type: 'scatter', name: 'Care', data: makePairs(40, 2) },
    ],
  },
  Bubble: {
    xAxis: { title: { text: 'Average age' } },
    yAxis: { title: { text: 'Absences, days' } },
    series: [
      {
        type: 'bubble',
        name: 'People',
        data: DEPARTMENTS.map((name, i) => ({
          name,
          x: 28 + i * 4,
          y: makeNumbers(6, 20, 2)[i],
          z: makeNumbers(6, 90)[i],
        })),
      },
    ],
  },
  HeatMap: {
    ...withLabels,
    legend,
    colorAxis: {},
    xAxis: { categories: HOURS },
    yAxis: { categories: WEEKDAYS },
    series: [
      {
        type: 'heatmap',
        name: 'People present',
        data: makeNumbers(35, 90).map((value, i) => [i % 7, Math.floor(i / 7), value]),
      },
    ],
  },
  TreeMap: {
    ...withLabels,
    series: [
      {
        type: 'treemap',
        name: 'Cost',
        data: DEPARTMENTS.map((name, i) => ({ name, value: 900 / (i + 1), colorValue: 6 - i })),
      },
    ],
  },
  WordCloud: {
    series: [
      {
        type: 'wordcloud',
        name: 'Mentions',
        data: 'team:60 schedule:42 pay:38 parking:21 canteen:30 training:26 manager:33 tools:14 break:18 noise:9 overtime:24 feedback:16 growth:12 safety:22 shifts:28 onboarding:11'
          .split(' ')
          .map((word) => ({ name: word.split(':')[0], weight: Number(word.split(':')[1]) })),
      },
    ],
  },
};

/**
 * Makes points for the scatter chart that rise loosely from left to right. It has to stay a
 * function declaration: `kindSamples` calls it further up while the module loads, and a constant
 * defined here couldn't be read yet at that time.
 */
function makePairs(count: number, seed: number): PointData[] {
  // The horizontal places, whole numbers from 0 to 20. They come in the order of the waves, not
  // sorted, and may repeat.
  const places = makeNumbers(count, 20, seed);
  // The other seed keeps the heights from following the same waves as the places. A third of the
  // place is added for the upward trend: a place of 15 and a number of 9 give 12 + 9 + 5 = 26.
  // Heights thus lie between 12 and about 36.7. Both lists have `count` items, so the zeros only
  // satisfy the type of an indexed read.
  return makeNumbers(count, 18, seed + 3).map((y, i) => [
    places[i] ?? 0,
    12 + y + (places[i] ?? 0) / 3,
  ]);
}

/** Sample options with unusual data: none, little, much, odd and malicious. */
export const stateSamples: Record<string, ChartOptions> = {
  Empty: {
    chart: { type: 'column' },
    xAxis: { categories: [] },
    series: [{ name: 'Hours', data: [] }],
  },
  OneValue: {
    chart: { type: 'column' },
    ...withLabels,
    xAxis: { categories: ['Care'] },
    series: [{ name: 'People', data: [17] }],
  },
  NegativeValues: {
    chart: { type: 'column' },
    ...withLabels,
    xAxis: { categories: MONTHS },
    series: [{ name: 'Balance', data: makeNumbers(12, 40).map((value) => value - 20) }],
  },
  Gaps: {
    xAxis: { categories: MONTHS },
    series: [{ name: 'Hours', data: [12, 18, null, null, 22, null, 14, 17, 19, null, 8, 12] }],
  },
  ManyPoints: {
    xAxis: { categories: makeNumbers(200, 1).map((_, i) => `Week ${i + 1}`) },
    series: [{ name: 'Hours', data: makeNumbers(200, 900) }],
  },
  ThousandPoints: {
    chart: { type: 'column' },
    series: [{ name: 'Hours', data: makeNumbers(1000, 900) }],
  },
  LongLabels: {
    chart: { type: 'column' },
    legend,
    xAxis: {
      categories: [
        'Customer service and returns',
        'Research, development and quality',
        'Warehouse 4, night shift',
        'Human resources',
        'Facilities',
      ],
    },
    series: [
      {
        name: 'Average number of hours for each person and week, overtime included',
        data: [38, 41, 36, 39, 35],
      },
      { name: 'Planned', data: [38, 38, 38, 38, 30] },
    ],
  },
  SeveralAxes: {
    legend,
    xAxis: { categories: MONTHS },
    yAxis: [
      { title: { text: 'Hours' } },
      { title: { text: 'Cost' }, opposite: true, labels: { format: '€ {value}' } },
      { title: { text: 'Satisfaction' }, opposite: true, min: 0, max: 100 },
    ],
    series: [
      { type: 'column', name: 'Hours', data: makeNumbers(12, 800) },
      { type: 'line', name: 'Cost', yAxis: 1, data: makeNumbers(12, 24_000, 2) },
    ],
  },
  DrillDown: {
    chart: { type: 'column' },
    ...withLabels,
    series: [
      {
        name: 'People',
        data: DEPARTMENTS.map((name, i) => ({ name, y: 60 - i * 7, drilldown: name })),
      },
    ],
    drilldown: {
      series: DEPARTMENTS.map((name, i) => ({
        id: name,
        name,
        data: ['Day', 'Evening', 'Night'].map((shift, k): PointData => [shift, 30 - i * 3 - k * 4]),
      })),
    },
  },
  MarkedValue: {
    chart: { type: 'column' },
    xAxis: { categories: MONTHS },
    yAxis: {
      plotLines: [{ value: 120, dashStyle: 'ShortDash', width: 2, label: { text: 'Limit: 120' } }],
    },
    series: [{ name: 'Hours', data: makeNumbers(12, 160) }],
  },
  MarkupInNames: {
    chart: { type: 'bar' },
    ...withLabels,
    legend,
    xAxis: {
      categories: ['<b>x</b>', 'R&D', '"Quotes" & {braces}', '<img src=x onerror=alert(1)>'],
    },
    series: [{ name: '<b>x</b>', data: [3, 5, 2, 4], someKeyOfTomorrow: { deep: true } }],
  },
  HostileColor: {
    chart: { type: 'column' },
    xAxis: { categories: ['a', 'b'] },
    series: [
      {
        name: 'Hours',
        color: 'red"><script>alert(1)</script>',
        data: [3, { y: 5, color: 'url(//x)' }],
      },
    ],
  },
  UnknownKind: {
    title: { text: 'Flows between departments' },
    series: [
      {
        type: 'sankey' as 'line',
        name: 'Moves',
        data: [
          ['Care', 4],
          ['Kitchen', 2],
        ],
      },
    ],
  },
};
