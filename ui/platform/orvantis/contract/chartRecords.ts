import type { CardSizeOptions } from '../../charts/cards/createCardLayout';
import type { MetricFormat, PivotSlice, PivotSliceMeasure } from './tableRecords';

/** In the order of the menus. The ids are stored. */
export const PIVOT_CHART_TYPES = {
  BAR: 'bar',
  COLUMN: 'column',
  HORIZONTAL_DRILLABLE_BAR: 'horizontal_drillable_bar',
  VERTICAL_DRILLABLE_BAR: 'vertical_drillable_bar',
  LINE: 'line',
  PIE: 'pie',
  SCATTER: 'scatter',
  BUBBLE: 'bubble',
  TREEMAP: 'treemap',
  KPI: 'kpi',
} as const;

export type PivotChartType = (typeof PIVOT_CHART_TYPES)[keyof typeof PIVOT_CHART_TYPES];

/** What of a chart can be shown or hidden. */
export const DISPLAY_VISIBILITY_KEYS = {
  DIMENSIONS_TITLE: 'dimensionsTitle',
  METRICS_LABEL: 'metricsLabel',
  METRICS_TITLE: 'metricsTitle',
  DIMENSIONS_LABEL: 'dimensionsLabel',
  LEGEND: 'legend',
} as const;

export type VisibilityKey = (typeof DISPLAY_VISIBILITY_KEYS)[keyof typeof DISPLAY_VISIBILITY_KEYS];

export interface ChartDisplaySettings {
  visibility?: Partial<Record<VisibilityKey, boolean>>;
  /** The lowest value has the strongest colour. */
  reversedColoring?: boolean;
  isStacked?: boolean;
  isOneAxis?: boolean;
}

export type ThresholdType = 'REFERENCE_LINE' | 'KPI';
export type ThresholdOperator = '>' | '<' | '=' | '>=' | '<=';

export interface ThresholdValueCondition {
  condition: ThresholdOperator;
  value?: number | null;
  color?: string;
}

/** A line at a value or, on cards, colours by value. Without any key in `condition` there is none. */
export interface ThresholdSettings {
  type?: ThresholdType;
  /** The unique name of its metric. */
  metric?: string;
  aggregation?: string;
  condition?: { type?: 'CONSTANT_VALUE'; value?: number | null; color?: string };
  displaySettings?: {
    showTitle?: boolean;
    showMetricLabel?: boolean;
    showValue?: boolean;
    title?: string;
  };
  /** Of several that a value meets, the last counts. */
  valueSettings?: { conditions?: ThresholdValueCondition[] };
}

/** A chart as it is stored with its view. */
export interface PivotChartRecord {
  /** The service gives it. */
  id?: number;
  name: string;
  description?: string;
  /** In what its card opens. */
  viewType?: 'chart' | 'grid';
  orderIndex?: number;
  visible?: boolean;
  chart: { type: PivotChartType };
  slice: PivotSlice;
  /** In columns of the page. */
  contentWidth?: number;
  /** In steps, not in pixels. */
  contentHeight?: number;
  displaySettings?: ChartDisplaySettings;
  thresholdSettings?: ThresholdSettings;
  /** Metrics that only tips show. */
  tooltipSettings?: { measures?: PivotSliceMeasure[] };
  /** Worked out anew whenever charts are laid out, whatever is stored. */
  sizeOptions?: CardSizeOptions;
}

/** One that the service knows. */
export type StoredChart = PivotChartRecord & { id: number };

/** Only what is another now: the rest of a chart may have changed elsewhere. */
export type ChartChange = Partial<PivotChartRecord> & { id: number };

/** Shows the changes at once; rejects with the reason, after taking back what was refused. */
export type UpdateCharts = (changes: readonly ChartChange[], isReloaded?: boolean) => Promise<void>;

/** With its format, as charts and cards write its values. */
export interface FormattedMetric extends PivotSliceMeasure {
  metricFormat: MetricFormat;
}
