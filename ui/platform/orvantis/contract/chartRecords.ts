import type { CardSizeOptions } from '../../charts/cards/createCardLayout';
import type { MetricFormat, PivotSlice, PivotSliceMeasure } from './tableRecords';

/** The chart types in the order of the menus. The ids are stored. */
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

/** The parts of a chart that the user can show or hide. */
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
  /** Whether the chart's lowest value has the strongest colour. */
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

/** A line at a value or, on KPI cards, colours for values. There is no threshold if `condition` is empty. */
export interface ThresholdSettings {
  type?: ThresholdType;
  /** The unique name of the threshold's metric. */
  metric?: string;
  aggregation?: string;
  condition?: { type?: 'CONSTANT_VALUE'; value?: number | null; color?: string };
  displaySettings?: {
    showTitle?: boolean;
    showMetricLabel?: boolean;
    showValue?: boolean;
    title?: string;
  };
  /** If a value meets several conditions, the last one applies. */
  valueSettings?: { conditions?: ThresholdValueCondition[] };
}

/** A chart as it is stored with its view. */
export interface PivotChartRecord {
  /** The chart's id, which the service sets. */
  id?: number;
  name: string;
  description?: string;
  /** Whether the chart's card first shows the chart, or the table of its numbers. */
  viewType?: 'chart' | 'grid';
  orderIndex?: number;
  visible?: boolean;
  chart: { type: PivotChartType };
  slice: PivotSlice;
  /** The number of columns that the chart's card spans in the list of charts. */
  contentWidth?: number;
  /** The height of the chart's card, in steps of 50 px that are added to a base of 100 px. */
  contentHeight?: number;
  displaySettings?: ChartDisplaySettings;
  thresholdSettings?: ThresholdSettings;
  /** Metrics that only the chart's tooltips show. */
  tooltipSettings?: { measures?: PivotSliceMeasure[] };
  /** The size of the chart's card, calculated whenever charts are laid out. Stored values are ignored. */
  sizeOptions?: CardSizeOptions;
}

/** A chart that the service has stored, so that it has an id. */
export type StoredChart = PivotChartRecord & { id: number };

/** Contains only changed properties, as the others may have been changed elsewhere. */
export type ChartChange = Partial<PivotChartRecord> & { id: number };

/** Shows the changes at once. If the service refuses them, they are undone and the promise rejects. */
export type UpdateCharts = (changes: readonly ChartChange[], isReloaded?: boolean) => Promise<void>;

/** A metric with the format in which charts and cards show its values. */
export interface FormattedMetric extends PivotSliceMeasure {
  metricFormat: MetricFormat;
}
