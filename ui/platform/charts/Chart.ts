import type {
  AxisOptions,
  ChartOptions,
  PlotLineOptions,
  PointOptions,
  SeriesOptions,
} from './ChartOptions';

/** A drawn chart. */
export interface Chart {
  /** Also in the attribute "data-chart-index" of its element. */
  readonly index: number;
  readonly container: HTMLElement;
  readonly options: ChartOptions;
  /** The kinds in use. */
  readonly types: string[];
  readonly series: ChartSeries[];
  readonly xAxis: ChartAxis[];
  readonly yAxis: ChartAxis[];
  /** Where the plot stands in the element, in pixels. */
  readonly plotLeft: number;
  readonly plotTop: number;
  readonly plotWidth: number;
  readonly plotHeight: number;
  readonly chartWidth: number;
  readonly chartHeight: number;
  /** Lays a partial tree over the options and draws. */
  update(options: ChartOptions): void;
  /** Keeps this size until `refit`. */
  setSize(width: number, height: number): void;
  /** Takes the size of its element again. */
  refit(): void;
  /** Raises no "render", so that its handlers can call it. */
  setCaption(text: string | null): void;
  destroy(): void;
  /** The chart as it is now, as a drawing of its own. */
  toSvg(options?: ExportOptions): Promise<string>;
  toPng(options?: ExportOptions): Promise<Blob>;
}

export interface ExportOptions {
  width?: number;
  height?: number;
  /** Written above the chart. */
  title?: string;
}

export interface ChartSeries {
  readonly index: number;
  readonly name: string;
  readonly type: string;
  readonly color: string;
  /** Of its points: "circle", "diamond", "square", "triangle" or "triangle-down". */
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
  /** As it was given, also when that was a bare number. */
  readonly options: PointOptions;
  readonly name?: string;
  /** Its place on the category axis, its number or its time. */
  readonly x: number;
  readonly y: number | null;
  readonly z?: number | null;
  readonly value?: number | null;
  readonly colorValue?: number | null;
  readonly category?: string;
  /** What the point is called: its name, its category or its place. */
  readonly key: string;
  /** Of its pie or stack. */
  readonly percentage?: number;
  /** Of its pie or stack. */
  readonly total?: number;
  readonly color: string;
}

export interface ChartAxis {
  readonly index: number;
  readonly isX: boolean;
  readonly options: AxisOptions;
  readonly categories?: string[];
  /** Of a category axis, the positions of the first and last one shown. */
  readonly min: number;
  readonly max: number;
  readonly tickInterval: number;
  /** Without values, the axis finds its own again. Resetting a zoom leads back here. */
  setExtremes(min?: number | null, max?: number | null): void;
  /** Lies above the series. */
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
  /** Of the tick: a number, or the category. */
  value: number | string;
  /** What would be written without the function. */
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
  /** All that the tip tells of. */
  points: ChartPoint[];
}

export interface TipPlaceContext extends PointContext {
  /** Of the tip. */
  width: number;
  height: number;
  /** Of the point, in the plot. */
  plotX: number;
  plotY: number;
}
