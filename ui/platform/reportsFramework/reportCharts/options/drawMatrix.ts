import { chartTheme } from '../../../charts/chartTheme';
import type { CellTip } from '../data/transformInput';
import { describeMetrics, writeNumber } from './describeMetrics';
import {
  type ChartDrawing,
  type ChartOptionsInput,
  createAxis,
  pairCategories,
} from './optionsInput';

type Cell = [x: number, y: number, value: number];

const getDistance = (x: number, y: number) => Math.hypot(x, y);

/** Colors a heat map's cells from red at the first values of both categories to green at the last. */
function colorCells(cells: readonly Cell[]) {
  const [right = 0, top = 0] = cells.at(-1) ?? [];
  const colors = chartTheme.RED_TO_GREEN_PALETTE;
  const whole = getDistance(right, top);
  return cells.map(([x, y, value]) => {
    // In a heat map with a single row or column, cells have no colour.
    if (!right || !top) return { x, y, value };
    const way = getDistance(x, y) - getDistance(right - x, top - y);
    const place = Math.round(((way + whole) * (colors.length - 1)) / (2 * whole));
    return { x, y, value, color: colors[place] };
  });
}

const getNames = ({ categories }: ChartOptionsInput) => categories as [string[], string[]];

/** Draws two categories, and a number for each pair of their values. */
export const heatMap: ChartDrawing = {
  draw(input) {
    const { chartSetting, chartFields, series } = input;
    const { show_category_title, show_category_labels } = chartSetting;
    const write = describeMetrics(chartSetting, chartFields)[0]?.write ?? writeNumber;
    const [xAxis, yAxis] = getNames(input).map((categories, i) =>
      createAxis((show_category_title && chartSetting.categories[i]?.label) || '', {
        categories,
        labels: { enabled: Boolean(show_category_labels) },
      }),
    );
    return {
      chart: { type: 'heatmap', plotBorderWidth: 1 },
      xAxis,
      yAxis,
      series: series.map((one) => ({
        ...one,
        data: colorCells((one.data ?? []) as Cell[]),
        dataLabels: { enabled: true, formatter: ({ point }) => write(point.value ?? 0) },
        tooltip: { valueFormatter: write },
      })),
    };
  },
  readPress: ({ x, y }, input) => {
    const [columns, rows] = getNames(input);
    return pairCategories(input.chartSetting.categories, [columns[x], rows[y ?? 0]]);
  },
};

/** A heat map whose tooltips list the employees behind each number. */
export const talentMatrix: ChartDrawing = {
  ...heatMap,
  draw: (input) => ({
    ...heatMap.draw(input),
    tooltip: {
      formatter: ({ point, series }) => {
        const tips = series.options.tooltips as CellTip[] | undefined;
        return tips?.find(({ x, y }) => x === point.x && y === point.y)?.tooltip;
      },
    },
  }),
};
