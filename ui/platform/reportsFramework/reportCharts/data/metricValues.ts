import { parseTime24hourToMilliseconds } from '../../../core/dates/dateFormatUtils';
import { toPlainNotation } from '../../../core/numbers/numberFormatUtils';
import { findChartField } from '../model/ChartSettingTransformer';
import { CHART_METRIC_DATA_TYPES } from '../model/chartConstants';
import type { ChartDataRow, ChartFields, ChartMetric } from '../model/chartRecords';

const HOUR = 3_600_000;

export const getMetricDataType = ({ id, data_type }: ChartMetric, { metricOptions }: ChartFields) =>
  findChartField(metricOptions, id)?.data_type ?? data_type;

/** Whether its numbers are hours. Counted hours are plain numbers. */
export const isInHours = (metric: ChartMetric, fields: ChartFields) =>
  metric.operation !== 'COUNT' &&
  getMetricDataType(metric, fields) === CHART_METRIC_DATA_TYPES.TIME;

/** Reads a metric's numbers; what is none counts 0. Hours aren't rounded, as they are still to be added. */
export function createMetricReader(metric: ChartMetric, fields: ChartFields) {
  const read = isInHours(metric, fields) ? readHours : Number.parseFloat;
  return (row: ChartDataRow | undefined) => read(String(row?.[metric.id] ?? '')) || 0;
}

/** Total times come as the user reads them, or as the format of their column says. */
function readHours(text: string) {
  const plain = toPlainNotation(text.replace(/\s/g, ''));
  return plain.includes(':') ? (parseTime24hourToMilliseconds(plain) ?? 0) / HOUR : Number(plain);
}

/** Takes away what binary numbers leave of a sum: 0.1 and 0.2 are 0.3. Large sums keep all that counts. */
export const cleanSum = (sum: number) => Number(sum.toPrecision(14));
