import { PERCENT_AGGREGATIONS } from '../../contract/aggregations';
import type { FormattedMetric } from '../../contract/chartRecords';
import type { MetricKey } from '../../contract/tableRecords';
import { MetricFormatService } from '../../formats/MetricFormatService';
import type { ChartModel } from '../../rules/chartModel';
import { isSameMetric } from '../../rules/measureUtils';

/** A series or an axis of a chart in the pivot explorer, with the key of the metric whose values it shows. */
type MetricOwner = Readonly<Record<string, unknown>>;

const readKey = ({ uniqueName, aggregation }: MetricOwner): MetricKey | undefined =>
  typeof uniqueName === 'string'
    ? { uniqueName, aggregation: typeof aggregation === 'string' ? aggregation : undefined }
    : undefined;

export function findMetric({ chartMetrics }: ChartModel, owner: MetricOwner) {
  const key = readKey(owner);
  return key && chartMetrics.find((metric) => isSameMetric(metric, key));
}

export const writeValue = (value: unknown, metric?: FormattedMetric) =>
  MetricFormatService.formatMetricValue(value, metric);

/** Formats a value on an axis of several metrics. The unit is shown if all metrics have the same. */
export function writeSharedValue(value: unknown, metrics: readonly FormattedMetric[]) {
  const hasOneUnit = new Set(metrics.map(getUnit)).size === 1;
  return hasOneUnit
    ? writeValue(value, metrics[0])
    : MetricFormatService.applyFormatting(value, MetricFormatService.getDefaultForFormat('NUMBER'));
}

const getUnit = ({ metricFormat, aggregation = '' }: FormattedMetric) => {
  const { type, currencySymbol, isTimeDecimal } = metricFormat;
  return [type, currencySymbol, isTimeDecimal, PERCENT_AGGREGATIONS.includes(aggregation)].join();
};
