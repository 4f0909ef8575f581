import type { CardSizeOptions } from '../../../charts/cards/createCardLayout';
import type { ChartType } from '../../../charts/chartTypeCatalog';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportColumnFilter } from '../../model/reportRecords';
import type { ChartAggregate, ChartGroupBy } from './chartOperations';

/** A report's column by whose values a chart groups the rows. */
export interface ChartCategory {
  /** The id of the report's column that the chart uses as a category. */
  id: string;
  operation: ChartGroupBy | 'NONE';
  /** The column's label. Empty once the column can't be used in charts any more. */
  label?: string;
  data_type?: string;
}

export interface ChartMetric {
  id: string;
  operation: ChartAggregate | null;
  pivot_type?: string;
  pivot_object_id?: string;
  pivot_metadata?: unknown;
  label?: string;
  data_type?: string;
}

/** A chart in the service's format. */
export interface ChartSettingDto {
  chart_type: ChartType;
  chart_title: string;
  report_id?: string;
  show_category_title?: boolean;
  show_metric_title?: boolean;
  show_category_labels?: boolean;
  show_data_labels?: boolean;
  is_stacked?: boolean;
  /** If `recent` is set as well, the service has recommended the chart. */
  popular?: boolean;
  recent?: boolean;
  show_stack_sum_labels?: boolean;
  categories: ChartCategory[];
  metrics: ChartMetric[];
  visible?: boolean;
  selectors?: ChartSelectorDto[] | null;
  filters?: ReportColumnFilter[];
}

export type ChartSelectorDto = Pick<
  ReportSelector,
  'name' | 'type' | 'label' | 'parameters' | 'is_visible'
> & { should_use?: unknown };

/** A chart of a report's view. */
export interface ReportChartSetting extends ChartSettingDto {
  /** Negative if the service defines the chart. Pages that store their charts themselves use other ids. */
  id: number | string;
  report_settings_id?: number;
  /** Whether the system has added the chart. Such charts are hidden first if the view has too many. */
  system?: boolean;
  order?: number;
  /** The width of the chart's card in columns, from 1. */
  report_chart_width?: number;
  /** The height of the chart in units, from 1. See `getChartHeight`. */
  report_chart_height?: number;
  dashboard_chart_height?: number;
  report_show_url?: string;
  /** The user may perform only those actions for which there is a link. */
  _links?: { update?: string; delete?: string; page_link?: string };

  // The following fields exist only in the client and are never sent.
  sizeOptions?: CardSizeOptions;
  errorMessage?: string;
  /** Why the chart couldn't be loaded completely. `getChartSettingDetailById` tries again. */
  loadFailure?: unknown;
}

/** A column that charts can be made of. */
export interface ChartFieldOption {
  id: string;
  value: string;
  label: string;
  data_type: string;
  /** The operations that the column allows: group-bys of a category, or aggregates of a metric. */
  available_operations?: string[];
  /** The chart types that can use the column. Without a list, all can. */
  chart_types?: string[];
  /** Whether the chart sorts the category's values. Otherwise they keep the order of the report's rows. */
  do_sort?: boolean;
  pivot_type?: string;
  pivot_object_id?: string;
  pivot_metadata?: unknown;
  /** The currency of the column's values. Set only for amounts of money. */
  currency_code?: string;
}

export interface ChartFields {
  categoryOptions: ChartFieldOption[];
  metricOptions: ChartFieldOption[];
}

export interface ChartSettingFormData {
  /** The id of the chart that the user edits. */
  id?: ReportChartSetting['id'];
  chartType: ChartType;
  chartTitle: string;
  categorySelections: { category: ChartFieldOption; groupBy?: { id: ChartGroupBy } | null }[];
  metricSelections: { metric: ChartFieldOption; aggregate?: { id: ChartAggregate } | null }[];
  showCategoryTitle?: boolean;
  showMetricTitle?: boolean;
  showCategoryLabels?: boolean;
  showDataLabels?: boolean;
  isStacked?: boolean;
  showStackSumLabels?: boolean;
  selectors?: readonly ReportSelector[];
  filters?: ReportColumnFilter[];
  visible?: boolean;
  report_id?: string;
  popular?: boolean;
  recent?: boolean;
}

/** One row of a chart's data, by column. Numbers are plain, other values are in the user's format. */
export type ChartDataRow = Readonly<Record<string, string | number | null | undefined>>;
