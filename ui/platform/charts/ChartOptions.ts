import type {
  AxisLabelContext,
  Chart,
  ChartContext,
  PointContext,
  StackContext,
  TipContext,
  TipPlaceContext,
} from './Chart';

/**
 * A chart as plain data. The service sends such trees, and our builders make them. Keys that aren't
 * named here do nothing, but stay on the options of chart, axis, series and point.
 */
export interface ChartOptions extends Others {
  chart?: FrameOptions;
  title?: CaptionOptions;
  caption?: CaptionOptions;
  xAxis?: AxisOptions | AxisOptions[];
  yAxis?: AxisOptions | AxisOptions[];
  series?: SeriesOptions[];
  plotOptions?: Partial<Record<ChartKind | 'series', KindOptions>>;
  tooltip?: TooltipOptions;
  legend?: LegendOptions;
  /** Colours cells and tiles by their value; drawn as the legend if that is on. */
  colorAxis?: ColorAxisOptions;
  /** Of the series, or of a pie's slices, in turn. */
  colors?: string[];
  lang?: { thousandsSep?: string; decimalPoint?: string };
  drilldown?: DrilldownOptions;
}

interface Others {
  [other: string]: unknown;
}

/** "bar" lies; in its chart, the axes change places. */
export type ChartKind =
  | 'line'
  | 'spline'
  | 'area'
  | 'column'
  | 'bar'
  | 'pie'
  | 'scatter'
  | 'bubble'
  | 'heatmap'
  | 'treemap'
  | 'wordcloud';

/**
 * Only our own builders have functions. What they return may be markup: tips show its harmless part,
 * labels its line breaks, bold and coloured words.
 */
export type Formatter<Context> = (context: Context) => string | number | null | undefined | false;

interface FrameOptions extends Others {
  type?: ChartKind;
  /** Taken where the element has no height of its own. */
  height?: number | null;
  marginTop?: number;
  marginBottom?: number;
  /** Top, right, bottom, left. */
  spacing?: number[];
  plotBorderWidth?: number | null;
  zoomType?: 'x' | 'y' | 'xy' | null;
  /** Whether a zoomed chart can be dragged while `panKey` is held. */
  panning?: boolean | { enabled?: boolean };
  panKey?: 'ctrl' | 'alt' | 'shift' | 'meta';
  animation?: boolean;
  style?: TextStyle;
  events?: {
    /** Once, after the first drawing. */
    load?: (chart: Chart) => void;
    /** After each drawing. */
    render?: (chart: Chart) => void;
    /** Once the deeper level is drawn. */
    drilldown?: (chart: Chart) => void;
  };
}

export interface TextStyle extends Others {
  color?: string;
  fontFamily?: string;
  fontSize?: number | string;
  fontWeight?: number | string;
  opacity?: number;
}

/** Names the table for screen readers, also when it is transparent. */
export interface CaptionOptions extends Others {
  enabled?: boolean;
  text?: string | null;
  /** Takes no room of the plot. */
  floating?: boolean;
  style?: TextStyle;
}

export interface AxisOptions extends Others {
  categories?: string[];
  type?: 'linear' | 'datetime' | 'category';
  title?: { text?: string | null; enabled?: boolean } | null;
  labels?: {
    enabled?: boolean;
    format?: string;
    formatter?: Formatter<AxisLabelContext>;
  } & Others;
  opposite?: boolean;
  min?: number | null;
  max?: number | null;
  tickInterval?: number | null;
  plotLines?: PlotLineOptions[];
  plotBands?: { from?: number; to?: number; color?: string; label?: { text?: string } }[];
  /** The total above each stack. */
  stackLabels?: { enabled?: boolean; format?: string; formatter?: Formatter<StackContext> };
}

export interface PlotLineOptions {
  id?: string;
  value?: number;
  color?: string;
  width?: number;
  dashStyle?: string;
  /** An element with buttons, or a text; moved by `x` and `y`. */
  label?: { element?: HTMLElement; text?: string; x?: number; y?: number };
}

export interface KindOptions extends Others {
  stacking?: 'normal' | 'percent' | null;
  /** Of several that are on, each adds a line. */
  dataLabels?: DataLabelOptions | DataLabelOptions[];
  point?: { events?: { click?: ((context: PointContext) => void) | null } };
  /** A pressed slice moves out. */
  allowPointSelect?: boolean;
  /** The least diameter of a pie. */
  minSize?: number;
  /** A plain text is its builder's own. */
  tooltip?: string | PointTipOptions;
}

export interface SeriesOptions extends KindOptions {
  type?: ChartKind;
  id?: string;
  name?: string;
  color?: string;
  /** Series of the same stack stand on one another. */
  stack?: string | number;
  /** The position of its value axis. */
  yAxis?: number;
  visible?: boolean;
  showInLegend?: boolean;
  marker?: { symbol?: string; enabled?: boolean };
  borderColor?: string;
  borderWidth?: number;
  data?: PointData[];
}

/** A number, a gap, [x, y], [name, y], [column, row, value] or a record. */
export type PointData = number | null | (number | string | null)[] | PointOptions;

export interface PointOptions extends Others {
  name?: string;
  x?: number;
  y?: number | null;
  /** The size of a bubble. */
  z?: number | null;
  /** Of a cell or tile. */
  value?: number | null;
  /** Of a word. */
  weight?: number;
  color?: string;
  colorValue?: number | null;
  /** The id of the series behind it. */
  drilldown?: string;
}

export interface DataLabelOptions extends Others {
  enabled?: boolean;
  format?: string | null;
  formatter?: Formatter<PointContext>;
  /** From a slice; below 0 it stands on the slice. */
  distance?: number;
  inside?: boolean;
  allowOverlap?: boolean;
  style?: TextStyle;
}

/** How one point is told in a tip. */
interface PointTipOptions extends Others {
  headerFormat?: string;
  pointFormat?: string;
  pointFormatter?: Formatter<PointContext>;
  valuePrefix?: string | null;
  valueSuffix?: string | null;
  valueDecimals?: number;
  /** In place of the three above. Screen readers hear it, too. */
  valueFormatter?: (value: number) => string;
  /** Names and values, where one value doesn't tell all. Screen readers get a column for each. */
  listParts?: (context: PointContext) => [name: string, value: string][];
  /** What the points are, above their names in the table for screen readers. */
  pointsName?: string;
}

export interface TooltipOptions extends PointTipOptions {
  enabled?: boolean;
  /** One tip for all points of a category. */
  shared?: boolean;
  formatter?: Formatter<TipContext>;
  positioner?: (context: TipPlaceContext) => { x: number; y: number };
  borderRadius?: number;
}

interface LegendOptions extends Others {
  enabled?: boolean;
  labelFormatter?: Formatter<ChartContext & Partial<PointContext>>;
}

export interface ColorAxisOptions extends Others {
  min?: number;
  max?: number;
  minColor?: string;
  maxColor?: string;
  labels?: { format?: string; formatter?: Formatter<AxisLabelContext> };
}

interface DrilldownOptions extends Others {
  series?: (SeriesOptions & { axisTitle?: string })[];
  /** Where the way back stands, and how it looks. */
  drillUpButton?: { position?: { x?: number; y?: number }; style?: TextStyle };
}
