import { parseTime24hourToMilliseconds } from '../../../core/dates/dateFormatUtils';
import { toPlainNotation } from '../../../core/numbers/numberFormatUtils';
import { findChartField } from '../model/ChartSettingTransformer';
import { CHART_METRIC_DATA_TYPES } from '../model/chartConstants';
import type { ChartDataRow, ChartFields, ChartMetric } from '../model/chartRecords';

const HOUR = 3_600_000;

export const getMetricDataType = ({ id, data_type }: ChartMetric, { metricOptions }: ChartFields) =>
  findChartField(metricOptions, id)?.data_type ?? data_type;

/** Whether the metric's numbers are hours. If it only counts values, they are plain numbers. */
export const isInHours = (metric: ChartMetric, fields: ChartFields) =>
  metric.operation !== 'COUNT' &&
  getMetricDataType(metric, fields) === CHART_METRIC_DATA_TYPES.TIME;

/** Reads the metric's number from a row, or else 0. Hours aren't rounded, since they are added up later. */
export function createMetricReader(metric: ChartMetric, fields: ChartFields) {
  const read = isInHours(metric, fields) ? readHours : Number.parseFloat;
  return (row: ChartDataRow | undefined) => read(String(row?.[metric.id] ?? '')) || 0;
}

/** Converts a time to hours. The service sends times in the user's format, or in that of the column. */
function readHours(text: string) {
  const plain = toPlainNotation(text.replace(/\s/g, ''));
  return plain.includes(':') ? (parseTime24hourToMilliseconds(plain) ?? 0) / HOUR : Number(plain);
}

/** Removes rounding errors from a sum: 0.1 and 0.2 are 0.3. Large sums keep their precision. */
export const cleanSum = (sum: number) => Number(sum.toPrecision(14));
