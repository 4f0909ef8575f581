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
 * A chart as plain data, which the service sends or the client builds. Keys that aren't named here have no
 * effect, but stay on the options of the chart, axis, series and point.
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
  /** The scale that colours cells and tiles by their value. An enabled legend shows the scale. */
  colorAxis?: ColorAxisOptions;
  /** The colours of the series, or of a pie's slices, in turn. */
  colors?: string[];
  lang?: { thousandsSep?: string; decimalPoint?: string };
  drilldown?: DrilldownOptions;
}

interface Others {
  [other: string]: unknown;
}

/** "bar" has horizontal bars, and its axes swap places. */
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
 * Formatters come from the client, never from the service. The returned text may be markup: tooltips show its
 * harmless part, labels show line breaks, bold and coloured text.
 */
export type Formatter<Context> = (context: Context) => string | number | null | undefined | false;

interface FrameOptions extends Others {
  type?: ChartKind;
  /** In px. Applies if the chart's element has no height of its own. */
  height?: number | null;
  marginTop?: number;
  marginBottom?: number;
  /** The space around the chart's content, in px: top, right, bottom, left. */
  spacing?: number[];
  plotBorderWidth?: number | null;
  zoomType?: 'x' | 'y' | 'xy' | null;
  /** Whether a zoomed chart can be dragged while `panKey` is held. */
  panning?: boolean | { enabled?: boolean };
  panKey?: 'ctrl' | 'alt' | 'shift' | 'meta';
  animation?: boolean;
  style?: TextStyle;
  events?: {
    /** Called once, after the chart has been drawn for the first time. */
    load?: (chart: Chart) => void;
    /** Called each time the chart has been drawn. */
    render?: (chart: Chart) => void;
    /** Called after a click on a point has opened a deeper level. */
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

/** A title or caption. Screen readers use it as the chart's name, even if it is transparent. */
export interface CaptionOptions extends Others {
  enabled?: boolean;
  text?: string | null;
  /** Whether the text lies over the plot, and takes no room from it. */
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
  /** Shows the total above each stack of columns. */
  stackLabels?: { enabled?: boolean; format?: string; formatter?: Formatter<StackContext> };
}

export interface PlotLineOptions {
  id?: string;
  value?: number;
  color?: string;
  width?: number;
  dashStyle?: string;
  /** The line's label: an `element`, such as one with buttons, or a `text`. `x` and `y` shift it, in px. */
  label?: { element?: HTMLElement; text?: string; x?: number; y?: number };
}

export interface KindOptions extends Others {
  stacking?: 'normal' | 'percent' | null;
  /** The labels of the series' points. If several labels are enabled, each adds a line. */
  dataLabels?: DataLabelOptions | DataLabelOptions[];
  point?: { events?: { click?: ((context: PointContext) => void) | null } };
  /** Whether a clicked slice moves out of its pie. */
  allowPointSelect?: boolean;
  /** The smallest diameter of a pie, in px. */
  minSize?: number;
  /** A string has no effect by itself, but the `formatter` of the chart's tooltips can read it. */
  tooltip?: string | PointTipOptions;
}

export interface SeriesOptions extends KindOptions {
  type?: ChartKind;
  id?: string;
  name?: string;
  color?: string;
  /** Series of the same stack stand on one another. */
  stack?: string | number;
  /** The index of the series' value axis. */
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
  /** The value of a heat map's cell or a treemap's tile. */
  value?: number | null;
  /** The weight of a word in a word cloud. */
  weight?: number;
  color?: string;
  colorValue?: number | null;
  /** The id of the series that a click on the point opens. */
  drilldown?: string;
}

export interface DataLabelOptions extends Others {
  enabled?: boolean;
  format?: string | null;
  formatter?: Formatter<PointContext>;
  /** The label's distance from its slice of a pie, in px. Below 0, the label stands on the slice. */
  distance?: number;
  inside?: boolean;
  allowOverlap?: boolean;
  style?: TextStyle;
}

/** How a tooltip describes a point. */
interface PointTipOptions extends Others {
  headerFormat?: string;
  pointFormat?: string;
  pointFormatter?: Formatter<PointContext>;
  valuePrefix?: string | null;
  valueSuffix?: string | null;
  valueDecimals?: number;
  /** Used instead of `valuePrefix`, `valueSuffix` and `valueDecimals`, also for screen readers. */
  valueFormatter?: (value: number) => string;
  /** Names and values of a point that has several values. Screen readers get a column for each. */
  listParts?: (context: PointContext) => [name: string, value: string][];
  /** The header above the points' names in the table for screen readers. */
  pointsName?: string;
}

export interface TooltipOptions extends PointTipOptions {
  enabled?: boolean;
  /** Whether all points of a category share one tooltip. */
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
  /** The position and look of the button that leads back from a deeper level of the chart. */
  drillUpButton?: { position?: { x?: number; y?: number }; style?: TextStyle };
}
