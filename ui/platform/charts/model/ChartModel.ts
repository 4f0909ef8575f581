import type { ChartAxis, ChartPoint, ChartSeries } from '../Chart';
import type { ChartKind, ChartOptions } from '../ChartOptions';

type Draft<Record> = { -readonly [Key in keyof Record]: Record[Key] };

export interface PointModel extends Draft<Omit<ChartPoint, 'series'>> {
  series: SeriesModel;
  /** Whether the user has hidden this slice of a pie by a click in the legend. */
  isHidden?: boolean;
}

export interface SeriesModel extends Draft<Omit<ChartSeries, 'points' | 'xAxis' | 'yAxis'>> {
  points: PointModel[];
  xAxis?: AxisModel;
  yAxis?: AxisModel;
}

export interface AxisModel extends Draft<ChartAxis> {
  type: 'category' | 'value' | 'time';
  ticks: number[];
  /** The unit of the labels on a time axis. */
  timeUnit?: 'minute' | 'day' | 'month' | 'year';
  hasSeries: boolean;
}

export interface ChartModel {
  options: ChartOptions;
  series: SeriesModel[];
  xAxis: AxisModel[];
  yAxis: AxisModel[];
  /** Whether the chart has horizontal bars, with its categories on the vertical axis. */
  isLying: boolean;
}

export interface Extremes {
  min?: number | null;
  max?: number | null;
}

/** What the user and callers have changed since the chart was created. */
export interface ChartState {
  /** Whether a series or slice is visible, which the legend toggles, by its id in the drawing. */
  shown: Map<string, boolean>;
  /** Ranges of axes that callers have set, by `getAxisKey`. The ranges in `zoom` override them. */
  extremes: Map<string, Extremes>;
  zoom: Map<string, Extremes>;
}

export const getAxisKey = ({ isX, index }: { isX: boolean; index: number }) =>
  `${isX ? 'x' : 'y'}${index}`;

const KINDS: Record<ChartKind, 'plot' | 'cells' | 'pie' | 'tiles' | 'words'> = {
  line: 'plot',
  spline: 'plot',
  area: 'plot',
  column: 'plot',
  bar: 'plot',
  scatter: 'plot',
  bubble: 'plot',
  heatmap: 'cells',
  pie: 'pie',
  treemap: 'tiles',
  wordcloud: 'words',
};

export const isKnownKind = (type: string): type is ChartKind => Object.hasOwn(KINDS, type);

const getFamily = (type: string) => (isKnownKind(type) ? KINDS[type] : undefined);

/** Whether the series stands between axes. */
export const hasAxes = ({ type }: { type: string }) =>
  ['plot', 'cells'].includes(getFamily(type) ?? '');

/** Whether series of this type have a colour for each point, as pies do. */
export const isByPoint = ({ type }: { type: string }) =>
  ['pie', 'words'].includes(getFamily(type) ?? '');

export const isColumn = ({ type }: { type: string }) => type === 'column' || type === 'bar';

export const isLine = ({ type }: { type: string }) => ['line', 'spline', 'area'].includes(type);

export const hasPoints = ({ series }: ChartModel) =>
  series.some(({ points }) => points.some((point) => getAmount(point) !== null));

/** The point's main value, which heat maps, treemaps and word clouds have in `value`. */
export function getAmount({ y, value, series }: PointModel) {
  return ['heatmap', 'treemap', 'wordcloud'].includes(series.type) ? (value ?? null) : y;
}
