import type {
  BarSeriesOption,
  LabelLayoutOptionCallbackParams,
  LineSeriesOption,
  ScatterSeriesOption,
} from 'echarts';
import {
  type ChartModel,
  isColumn,
  isLine,
  type PointModel,
  type SeriesModel,
} from '../model/ChartModel';
import { readColor } from '../model/colors';
import { readLabels } from '../model/readLabels';
import { getStacking, getStackKey } from '../model/stacks';
import { readNumber } from '../model/values';
import { RichTexts, toLabelStyle, writeLabel } from './dataLabels';
import { measureText, shorten } from './measureText';
import type { Scene } from './Scene';

const SYMBOLS: Record<string, string> = { square: 'rect', 'triangle-down': 'triangle' };
const WIDEST_COLUMN = 56;
/** In px. Horizontal bars can be thin, since their names and numbers stand beside them. */
const WIDEST_BAR = 16;
const MANY_COLUMNS = 150;
/** The share of a category's width that its columns take. */
const COLUMN_SHARE = 0.68;
/** A part of a stack has a label only if it has this height for each of the label's lines, in px. */
const LEAST_PART = 14;
/** In px. Longer labels would cover those beside them. */
const WIDEST_LABEL = 160;
const SMALL_DOT = 6;
/** Lines with more points are easier to read without dots. */
const MOST_DOTS = 24;
const BUBBLES = { least: 10, most: 48 };

export const toSymbol = (symbol: string) => ({
  symbol: SYMBOLS[symbol] ?? symbol,
  symbolRotate: symbol === 'triangle-down' ? 180 : 0,
});

/** Draws a series that stands between axes: lines, areas, columns, bars, dots or bubbles. */
export function drawPlotSeries(scene: Scene, series: SeriesModel) {
  const common = {
    id: String(series.index),
    name: String(series.index),
    ...toAxisPlaces(scene.model, series),
    color: series.color,
    data: series.points.map((point) => toPlace(scene.model, point)),
    ...drawLabels(scene, series),
    emphasis: { focus: 'none' as const },
  };
  if (isColumn(series)) return drawColumns(scene, series, common);
  if (isLine(series)) return drawLine(scene, series, common);
  return drawDots(scene, series, common);
}

type Common = Omit<BarSeriesOption & LineSeriesOption & ScatterSeriesOption, 'type'>;

const toAxisPlaces = ({ isLying }: ChartModel, { xAxis, yAxis }: SeriesModel) => {
  const [x, y] = [xAxis?.index ?? 0, yAxis?.index ?? 0];
  return isLying ? { xAxisIndex: y, yAxisIndex: x } : { xAxisIndex: x, yAxisIndex: y };
};

function toPlace({ options, isLying }: ChartModel, point: PointModel) {
  const isShare = getStacking(options, point.series) === 'percent';
  const y = (isShare && point.y !== null ? point.percentage : point.y) ?? '-';
  const value = isLying ? [y, point.x] : [point.x, y];
  if (isColumn(point.series) && (point.y ?? 0) < 0 && !isShare) {
    const position = isLying ? ('left' as const) : ('bottom' as const);
    return { value, itemStyle: { color: point.color }, label: { position } };
  }
  return point.color === point.series.color
    ? { value }
    : { value, itemStyle: { color: point.color } };
}

function drawColumns({ model, look }: Scene, series: SeriesModel, common: Common): BarSeriesOption {
  const stacking = getStacking(model.options, series);
  const border = readColor(series.options.borderColor);
  const columns = model.series.filter((one) => isColumn(one) && one.visible);
  return {
    ...common,
    type: 'bar',
    stack: stacking && getStackKey(series),
    barMaxWidth: model.isLying ? WIDEST_BAR : WIDEST_COLUMN,
    barCategoryGap: `${100 * (1 - COLUMN_SHARE)}%`,
    barGap: isAlone(columns, stacking) ? '-100%' : '8%',
    itemStyle: {
      borderColor: border ?? (stacking ? look.surface : undefined),
      borderWidth: readNumber(series.options.borderWidth) ?? (stacking ? 1 : 0),
      // Rounded corners can't be seen on thin columns, but they take long to draw.
      borderRadius: series.points.length > MANY_COLUMNS ? 0 : stacking ? 2 : 3,
    },
  };
}

/** Whether no two of several series have a column in the same category. Each then takes all the room. */
function isAlone(columns: SeriesModel[], stacking: unknown) {
  if (stacking || columns.length < 2) return false;
  const places = columns.flatMap(({ points }) =>
    points.flatMap(({ x, y }) => (y === null ? [] : x)),
  );
  return new Set(places).size === places.length;
}

function drawLine(scene: Scene, series: SeriesModel, common: Common): LineSeriesOption {
  const { points, options, type } = series;
  const { model } = scene;
  const stacking = getStacking(model.options, series);
  const hasDots = options.marker?.enabled ?? (type !== 'area' && points.length <= MOST_DOTS);
  const isAlone = ({ index }: PointModel) =>
    (points[index - 1]?.y ?? null) === null && (points[index + 1]?.y ?? null) === null;
  return {
    ...common,
    type: 'line',
    ...toSymbol(series.symbol),
    symbolSize: (_: unknown, { dataIndex }: { dataIndex: number }) => {
      const point = points[dataIndex];
      return hasDots || (point && isAlone(point)) ? SMALL_DOT : 0;
    },
    showAllSymbol: true,
    smooth: type === 'spline' ? 0.4 : false,
    smoothMonotone: 'x',
    stack: stacking && getStackKey(series),
    lineStyle: { width: 2, cap: 'round', join: 'round' },
    areaStyle: type === 'area' ? { opacity: stacking ? 0.5 : 0.16 } : undefined,
    emphasis: { focus: 'none', scale: 1.6, lineStyle: { width: 2 } },
  };
}

function drawDots({ model }: Scene, series: SeriesModel, common: Common): ScatterSeriesOption {
  const isBubble = series.type === 'bubble';
  const sizes = model.series
    .filter(({ type }) => type === 'bubble')
    .flatMap(({ points }) => points.map(({ z }) => Math.abs(z ?? 0)));
  const largest = sizes.reduce((most, size) => Math.max(most, size), 0) || 1;
  return {
    ...common,
    type: 'scatter',
    ...toSymbol(isBubble ? 'circle' : series.symbol),
    // Takes the root, so that a bubble's area, which the eye compares, is in proportion to its value.
    symbolSize: (_: unknown, { dataIndex }: { dataIndex: number }) => {
      const share = Math.sqrt(Math.abs(series.points[dataIndex]?.z ?? 0) / largest);
      return isBubble ? Math.max(BUBBLES.most * share, BUBBLES.least) : 9;
    },
    itemStyle: { opacity: isBubble ? 0.6 : 0.8 },
    emphasis: { scale: 1.15, itemStyle: { opacity: 1 } },
  };
}

function drawLabels(scene: Scene, series: SeriesModel) {
  const { chart, model, look } = scene;
  const labels = readLabels(model.options, series);
  if (labels.length === 0) return { label: { show: false } };
  const texts = new RichTexts(
    series.points.map((point) => writeLabel(chart, model, point, labels)),
  );
  const canOverlap = labels.some(({ allowOverlap }) => allowOverlap);
  const { plain } = texts;
  const list = texts.list();
  const { ownColor, ...style } = toLabelStyle(labels, look);
  const font = `${style.fontWeight} ${style.fontSize}px ${look.font}`;
  const isStacked = isColumn(series) && getStacking(model.options, series) !== undefined;
  const isInside = labels.some(({ inside }) => inside) || series.type === 'bubble' || isStacked;
  return {
    label: {
      show: true,
      ...style,
      // For a label on a column, the charting library itself picks a legible colour.
      color: readColor(ownColor) ?? (isInside && isColumn(series) ? undefined : look.ink),
      position: isInside ? ('inside' as const) : getOutside(model, series),
      formatter: ({ dataIndex }: { dataIndex: number }) => {
        const point = series.points[dataIndex];
        const lines = plain[dataIndex]?.split('\n') ?? [];
        const isShown = canOverlap || !isStacked || (point && hasRoom(scene, point, lines, font));
        if (!isShown) return '';
        if (texts.rich) return list[dataIndex] ?? '';
        return lines
          .map((line) => shorten(line, WIDEST_LABEL, (text) => measureText(text, font)))
          .join('\n');
      },
      rich: texts.rich,
      // In a narrow chart, labels reach over the columns beside theirs, so they have an outline.
      ...(!isInside && { textBorderColor: look.surface, textBorderWidth: 2 }),
    },
    // Keeps the last labels from being cut off at the chart's edge, and from covering an axis's numbers.
    labelLayout: ({ labelRect: { x, width } }: LabelLayoutOptionCallbackParams) => ({
      hideOverlap: !canOverlap,
      dx: Math.min(getLabelEnd(scene) - x - width, 0),
    }),
  };
}

const getLabelEnd = ({ model: { isLying, yAxis }, layout: { plot, width } }: Scene) =>
  !isLying && yAxis.some(({ options }) => options.opposite) ? plot.left + plot.width : width;

/** Whether a part of a stack is large enough for its label. */
function hasRoom(
  { model, layout: { plot } }: Scene,
  { series, y, percentage = 0 }: PointModel,
  lines: string[],
  font: string,
) {
  const { min = 0, max = 1 } = series.yAxis ?? {};
  const amount = getStacking(model.options, series) === 'percent' ? percentage : (y ?? 0);
  const share = Math.abs(amount) / (max - min);
  const count = (series.xAxis?.ticks.length ?? 1) / COLUMN_SHARE;
  const [width, height] = model.isLying
    ? [share * plot.width, Math.min(plot.height / count, WIDEST_COLUMN)]
    : [Math.min(plot.width / count, WIDEST_COLUMN), share * plot.height];
  return (
    height >= lines.length * LEAST_PART && lines.every((line) => measureText(line, font) <= width)
  );
}

const getOutside = ({ isLying }: ChartModel, series: SeriesModel) =>
  isLying && isColumn(series) ? ('right' as const) : ('top' as const);
