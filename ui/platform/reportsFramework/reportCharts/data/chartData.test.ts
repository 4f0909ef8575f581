/*
 * Checks what each kind of chart makes of its rows, by way of `ChartDataTransformFactory`.
 * `transform` builds a chart and rows from short texts and returns the whole result, and `read`
 * reduces that to names and numbers for the table of bar charts. The tests after the table cover
 * number formats, colours, limits, heat maps, matrices, histories and ratings. Dates and numbers
 * depend on global settings, which are set again before each test.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { setDateLocale } from '../../../core/dates/datePatterns';
import { fakeChart, fakeChartFields, fakeRows } from '../fakeCharts';
import { ChartDataTransformFactory } from './ChartDataTransformFactory';
import type { ChartDataInput } from './transformInput';

// Some tests change the separators, which would otherwise stay for the next one. The date format
// also decides that `02/01/2024` is the first of February.
beforeEach(() => {
  Config.dateFormat = 'MM/DD/YYYY';
  User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
  setDateLocale('en-US');
});

type Chart = Parameters<typeof fakeChart>[0];

/**
 * The first text of `rows` names the columns, and each further one holds a row's values, separated
 * by spaces.
 */
function transform(
  chart: Chart,
  rows: readonly string[],
  chartTypes?: ChartDataInput['chartTypes'],
) {
  const chartSetting = fakeChart(chart);
  const transformed = ChartDataTransformFactory.createTransform(
    chartSetting.chart_type,
  )?.transformData({
    chartSetting,
    chartFields: fakeChartFields,
    chartData: fakeRows(...rows),
    chartTypes,
  });
  if (!transformed) throw new Error('no such chart');
  return transformed;
}

/** Returns only the names and numbers of a chart. */
const read = (...[chart, rows]: Parameters<typeof transform>) => {
  const { categories, series } = transform(chart, rows);
  // A point is either a plain number or a record with `y`. `Object(point) === point` is true only
  // for records, so null stays null and isn't read from.
  const toNumber = (point: unknown) => (Object(point) === point ? (point as { y?: 0 }).y : point);
  // The categories come first, then one list for each series, with its name before its numbers.
  return [categories, ...series.map(({ name, data }) => [name, ...(data ?? []).map(toNumber)])];
};

// Each row has a title, the chart, its rows and what `read` must return. A value that is missing
// or no number is drawn as 0, such as `x`, or team B in 2025.
test.each<[string, Chart, string[], unknown[]]>([
  [
    'values in their order, what is missing last',
    { categories: [['Day', 'DATE']], metrics: ['People'] },
    ['Day People', 'N/A 3', '02/01/2024 1', '01/15/2024 2'],
    [
      ['01/15/2024', '02/01/2024', 'N/A'],
      ['People', 2, 1, 3],
    ],
  ],
  [
    'numbers by their size, before other texts',
    { categories: ['Grade'], metrics: ['People'] },
    ['Grade People', '1a 4', '9 1', '2 2', '10 3'],
    [
      ['2', '9', '10', '1a'],
      ['People', 2, 1, 3, 4],
    ],
  ],
  [
    'rows that come in order as they are, repeats too',
    { categories: ['Site'], metrics: ['People'] },
    ['Site People', 'B 1', 'A x', 'B 3'],
    [
      ['B', 'A', 'B'],
      ['People', 1, 0, 3],
    ],
  ],
  [
    'hours to the minute, counted ones as a number',
    { metrics: ['Hours', ['Extra', 'COUNT']] },
    ['Team Hours Extra', 'A 1:30 12', 'B 0:20 3', 'C 7.5 1'],
    [
      ['A', 'B', 'C'],
      ['Hours', 1.5, 1 / 3, 7.5],
      ['Extra hours', 12, 3, 1],
    ],
  ],
  [
    'the number of rows without a metric',
    {},
    ['Team RowCount', 'B 2', 'A 5'],
    [
      ['A', 'B'],
      ['Number of rows', 5, 2],
    ],
  ],
  [
    'each value of a second category, and no third one',
    { categories: ['Team', ['Day', 'YEAR'], 'Site'], metrics: ['People'] },
    ['Team Day People', 'A 01/01/2025 1', 'B 01/01/2024 2', 'A 01/01/2024 4'],
    [
      ['A', 'B'],
      ['2024', 4, 2],
      ['2025', 1, 0],
    ],
  ],
  [
    'the same for each of several metrics',
    { categories: ['Team', ['Day', 'YEAR_MONTH']], metrics: ['People', 'Pay'] },
    ['Team Day People Pay', 'A 03/01/2024 1 10.5'],
    [['A'], ['People (2024 March)', 1], ['Pay (2024 March)', 10.5]],
  ],
])('bars show %s', (_, chart, rows, expected) => {
  expect(read(chart, rows)).toEqual(expected);
});

test('a category of numbers reads as the user types it', () => {
  User.set({ locale: { decimal_separator: ',', group_separator: '.' } });
  const chart = { categories: ['Grade'], metrics: ['People'] };
  // The decimal sign follows the user, but there is no separator for thousands: `1212,5` and not
  // `1.212,5`.
  expect(transform(chart, ['Grade People', '1212.5 1']).categories).toEqual(['1212,5']);
  const ratings = { chart_type: 'TALENTMATRIX', categories: ['Grade', 'Team'] } as const;
  expect(transform(ratings, ['Grade Team', '2.5 A']).categories).toEqual([['2,5'], ['A']]);
  // Bars of ratings have a series for each rating, so here the number appears as a series name.
  const bars = transform({ ...ratings, chart_type: 'METRICVBAR' }, ['Grade Team', '2.5 A']);
  expect(bars.series.map(({ name }) => name)).toEqual(['2,5', 'A']);
});

test('a second category can bring its colours', () => {
  const chart = { categories: ['Team', 'Site'], metrics: ['People'] };
  // `coloredColumn` tells which category the colour belongs to. X names `Site`, the second
  // category, and gets its colour; Y names `Team`, so its series has none.
  const rows = ['Team Site People color coloredColumn', 'A X 1 #123456 Site', 'A Y 1 #654321 Team'];
  expect(transform(chart, rows).series.map(({ color }) => color)).toEqual(['#123456', undefined]);
});

test('two categories that multiply, and too many rows, draw nothing', () => {
  const chart = { categories: ['Team', 'Site'], metrics: ['People'] };
  // Each row has a new site, but the teams stop at 142 different values, so the two categories
  // grow at different rates.
  const make = (count: number) =>
    Array.from({ length: count }, (_, i) => `${Math.min(i, 141)} ${i} 1`);
  const limit = (count: number, chart_type: 'VBAR' | 'PIE' = 'VBAR') =>
    transform({ ...chart, chart_type }, ['Team Site People', ...make(count)]).reachedLimit;
  // 140 teams by 140 sites make 19,600 points, which is below 20,000; 142 by 150 make 21,300,
  // which is above. With 1001 rows, the limit of rows applies first.
  expect([140, 150, 1001].map((count) => limit(count))).toEqual([undefined, 20_000, 1000]);
  // A pie has a lower limit: 30 by 30 make 900 points, 40 by 40 make 1600.
  expect([30, 40].map((count) => limit(count, 'PIE'))).toEqual([undefined, 1000]);
});

test('a heat map adds up what belongs to both categories', () => {
  const chart = { chart_type: 'HEATMAP', categories: ['Team', 'Site'], metrics: ['Pay'] } as const;
  const rows = ['Team Site Pay', 'B X 1234567890123', 'A Y 0.1', 'A Y 0.2'];
  const { categories, series } = transform(chart, rows);
  expect(categories).toEqual([
    ['A', 'B'],
    ['X', 'Y'],
  ]);
  // Each point holds the index of the team, the index of the site, and the sum. Pairs without rows
  // get 0. The sum of 0.1 and 0.2 must be exactly 0.3, without the usual rounding error, and the
  // large amount must not lose digits.
  expect(series[0]?.data).toEqual([
    [0, 0, 0],
    [0, 1, 0.3],
    [1, 0, 1_234_567_890_123],
    [1, 1, 0],
  ]);
  // With weights, B comes before A, against the alphabet, while the sites keep their order.
  const weighted = ['Team Site Pay HeatMapWeight', 'A X 1 1002', 'B Y 1 2001'];
  expect(transform(chart, weighted).categories).toEqual([
    ['B', 'A'],
    ['X', 'Y'],
  ]);
});

test('a talent matrix counts each person once, and names them as text', () => {
  const { series } = transform({ chart_type: 'TALENTMATRIX', categories: ['Skill', 'Potential'] }, [
    'Skill Potential EmplFullName',
    'High Low <i>Ann</i>',
    'Low High Bob',
    'High High Cy',
  ]);
  // Both categories keep the order in which the rows bring them: High before Low for the skill,
  // but Low before High for the potential. So the second point is High and High, which is Cy.
  expect(series[0]?.data).toEqual([
    [0, 0, 1],
    [0, 1, 1],
    [1, 0, 0],
    [1, 1, 1],
  ]);
  // Names are escaped, so that markup in them shows as text. A cell without people still has its
  // heading.
  expect(series[0]?.tooltips?.map(({ tooltip }) => tooltip)).toEqual([
    '<b>High / Low</b><br/><br/>&lt;i&gt;Ann&lt;/i&gt;',
    '<b>High / High</b><br/><br/>Cy',
    '<b>Low / Low</b><br/>',
    '<b>Low / High</b><br/><br/>Bob',
  ]);
});

/**
 * The rows are not in the order of their dates. Ann has two plans on the same day with the same
 * `Created`, so only `SuccessionPlanId` can tell that 13 is the newer one, although 11 comes later
 * in the list.
 */
const PLANS = [
  'Day Created EmplAccountId SuccessionPlanId EmplFullName SkillMetricsValues SkillMetrics',
  '02/01/2024 2 7 12 Bob 80 High',
  '01/01/2024 1 8 13 Ann 20 Low',
  '01/01/2024 1 8 11 Ann 90 High',
  '03/01/2024 3 8 14 Ann 60 Good',
];
const history = { categories: [['Day', 'DATE'] as const], metrics: ['SkillMetricsValues'] };

test('a history of people keeps the newest plan of a day, and a rating until the next', () => {
  const { series } = transform({ ...history, chart_type: 'MHGLINE' }, PLANS);
  // Ann keeps 20 in February, as her next rating comes in March. Bob has no rating before
  // February, so he starts with 0 and `N/A`. Ann's line comes first, though Bob's row does.
  expect(series).toMatchObject([
    { name: 'Ann', data: [{ y: 20, name: 'Low' }, { y: 20 }, { y: 60, name: 'Good' }] },
    { name: 'Bob', data: [{ y: 0, name: 'N/A' }, { y: 80 }, { y: 80 }] },
  ]);
});

test('a history of one person has a line for each rating', () => {
  // Takes the heading and two of Ann's plans, and adds a `People` column with the values 3 and 5.
  // The empty texts stand at the indexes that are skipped.
  const rows = [0, 2, 4].map((i) => `${PLANS[i]} ${['People', '', 3, '', 5][i]}`);
  const metrics = [...history.metrics, 'People'];
  const { categories, series } = transform({ ...history, metrics, chart_type: 'EMHLINE' }, rows);
  expect(categories).toEqual(['01/01/2024', '03/01/2024']);
  expect(series.map(({ data }) => data)).toEqual([
    [
      { y: 20, name: 'Low' },
      { y: 60, name: 'Good' },
    ],
    [{ y: 3 }, { y: 5 }],
  ]);
});

test('charts of ratings count people, and tell their names', () => {
  // `secondary_category` is the column with the names for the tooltip, and `primary_category` the
  // one that tells people apart.
  const types = [
    { type: 'METRICPIE', secondary_category: 'Name' },
    { type: 'METRICVBAR', primary_category: 'Id', secondary_category: 'Name' },
  ];
  const rows = [
    'Id Name Skill Potential',
    '1 Ann 10 Low',
    '2 Bob 5 Low',
    '3 <Cy> 5 High',
    '3 Cy 5 High',
  ];
  const pie = transform(
    { chart_type: 'METRICPIE', categories: ['Skill'] },
    rows.slice(0, 4),
    types,
  );
  // Two of three people have a 5, which gives two thirds of 100. The slices go by the size of the
  // rating, so 5 precedes 10 although its row comes later.
  expect(pie.series[0]?.data).toEqual([
    { name: '5', y: (2 / 3) * 100, tooltip: '<b>5</b><br/>Bob<br/>&lt;Cy&gt;' },
    { name: '10', y: (1 / 3) * 100, tooltip: '<b>10</b><br/>Ann' },
  ]);
  const bars = transform(
    { chart_type: 'METRICVBAR', categories: ['Skill', 'Potential'] },
    rows,
    types,
  );
  expect(bars.categories).toEqual(['Skill', 'Potential']);
  // Each series counts only under its own category and has null under the other. Person 3 has two
  // rows but counts once, so rating 5 has 2 people and not 3. Unlike in the pie, 10 stays before
  // 5, as in the rows.
  expect(bars.series.map(({ name, data }) => [name, data])).toEqual([
    ['10', [1, null]],
    ['5', [2, null]],
    ['Low', [null, 2]],
    ['High', [null, 1]],
  ]);
  // Removes the heading of each tooltip and keeps the names. Person 3 appears once, with the
  // spelling of the first row.
  const names = bars.series.map(({ tooltip }) => String(tooltip).split('<br/>').slice(1));
  expect(names).toEqual([['Ann'], ['Bob', '&lt;Cy&gt;'], ['Ann', 'Bob'], ['&lt;Cy&gt;']]);
});
