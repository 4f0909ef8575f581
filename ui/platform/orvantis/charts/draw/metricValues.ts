import { PERCENT_AGGREGATIONS } from '../../contract/aggregations';
import type { FormattedMetric } from '../../contract/chartRecords';
import type { MetricKey } from '../../contract/tableRecords';
import { MetricFormatService } from '../../formats/MetricFormatService';
import type { ChartModel } from '../../rules/chartModel';
import { isSameMetric } from '../../rules/measureUtils';

/** Series and axes of an explorer chart say whose values they show. */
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

/** For an axis that several metrics share: with their unit if they have the same. */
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
