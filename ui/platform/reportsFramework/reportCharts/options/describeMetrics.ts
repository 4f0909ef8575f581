import { User } from '@tovu/runtime';
import { METRIC_CHART_TYPE_CONFIGS } from '../../../charts/chartTypeCatalog';
import { formatDurationToUserFormat } from '../../../core/dates/durationUtils';
import { addCurrency } from '../../../core/numbers/currencyUtils';
import { formatNumber } from '../../../core/numbers/numberFormatUtils';
import { roundToText } from '../../../core/numbers/numberUtils';
import { getCurrencyPrefix } from '../../../services/reports/pivotTypes/getCurrencyPrefix';
import { PivotTypeRegistry } from '../../../services/reports/pivotTypes/PivotTypeRegistry';
import { cleanSum, getMetricDataType, isInHours } from '../data/metricValues';
import { findChartField } from '../model/ChartSettingTransformer';
import { CHART_METRIC_DATA_TYPES } from '../model/chartConstants';
import type { ChartFields, ChartMetric, ChartSettingDto } from '../model/chartRecords';

export interface MetricLook {
  /** The title of the chart's axis for the metric. */
  title: string;
  /** The unit of the metric's numbers. Metrics with the same unit can share an axis. */
  unit: string;
  write: (value: number) => string;
}

const HOURS = 'hours';

/** Whether the chart counts employees, so that its stored metrics and their units are ignored. */
const countsEmployees = (type: string) =>
  METRIC_CHART_TYPE_CONFIGS.some(({ id, hideMetrics }) => id === type && hideMetrics);

/** How the numbers of each metric are formatted, such as hours or amounts in a currency. */
export const describeMetrics = (setting: ChartSettingDto, fields: ChartFields): MetricLook[] =>
  (countsEmployees(setting.chart_type) ? [] : setting.metrics).map((metric) => {
    const title = (setting.show_metric_title && metric.label) || '';
    if (isInHours(metric, fields)) return { title, unit: HOURS, write: writeHours };
    const prefix = getPrefix(metric, fields);
    const write = prefix ? (value: number) => addCurrency(writeMoney(value), prefix) : writeNumber;
    return { title, unit: prefix, write };
  });

function getPrefix(metric: ChartMetric, fields: ChartFields) {
  const { operation } = metric;
  const option = findChartField(fields.metricOptions, metric.id);
  // A metric that was just saved may lack the pivot fields. The column's fields are used instead.
  const { pivot_type, pivot_object_id, pivot_metadata } = metric.pivot_type
    ? metric
    : (option ?? metric);
  const ownPrefix = PivotTypeRegistry.getInstance()
    .findByType(pivot_type)
    ?.getChartMetricPrefix(pivot_object_id ?? '', operation ?? undefined, pivot_metadata);
  if (ownPrefix) return ownPrefix;
  const isMoney = getMetricDataType(metric, fields) === CHART_METRIC_DATA_TYPES.MONEY;
  return isMoney && operation !== 'COUNT' ? getCurrencyPrefix(option?.currency_code) : '';
}

/** Rounds decimal hours before they are formatted, which would cut 1.9999999 to 1.99. */
const writeHours = (hours: number) =>
  formatDurationToUserFormat(User.locale?.total_time_decimal ? roundToText(hours, 2) : hours);

export const writeNumber = (value: number) => formatNumber(cleanSum(value));

/** Amounts never have a single decimal: 0.5 becomes 0.50. */
function writeMoney(value: number) {
  const text = String(cleanSum(value));
  return formatNumber(/\.\d$/.test(text) ? roundToText(Number(text), 2) : text);
}
