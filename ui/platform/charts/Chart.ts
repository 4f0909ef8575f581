import type {
  AxisOptions,
  ChartOptions,
  PlotLineOptions,
  PointOptions,
  SeriesOptions,
} from './ChartOptions';

export interface Chart {
  /** The chart's index, also in the attribute "data-chart-index" of its element. */
  readonly index: number;
  readonly container: HTMLElement;
  readonly options: ChartOptions;
  /** The types of the chart's series, each once. */
  readonly types: string[];
  readonly series: ChartSeries[];
  readonly xAxis: ChartAxis[];
  readonly yAxis: ChartAxis[];
  /** The plot's position within the chart's element, in px. */
  readonly plotLeft: number;
  readonly plotTop: number;
  readonly plotWidth: number;
  readonly plotHeight: number;
  readonly chartWidth: number;
  readonly chartHeight: number;
  /** Merges `options` into the chart's options and draws the chart again. */
  update(options: ChartOptions): void;
  /** Keeps the chart at this size until `refit` is called. */
  setSize(width: number, height: number): void;
  /** Fits the chart to the size of its element again. */
  refit(): void;
  /** Sets the chart's caption without a `render` event, so that handlers of this event can call it. */
  setCaption(text: string | null): void;
  destroy(): void;
  /** The chart in its current state as a standalone SVG document. */
  toSvg(options?: ExportOptions): Promise<string>;
  toPng(options?: ExportOptions): Promise<Blob>;
}

export interface ExportOptions {
  width?: number;
  height?: number;
  /** A title above the exported chart. */
  title?: string;
}

export interface ChartSeries {
  readonly index: number;
  readonly name: string;
  readonly type: string;
  readonly color: string;
  /** The symbol of the series' points: "circle", "diamond", "square", "triangle" or "triangle-down". */
  readonly symbol: string;
  readonly visible: boolean;
  readonly points: ChartPoint[];
  readonly xAxis?: ChartAxis;
  readonly yAxis?: ChartAxis;
  readonly options: SeriesOptions;
}

export interface ChartPoint {
  readonly index: number;
  readonly series: ChartSeries;
  /** The point's options as an object, even if the data had a bare number. */
  readonly options: PointOptions;
  readonly name?: string;
  /** The index on a category axis, otherwise the number or time. */
  readonly x: number;
  readonly y: number | null;
  readonly z?: number | null;
  readonly value?: number | null;
  readonly colorValue?: number | null;
  readonly category?: string;
  /** The point's name, or else its category, or else its `x`. */
  readonly key: string;
  /** The point's share of its pie or stack, in percent. */
  readonly percentage?: number;
  /** The total of the pie or stack that the point belongs to. */
  readonly total?: number;
  readonly color: string;
}

export interface ChartAxis {
  readonly index: number;
  readonly isX: boolean;
  readonly options: AxisOptions;
  readonly categories?: string[];
  /** The visible range of the axis. On a category axis, the indexes of the first and last category. */
  readonly min: number;
  readonly max: number;
  readonly tickInterval: number;
  /** Sets the range that the axis shows without a zoom. Without values, the range follows the data. */
  setExtremes(min?: number | null, max?: number | null): void;
  /** Marks a value with a line in front of the series. Replaces an added line with the same `id`. */
  addPlotLine(line: PlotLineOptions): void;
}

export interface ChartContext {
  chart: Chart;
  axis?: ChartAxis;
  series?: ChartSeries;
  point?: ChartPoint;
}

export interface AxisLabelContext extends ChartContext {
  axis: ChartAxis;
  /** The value of the axis's tick: a number, or the category. */
  value: number | string;
  /** The text that the axis label has without a formatter. */
  text: string;
}

export interface PointContext extends ChartContext {
  series: ChartSeries;
  point: ChartPoint;
}

export interface StackContext extends ChartContext {
  axis: ChartAxis;
  total: number;
}

export interface TipContext extends PointContext {
  /** All points that the tooltip describes. */
  points: ChartPoint[];
}

export interface TipPlaceContext extends PointContext {
  /** The tooltip's size, in px. */
  width: number;
  height: number;
  /** The point's position within the plot, in px. */
  plotX: number;
  plotY: number;
}
