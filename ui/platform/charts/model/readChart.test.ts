/*
 * Reads small option trees into chart models and checks the points, axes, colours and labels that
 * come out. Most tests go through `read`, which supplies a fixed size and an empty state, or
 * through `list`, which reduces the model to its points' positions and values. The trees are
 * partly malformed on purpose, since options may come from outside.
 */
import { expect, test } from 'vitest';
import type { ChartOptions } from '../ChartOptions';
import { chartTheme } from '../chartTheme';
import { getBrightness } from './colors';
import { mergeOptions } from './mergeOptions';
import { readChart } from './readChart';
import { readLabels } from './readLabels';

const read = (options: ChartOptions, state = {}, isDark = false) =>
  readChart(options, {
    state: { shown: new Map(), extremes: new Map(), zoom: new Map(), ...state },
    width: 600,
    height: 400,
    colors: ['red', 'green'],
    isDark,
    // `readChart` writes an axis's fields into this object, so each call has to return a new one.
    // Otherwise the x and y axes of a chart would overwrite each other.
    getAxis: () => ({ setExtremes() {}, addPlotLine() {} }),
  });

/** The positions and values of a chart's points, by series. */
const list = (options: ChartOptions) =>
  read(options).series.map(({ points }) =>
    points.map(({ category, name, x, y, z, value }) =>
      JSON.parse(
        JSON.stringify({ category, name, x, y, z: z ?? undefined, value: value ?? undefined }),
      ),
    ),
  );

test('on a dark surface, colours of the tree are lighter than what is behind them', () => {
  // The first series takes its colour from the chart's list, while the second series and its point
  // bring their own. All three ways have to lighten the colour.
  const series = [{ data: [1] }, { color: '#0f3c61', data: [{ y: 1, color: '#188041' }] }];
  const listColors = (isDark: boolean) =>
    read({ colors: ['#0f3c61'], series }, {}, isDark).series.flatMap(({ color, points }) => [
      color,
      ...points.map((point) => point.color),
    ]);
  expect(listColors(false).every((color) => getBrightness(color) < 0.4)).toBe(true);
  expect(listColors(true).every((color) => getBrightness(color) > 0.6)).toBe(true);
});

test('points come in every form', () => {
  const categories = ['a', 'b'];
  expect(list({ xAxis: { categories }, series: [{ data: [1, null] }] })).toEqual([
    [
      { category: 'a', x: 0, y: 1, value: 1 },
      { category: 'b', x: 1, y: null },
    ],
  ]);
  expect(list({ series: [{ data: [['a', 1], { name: 'b', y: 2 }] }] })[0]).toMatchObject([
    { category: 'a', name: 'a', x: 0, y: 1 },
    { category: 'b', name: 'b', x: 1, y: 2 },
  ]);
  // Texts as `x` that are no times become the points' names, and thereby categories.
  const texts = ['Jan', 'Team 5'].map((x, y) => ({ x, y }));
  expect(list({ series: [{ data: texts }] as unknown as ChartOptions['series'] })[0]).toMatchObject(
    [
      { category: 'Jan', x: 0, y: 0 },
      { category: 'Team 5', x: 1, y: 1 },
    ],
  );
  // A time without a zone counts as UTC, wherever the test runs. With `+02:00`, 08:00 is 06:00 in
  // UTC.
  const times = ['2027-01-14', '2027-01-14 08:00', '2027-01-14T08:00:00+02:00'].map((x) => ({ x }));
  expect(
    list({ series: [{ data: times }] as unknown as ChartOptions['series'] })[0]?.map(({ x }) => x),
  ).toEqual([Date.UTC(2027, 0, 14), Date.UTC(2027, 0, 14, 8), Date.UTC(2027, 0, 14, 6)]);
  expect(list({ series: [{ type: 'bubble', data: [[3, 4, 5]] }] })[0]).toMatchObject([
    { x: 3, y: 4, z: 5 },
  ]);
  expect(list({ series: [{ type: 'heatmap', data: [[1, 0, 7]] }] })[0]).toMatchObject([
    { x: 1, y: 0, value: 7 },
  ]);
  expect(
    list({ series: [{ type: 'wordcloud', data: [{ name: 'team', weight: 9 }] }] })[0],
  ).toMatchObject([{ name: 'team', value: 9 }]);
});

test('points of the same name meet, whichever series they are in', () => {
  const { xAxis, series } = read({
    series: [
      {
        data: [
          ['a', 1],
          ['b', 2],
        ],
      },
      {
        data: [
          ['b', 3],
          ['c', 4],
        ],
      },
    ],
  });
  expect(xAxis[0]?.categories).toEqual(['a', 'b', 'c']);
  // The second series starts at 1, since its `b` shares the place that the first series gave to
  // that name.
  expect(series[1]?.points.map(({ x }) => x)).toEqual([1, 2]);
});

test('stacks tell their points the total, and make the axis as high', () => {
  const series = [{ data: [30] }, { data: [50] }, { data: [500], visible: false }];
  const model = read({
    chart: { type: 'column' },
    plotOptions: { column: { stacking: 'normal' } },
    series,
  });
  // The hidden series with 500 counts for nothing: the total is 30 + 50 = 80, and 30 of 80 are
  // 37.5 percent.
  expect(model.series[0]?.points[0]).toMatchObject({ total: 80, percentage: 37.5 });
  expect(model.yAxis[0]?.max).toBe(80);
  const shares = read({
    chart: { type: 'bar' },
    plotOptions: { series: { stacking: 'percent' } },
    series,
  });
  expect(shares.yAxis[0]?.max).toBe(100);
});

test('outside trees may hold anything', () => {
  const odd = {
    chart: { type: 'column' },
    xAxis: null,
    yAxis: [null, 'x'],
    colors: 'red',
    series: [
      null,
      7,
      { data: 'x', yAxis: 9 },
      { name: 3, data: [['a'], {}, [null, null], 'x', '4'] },
    ],
  } as unknown as ChartOptions;
  const { series } = read(odd);
  // Entries of `series` that are no objects drop out, while data that is no list counts as a
  // single point. The missing axis 9 gives way to the first one.
  expect(series.map(({ name, points }) => [name, points.length])).toEqual([
    ['', 1],
    ['3', 5],
  ]);
  // Only the text `4` can be read as a number. The other points stay in the list with `null`, so
  // that later points keep their places.
  expect(series[1]?.points.map(({ y }) => y)).toEqual([null, null, null, null, 4]);
});

test('a zoom lies over what callers have set, and that over the tree', () => {
  const options = { yAxis: { min: 0, max: 10 }, series: [{ data: [5] }] };
  // The key `y0` stands for the first value axis.
  const extremes = new Map([['y0', { min: 2, max: 8 }]]);
  const zoom = new Map([['y0', { min: 3, max: 4 }]]);
  const getMax = (state = {}) => read(options, state).yAxis[0]?.max;
  expect([getMax(), getMax({ extremes }), getMax({ extremes, zoom })]).toEqual([10, 8, 4]);
});

test('the style of all labels counts, whatever the defaults of a kind say', () => {
  const dataLabels = { enabled: true, style: { color: '#fff', fontSize: 14 } };
  const tree = { plotOptions: { series: { dataLabels } }, series: [{ type: 'column', data: [1] }] };
  const options = mergeOptions(chartTheme.DEFAULT_CHART_OPTIONS, tree as ChartOptions);
  const [series] = read(options).series;
  expect(series && readLabels(options, series)[0]?.style).toEqual({ color: '#fff', fontSize: 14 });
});

test('there may be more points than a call takes arguments', () => {
  // Passing this many values to `Math.max` or `push` by spreading them can exceed the engine's
  // limit for arguments, so the code has to go through them one by one.
  const data = Array.from({ length: 200_000 }, (_, i) => i);
  // The largest value is 199,999, and the scale ends at the next round number.
  expect(read({ series: [{ data }] }).yAxis[0]?.max).toBe(200_000);
});
