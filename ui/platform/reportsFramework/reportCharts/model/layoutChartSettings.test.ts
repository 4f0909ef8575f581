/*
 * Checks how report charts are arranged in a grid, and which of them are hidden when a view has
 * too many. Small builders turn lists of widths and heights into fake charts with ids that count
 * from 1, so that expected results can name charts by id. The charts go through the real layout,
 * and the tests read back the buttons, heights and rows that come out.
 */
import { expect, test, vi } from 'vitest';
import { fakeChart } from '../fakeCharts';
import { hideSystemChartsWhenAmountExceedsLimit } from './hideSystemCharts';
import {
  buildChartRows,
  getChartHeight,
  layoutChartSettings,
  listSizeButtons,
} from './layoutChartSettings';

const make = (sizes: readonly (readonly [width: number, height: number])[]) =>
  sizes.map(([report_chart_width, report_chart_height], i) =>
    fakeChart({ id: i + 1, report_chart_width, report_chart_height }),
  );
const ofWidths = (...widths: number[]) => make(widths.map((width) => [width, 2]));

/** "<" for a chart that can shrink, ">" for one that can grow. */
const readButtons = (widths: number[], columns = 3) =>
  layoutChartSettings(ofWidths(...widths), columns)
    .map(({ sizeOptions }) => {
      const { widthShrink, widthGrow } = sizeOptions ?? {};
      return `${widthShrink === 0 ? '' : '<'}${widthGrow === 0 ? '' : '>'}`;
    })
    .join(' ');

// A blank entry is a chart with neither button. In the first case, the chart of width 2 is alone
// in its row and would stay so at width 1, so neither change would show. With two charts of width
// 2, shrinking one lets both fit into three columns.
test.each([
  [[1, 1, 1, 2], '> > > '],
  [[2, 2], '< <'],
  [[1, 3, 3], ' < <'],
  [[2, 3], ' <'],
  [[2, 1, 1], '<> > '],
])('the charts of the widths %j can change them where that shows', (widths, expected) => {
  expect(readButtons(widths)).toBe(expected);
});

test('in one column no width can be seen', () => {
  expect(readButtons([1, 3], 1)).toBe(' ');
});

// The stored width 3 is drawn as 2 in this grid. A step to 2 would look the same, so the button
// reports 1.
test('a chart that is wider than the grid gets narrower at once', () => {
  const [chart] = layoutChartSettings(ofWidths(3, 1), 2);
  const onResize = vi.fn();
  if (chart) listSizeButtons(chart, onResize).WIDTH_SHRINK?.onClick();
  expect(onResize).toHaveBeenCalledWith({ id: 1, field: 'report_chart_width', value: 1 });
});

test('a row is drawn with one height, which its charts forget in another window', () => {
  const charts = make([
    [1, 1],
    [1, 4],
    [1, 2],
  ]);
  const getHeights = (columns: number, list = charts) =>
    layoutChartSettings(list, columns).map(getChartHeight);
  expect(getHeights(3)).toEqual([4, 4, 4]);
  const wide = layoutChartSettings(charts, 3);
  // Laying out the already levelled list again must start from the charts' own heights, not from
  // the 4 that the row had.
  expect(getHeights(1, wide)).toEqual([1, 4, 2]);
  expect(layoutChartSettings(wide, 3)[0]).toBe(wide[0]);

  const resize = { id: 1, field: 'report_chart_height', value: 3 } as const;
  const resized = layoutChartSettings(wide, 3, resize);
  expect(resized.map(({ report_chart_height }) => report_chart_height)).toEqual([3, 3, 3]);
  // In a single column, no chart shares a row with the resized one, so the others keep 4 and 2.
  const alone = layoutChartSettings(wide, 1, resize);
  expect(alone.map(({ report_chart_height }) => report_chart_height)).toEqual([3, 4, 2]);
});

test('hidden charts take no room, and wide ones stand alone', () => {
  const [first, hidden, ...others] = ofWidths(1, 2, 1, 4, 1);
  const charts = [first, { ...hidden, visible: false }, ...others] as typeof others;
  const rows = buildChartRows(charts, 3).map((row) => row.map(({ id }) => id));
  expect(rows).toEqual([[1, 3], [4], [5]]);
});

// Charts 3, 6, 9 and 10 belong to the system. A limit of 5 asks for five to go, but just these
// four may, so six stay visible.
test('the last of the system charts are hidden when there are too many', () => {
  const chartSettings = ofWidths(...Array<number>(10).fill(1)).map((chart) => ({
    ...chart,
    system: Number(chart.id) % 3 === 0 || chart.id === 10,
  }));
  const listHidden = (maxChartsPerReport?: number) =>
    hideSystemChartsWhenAmountExceedsLimit({ chartSettings, maxChartsPerReport })
      .filter(({ visible }) => visible === false)
      .map(({ id }) => id);
  expect([listHidden(8), listHidden(5), listHidden()]).toEqual([[9, 10], [3, 6, 9, 10], []]);
});
