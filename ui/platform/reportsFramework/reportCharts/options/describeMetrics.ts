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
  /** Of its axis. */
  title: string;
  /** Metrics of the same one can share an axis. */
  unit: string;
  write: (value: number) => string;
}

const HOURS = 'hours';

/** They count people. The form keeps a metric all the same, whose unit isn't theirs. */
const isAboutPeople = (type: string) =>
  METRIC_CHART_TYPE_CONFIGS.some(({ id, hideMetrics }) => id === type && hideMetrics);

/** How the numbers of each metric read: hours as hours, euros as euros. */
export const describeMetrics = (setting: ChartSettingDto, fields: ChartFields): MetricLook[] =>
  (isAboutPeople(setting.chart_type) ? [] : setting.metrics).map((metric) => {
    const title = (setting.show_metric_title && metric.label) || '';
    if (isInHours(metric, fields)) return { title, unit: HOURS, write: writeHours };
    const prefix = getPrefix(metric, fields);
    const write = prefix ? (value: number) => addCurrency(writeMoney(value), prefix) : writeNumber;
    return { title, unit: prefix, write };
  });

function getPrefix(metric: ChartMetric, fields: ChartFields) {
  const { operation } = metric;
  const option = findChartField(fields.metricOptions, metric.id);
  // A chart that was just saved may have lost them.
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

/** Decimal hours are cut, and what has been added up may miss a hundredth by a hair. */
const writeHours = (hours: number) =>
  formatDurationToUserFormat(User.locale?.total_time_decimal ? roundToText(hours, 2) : hours);

export const writeNumber = (value: number) => formatNumber(cleanSum(value));

/** Nobody writes half a euro with one digit. */
function writeMoney(value: number) {
  const text = String(cleanSum(value));
  return formatNumber(/\.\d$/.test(text) ? roundToText(Number(text), 2) : text);
}
