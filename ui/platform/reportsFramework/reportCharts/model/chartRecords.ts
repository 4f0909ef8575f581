import type { CardSizeOptions } from '../../../charts/cards/createCardLayout';
import type { ChartType } from '../../../charts/chartTypeCatalog';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportColumnFilter } from '../../model/reportRecords';
import type { ChartAggregate, ChartGroupBy } from './chartOperations';

/** Along the category axis. */
export interface ChartCategory {
  /** Of the report's column. */
  id: string;
  operation: ChartGroupBy | 'NONE';
  /** Empty once the column can't be used any more. */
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

/** What the service is told of a chart. */
export interface ChartSettingDto {
  chart_type: ChartType;
  chart_title: string;
  report_id?: string;
  show_category_title?: boolean;
  show_metric_title?: boolean;
  show_category_labels?: boolean;
  show_data_labels?: boolean;
  is_stacked?: boolean;
  /** With `recent`, the service has recommended the chart. */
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

/** A chart of a view. */
export interface ReportChartSetting extends ChartSettingDto {
  /** Below 0 for one that the service defines. A host that keeps its charts itself has ids of its own. */
  id: number | string;
  report_settings_id?: number;
  /** Hidden first when the view has too many. */
  system?: boolean;
  order?: number;
  /** In columns, from 1. */
  report_chart_width?: number;
  /** In units, from 1. See `getChartHeight`. */
  report_chart_height?: number;
  dashboard_chart_height?: number;
  report_show_url?: string;
  /** What is missing isn't allowed. */
  _links?: { update?: string; delete?: string; page_link?: string };

  // Only here, never sent.
  sizeOptions?: CardSizeOptions;
  errorMessage?: string;
  /** The chart couldn't be read whole: why. `getChartSettingDetailById` is another try. */
  loadFailure?: unknown;
}

/** A column that charts can be made of. */
export interface ChartFieldOption {
  id: string;
  value: string;
  label: string;
  data_type: string;
  /** Group-bys of a category, aggregates of a metric. */
  available_operations?: string[];
  /** Without any, it serves all. */
  chart_types?: string[];
  /** The values of a category don't come in their order. */
  do_sort?: boolean;
  pivot_type?: string;
  pivot_object_id?: string;
  pivot_metadata?: unknown;
  /** Of money. */
  currency_code?: string;
}

export interface ChartFields {
  categoryOptions: ChartFieldOption[];
  metricOptions: ChartFieldOption[];
}

/** What the form hands over. */
export interface ChartSettingFormData {
  /** Of the chart that is changed. */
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

/** One row of a chart's run, by column: as the user reads it, numbers plain. */
export type ChartDataRow = Readonly<Record<string, string | number | null | undefined>>;
