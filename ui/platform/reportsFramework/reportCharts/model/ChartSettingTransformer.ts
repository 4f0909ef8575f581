/*
 * Converts charts on their way between the service, the client and the chart form. Charts that
 * arrive get labels and data types from the report's columns, which `transformChartFields` has
 * turned into sorted options before. A submitted form goes the other way through
 * `toChartSettingDto`, which also reduces its selectors to what the service takes. The methods
 * hold no state and return new objects, except that a chart without known columns is handed back
 * as it is.
 */
import { localize } from '@tovu/i18n';
import { REPORT_CHART_TYPES, ROW_COUNT_METRIC_ID } from '../../../charts/chartTypeCatalog';
import { sortByProperty } from '../../../core/collections/listUtils';
import { readRecords } from '../../../core/collections/readRecords';
import { withSortableDates } from '../../../core/dates/writtenDates';
import { FILTER_OPERATORS } from '../../../core/filters/filterOperators';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import { stripValidationKeys } from '../../model/selectors/selectorsTransform';
import { CHART_METRIC_DATA_TYPES, CHART_SELECTOR_NAMES } from './chartConstants';
import type {
  ChartCategory,
  ChartFieldOption,
  ChartFields,
  ChartMetric,
  ChartSelectorDto,
  ChartSettingDto,
  ChartSettingFormData,
} from './chartRecords';
import './texts';

/** A column for charts in the service's format. */
export type ServerChartField = Omit<ChartFieldOption, 'value'>;

/**
 * The service may send null instead of a list of categories or metrics.
 */
interface ServerChartFields {
  categories?: readonly ServerChartField[] | null;
  metrics?: readonly ServerChartField[] | null;
  /**
   * Consulted just for the currencies of metrics that are amounts of money.
   */
  columns?: readonly ReportColumn[];
}

/**
 * Gives undefined for an unknown id, for instance if a chart still uses a column that is no longer
 * offered.
 */
export const findChartField = (options: readonly ChartFieldOption[], id: string) =>
  options.find((option) => option.id === id);

/** Converts charts between the formats of the service, the client and the form. */
export const ChartSettingTransformer = {
  /** Adds the labels and data types of the report's columns to the chart's categories and metrics. */
  transformChartSetting<Chart extends ChartSettingDto>({
    setting,
    chartFields,
  }: {
    setting: Chart;
    chartFields?: ChartFields | null;
  }): Chart {
    if (!setting) throw new Error('chart setting is required');
    // Without columns the same object is returned, and even its type isn't converted to upper
    // case. Labels that it already has are kept.
    if (!chartFields) {
      console.warn('chartFields not found, transform will not occur');
      return setting;
    }
    // An unknown column gets an empty label and data type. They replace older values in the chart,
    // so an empty label shows that the column can't be used any more.
    const describe = (id: string, options: readonly ChartFieldOption[]) => {
      const { label = '', data_type = '' } = findChartField(options, id) ?? {};
      return { label, data_type };
    };
    // The result is a copy, and the given chart stays unchanged. A type `vbar` becomes `VBAR`, and
    // missing categories or metrics become empty lists that callers can go through without a
    // check.
    const { categoryOptions, metricOptions } = chartFields;
    return {
      ...setting,
      chart_type: setting.chart_type.toUpperCase(),
      categories: (setting.categories ?? []).map((category) => ({
        ...category,
        ...describe(category.id, categoryOptions),
      })),
      metrics: (setting.metrics ?? []).map((metric) => ({
        ...metric,
        ...describe(metric.id, metricOptions),
      })),
    };
  },

  /** The columns for charts, sorted by label. The number of rows is the last metric. */
  transformChartFields({ categories, metrics, columns = [] }: ServerChartFields): ChartFields {
    // Sorts by a helper name in which dates are written sortably, then drops that name, so the
    // label shown to the user stays as the service sent it. The id doubles as the option's
    // `value`.
    const toOptions = (fields?: readonly ServerChartField[] | null) => {
      const named = readRecords(fields).map((field) => ({
        name: withSortableDates(field.label ?? ''),
        option: { ...field, value: field.id },
      }));
      return sortByProperty(named, 'name').map(({ option }) => option);
    };
    // Metrics carry no currency here, so it is looked up by matching a metric's id with a column's
    // name.
    const currencies = new Map(columns.map(({ name, format }) => [name, format?.currency_code]));
    const metricOptions: ChartFieldOption[] = toOptions(metrics).map((field) => {
      // A metric of another type gets no currency even if its column has one. If no code is found,
      // the property is left out rather than set to undefined.
      const isMoney = field.data_type === CHART_METRIC_DATA_TYPES.MONEY;
      const currency_code = isMoney ? currencies.get(field.id) : undefined;
      return currency_code ? { ...field, currency_code } : field;
    });
    // The row count is appended after sorting, since its localized label would otherwise place it
    // among the columns. It is offered even if the service sends no metrics.
    return {
      categoryOptions: toOptions(categories),
      metricOptions: [...metricOptions, getRowCountOption()],
    };
  },

  /** Converts a chart form's data for the service. Pages that store charts also get column labels. */
  toChartSettingDto(form: ChartSettingFormData, isExternal = false): ChartSettingDto {
    // Spreading undefined adds nothing, so by default neither property appears in the result.
    const describe = ({ label, data_type }: ChartFieldOption) =>
      isExternal ? { label, data_type } : undefined;
    // Choices that the form leaves open get defaults: no group-by becomes `NONE`, no aggregate
    // becomes null, and a chart without `visible` is shown, while an explicit false stays false.
    // The form's `id` isn't part of the result, so a caller that updates a chart has to supply it
    // separately.
    return {
      chart_type: form.chartType.toUpperCase() as ChartSettingDto['chart_type'],
      chart_title: form.chartTitle,
      report_id: form.report_id,
      show_category_title: form.showCategoryTitle,
      show_metric_title: form.showMetricTitle,
      show_category_labels: form.showCategoryLabels,
      show_data_labels: form.showDataLabels,
      is_stacked: form.isStacked,
      popular: form.popular,
      recent: form.recent,
      show_stack_sum_labels: form.showStackSumLabels,
      categories: form.categorySelections.map(
        ({ category, groupBy }): ChartCategory => ({
          id: category.id,
          operation: groupBy?.id ?? 'NONE',
          ...describe(category),
        }),
      ),
      metrics: form.metricSelections.map(
        ({ metric, aggregate }): ChartMetric => ({
          id: metric.id,
          operation: aggregate?.id ?? null,
          pivot_object_id: metric.pivot_object_id,
          pivot_type: metric.pivot_type,
          ...describe(metric),
        }),
      ),
      visible: form.visible ?? true,
      selectors: ChartSettingTransformer.toChartSelectorsDto(form.selectors),
      filters: form.filters,
    };
  },

  // Copies just the listed properties and removes the validation keys from the parameters. Null
  // and undefined both give undefined, but an empty list stays an empty list.
  toChartSelectorsDto: (
    selectors?: readonly ReportSelector[] | null,
  ): ChartSelectorDto[] | undefined =>
    selectors?.map(({ is_visible, label, name, parameters, should_use, type }) => ({
      is_visible,
      label,
      name,
      parameters: stripValidationKeys(parameters),
      should_use,
      type,
    })),

  /** The filter that a click in a succession chart adds for the selected profile. */
  getSuccessionProfileFilters(selectors?: readonly ChartSelectorDto[] | null) {
    // The selector is found by its name, whatever its position. Without selectors, or without this
    // one, the result is an empty list.
    const profile = selectors?.find(({ name }) => name === CHART_SELECTOR_NAMES.SUCCESSION_PROFILE);
    const chosen = profile?.parameters.selectedProfile;
    // A filter without a succession profile would leave the report's table empty.
    if (!chosen) return [];
    // Filter values are strings, so a selected profile 12 is sent as `12` in a list of one value.
    const filter: ReportColumnFilter = {
      field_name: 'EmplSuccessionProfile',
      operator: { name: FILTER_OPERATORS.EQUALS },
      values: [String(chosen)],
    };
    return [filter];
  },
};

/** The metric that counts the rows of a category. It is no column of the report. */
const getRowCountOption = (): ChartFieldOption => ({
  id: ROW_COUNT_METRIC_ID,
  value: ROW_COUNT_METRIC_ID,
  label: localize('reports.rowCountLabel'),
  data_type: 'NUMERIC',
  available_operations: ['COUNT'],
  chart_types: [...REPORT_CHART_TYPES],
});
