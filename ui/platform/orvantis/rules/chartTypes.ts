import { localize } from '@tovu/i18n';
import type { ChartKind, ChartOptions } from '../../charts/ChartOptions';
import type { ChartDataRequest, PrepareChartData } from '../contract/chartData';
import type { PivotChartType, ThresholdType, VisibilityKey } from '../contract/chartRecords';
import { buildTreemapChartOptions, TREEMAP_COLORS } from './treemapChart';
import './texts';

interface ThresholdConfig {
  /** The ways to mark a value in a chart, such as with a line. New thresholds get the first type. */
  thresholdTypes: readonly ThresholdType[];
  conditions: readonly 'CONSTANT_VALUE'[];
  /** Whether a threshold is a line at a value. On KPI cards, it sets colours for high or low values. */
  hasValue: boolean;
  /** Whether a threshold sets colours for high or low values, as on KPI cards, and isn't a line. */
  hasValueSettings: boolean;
  /** Whether the threshold's line has a label. */
  thresholdDisplay: boolean;
}

export interface PivotChartTypeConfig {
  readonly displayName: string;
  readonly icon: string;
  readonly minMetrics: number;
  readonly maxMetrics: number;
  readonly minDimensions: number;
  readonly maxDimensions: number;
  /** Whether the chart library draws charts of this type. `false` for KPI cards. */
  readonly isLibraryChart: boolean;
  /** The type of the chart's series. */
  readonly type: ChartKind | 'kpi';
  readonly prepareChart?: (isColoringReversed?: boolean) => PrepareChartData;
  readonly adjustGetDataOptions?: (request: ChartDataRequest) => ChartDataRequest | undefined;
  readonly canStack?: (dimensionsCount: number, metricsCount: number) => boolean;
  readonly canOneAxis?: (metricsCount: number, isStacked?: boolean) => boolean;
  readonly getVisibilitySettings: (chart: {
    dimensionsCount: number;
    isStacked?: boolean;
  }) => VisibilityKey[];
  readonly getPivotChartDefaultVisibility: (
    dimensionsCount: number,
    metricsCount?: number,
  ) => Record<VisibilityKey, boolean>;
  readonly thresholdConfig?: ThresholdConfig;
  readonly thresholdAxisArray?: readonly ('xAxis' | 'yAxis')[];
  readonly tooltipSettings?: { mitTooltipMetrics: number; maxTooltipMetrics: number };
  /** The metrics that a threshold can refer to, if not all. */
  readonly normalizeThresholdMetrics?: <Metric>(metrics: readonly Metric[]) => Metric[];
  readonly chartNameForPrint: string;
  /** Returns the CSS selector of the exported element. By default, the chart's own element is exported. */
  readonly getSelector?: (chartId: number | string) => string;
  readonly notEnoughMeasuresWarningTemplate?: string;
}

/** `chartNameForPrint` of all charts that are drawn, as opposed to KPI cards. */
export const CHART_PRINT_KIND = 'chart';

type Entry = Partial<PivotChartTypeConfig> &
  Pick<PivotChartTypeConfig, 'icon' | 'type'> & {
    /** The minimum and maximum number of metrics in charts of this type. */
    metrics: [number, number];
    dimensions: [number, number];
    visibility: VisibilityKey[];
    /** What the chart shows by default. If its series have different colours, this includes the legend. */
    shown?: VisibilityKey[];
  };

const TITLES: VisibilityKey[] = ['dimensionsTitle', 'metricsTitle'];
const LABELS: VisibilityKey[] = ['dimensionsLabel', 'metricsLabel'];

const LINE_THRESHOLD = {
  thresholdConfig: {
    thresholdTypes: ['REFERENCE_LINE'],
    conditions: ['CONSTANT_VALUE'],
    hasValue: true,
    hasValueSettings: false,
    thresholdDisplay: true,
  },
  thresholdAxisArray: ['yAxis'],
} as const satisfies Partial<Entry>;

const AXIS_CHART = {
  ...LINE_THRESHOLD,
  metrics: [1, 4],
  dimensions: [1, 2],
  visibility: [...TITLES, ...LABELS, 'legend'],
  canOneAxis: (metricsCount: number, isStacked?: boolean) => metricsCount > 1 && !isStacked,
} satisfies Partial<Entry>;

const canStack = (dimensionsCount: number, metricsCount: number) =>
  dimensionsCount > 1 || metricsCount > 1;

/** The user can't show or hide the legend of these charts, which names the bars. */
const DRILLABLE_BAR = {
  ...LINE_THRESHOLD,
  metrics: [1, 1],
  dimensions: [1, 2],
  visibility: [...TITLES, ...LABELS],
  adjustGetDataOptions: (request: ChartDataRequest) => ({ ...request, isDrillable: true }),
} satisfies Partial<Entry>;

/** Both axes of these charts show metrics. */
const POINT_CHART = {
  ...LINE_THRESHOLD,
  thresholdAxisArray: ['xAxis', 'yAxis'],
  dimensions: [1, 2],
} satisfies Partial<Entry>;

const ENTRIES: Record<PivotChartType, Entry> = {
  bar: { ...AXIS_CHART, icon: 'icon-horizontal-bar-chart', type: 'bar', canStack },
  column: { ...AXIS_CHART, icon: 'icon-vertical-bar-chart', type: 'column', canStack },
  horizontal_drillable_bar: {
    ...DRILLABLE_BAR,
    icon: 'icon-horizontal-drillable-bar-chart',
    type: 'bar',
  },
  vertical_drillable_bar: {
    ...DRILLABLE_BAR,
    icon: 'icon-vertical-drillable-bar-chart',
    type: 'column',
  },
  line: { ...AXIS_CHART, icon: 'icon-line-chart', type: 'line' },
  pie: {
    icon: 'icon-pie-chart',
    type: 'pie',
    metrics: [1, 1],
    dimensions: [1, 1],
    visibility: [...TITLES, ...LABELS, 'legend'],
    shown: [...TITLES, 'dimensionsLabel'],
  },
  scatter: {
    ...POINT_CHART,
    icon: 'icon-scatter-chart',
    type: 'scatter',
    metrics: [2, 2],
    visibility: ['metricsTitle', 'legend'],
  },
  bubble: {
    ...POINT_CHART,
    icon: 'icon-bubble-chart',
    type: 'bubble',
    metrics: [3, 3],
    visibility: ['metricsTitle', ...LABELS, 'legend'],
    // Offers no threshold for the third metric, which sets the size of the bubbles and has no axis.
    normalizeThresholdMetrics: (metrics) => metrics.slice(0, 2),
  },
  treemap: {
    icon: 'icon-treemap-chart',
    type: 'treemap',
    metrics: [1, 2],
    dimensions: [1, 1],
    visibility: ['metricsTitle', ...LABELS, 'legend'],
    shown: ['metricsTitle', 'dimensionsLabel', 'legend'],
    prepareChart: buildTreemapChartOptions,
  },
  kpi: {
    icon: 'icon-kpi-cards',
    type: 'kpi',
    metrics: [1, 1],
    dimensions: [0, 1],
    visibility: ['metricsTitle'],
    isLibraryChart: false,
    thresholdConfig: {
      thresholdTypes: ['KPI'],
      conditions: ['CONSTANT_VALUE'],
      hasValue: false,
      hasValueSettings: true,
      thresholdDisplay: false,
    },
    tooltipSettings: { mitTooltipMetrics: 0, maxTooltipMetrics: 5 },
    chartNameForPrint: 'kpi',
    getSelector: (chartId) => `#explore-kpi-chart-${chartId}`,
    notEnoughMeasuresWarningTemplate: 'charts.kpiWarningMessage',
  },
};

export const PIVOT_CHART_TYPE_CONFIG = Object.fromEntries(
  Object.entries(ENTRIES).map(([id, entry]) => [id, toConfig(id, entry)]),
) as Readonly<Record<PivotChartType, PivotChartTypeConfig>>;

function toConfig(id: string, entry: Entry): PivotChartTypeConfig {
  const { metrics, dimensions, visibility, shown = TITLES, ...facts } = entry;
  const [minMetrics, maxMetrics] = metrics;
  const [minDimensions, maxDimensions] = dimensions;
  return {
    isLibraryChart: true,
    chartNameForPrint: CHART_PRINT_KIND,
    ...facts,
    minMetrics,
    maxMetrics,
    minDimensions,
    maxDimensions,
    getVisibilitySettings: () => visibility,
    getPivotChartDefaultVisibility: (dimensionsCount, metricsCount = 1) => ({
      dimensionsTitle: shown.includes('dimensionsTitle'),
      dimensionsLabel: shown.includes('dimensionsLabel'),
      metricsTitle: shown.includes('metricsTitle'),
      metricsLabel: shown.includes('metricsLabel'),
      legend:
        shown.includes('legend') ||
        dimensionsCount > 1 ||
        // Only chart types with `canOneAxis` have a colour for each metric.
        Boolean(facts.canOneAxis?.(metricsCount)),
    }),
    get displayName() {
      return localize(`charts.chart_type_${id}`);
    },
  };
}

/** The colours of the lowest and of the highest value, where a chart has such a range. */
export const COLOR_RANGE_PRESETS: Readonly<
  Partial<Record<PivotChartType, { minColor: string; maxColor: string }>>
> = { treemap: TREEMAP_COLORS };

/** Keys of the texts that tell how many metrics and dimensions a chart type takes. */
export const CHART_LIMIT_MESSAGES: Readonly<Record<PivotChartType, string>> = {
  bar: 'insights_explorer.chartLimits.bar',
  column: 'insights_explorer.chartLimits.bar',
  horizontal_drillable_bar: 'insights_explorer.chartLimits.drillableBar',
  vertical_drillable_bar: 'insights_explorer.chartLimits.drillableBar',
  line: 'insights_explorer.chartLimits.bar',
  pie: 'insights_explorer.chartLimits.pie',
  scatter: 'insights_explorer.chartLimits.bubble',
  bubble: 'insights_explorer.chartLimits.bubble',
  treemap: 'insights_explorer.chartLimits.treemap',
  kpi: 'insights_explorer.chartLimits.kpi',
};

/** The default options of all drawn charts. A chart's own options override them. */
export const EXPLORE_DEFAULT_CHART_OPTIONS: ChartOptions = {
  chart: { zoomType: 'xy', panning: true, panKey: 'shift' },
  title: { text: null },
};
