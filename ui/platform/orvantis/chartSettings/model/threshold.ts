import type {
  PivotChartType,
  ThresholdOperator,
  ThresholdSettings,
} from '../../contract/chartRecords';
import type { MetricKey } from '../../contract/tableRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import { isSameMetric } from '../../rules/measureUtils';
import type { ChartChoices, ChartEditError, ConditionRow } from './ChartEditState';
import { withIds } from './fieldChoices';
import { getLayout } from './layout';
import '../texts';

/** In the order of the menu. */
export const THRESHOLD_OPERATORS: readonly ThresholdOperator[] = ['>', '>=', '<', '<=', '='];

export const createConditionRow = (): ConditionRow => ({ condition: '>', color: '#FF0000' });

/** One that has just been added: the model fills in the rest. */
export const NEW_THRESHOLD: ThresholdSettings = {
  condition: { type: 'CONSTANT_VALUE' },
  displaySettings: { showTitle: false, showMetricLabel: true, showValue: true, title: '' },
};
export const NO_THRESHOLD: ThresholdSettings = { condition: {} };

export const isThresholdSet = ({ condition }: ThresholdSettings = {}) =>
  Object.keys(condition ?? {}).length > 0;

export const getThresholdConfig = (type: PivotChartType) =>
  PIVOT_CHART_TYPE_CONFIG[type].thresholdConfig;

/** Those that a threshold of this chart can be about. */
export const getThresholdMetrics = <Metric extends MetricKey>(
  type: PivotChartType,
  metrics: readonly Metric[],
): readonly Metric[] =>
  PIVOT_CHART_TYPE_CONFIG[type].normalizeThresholdMetrics?.(metrics) ?? metrics;

type ChosenThreshold = Pick<ChartChoices, 'threshold' | 'valueConditions'>;

/** Makes it about another metric, for which its values mean nothing. */
export const moveThreshold = (
  { threshold, valueConditions }: ChosenThreshold,
  { uniqueName, aggregation }: MetricKey,
): ChosenThreshold => ({
  threshold: {
    ...threshold,
    metric: uniqueName,
    aggregation,
    condition: { ...threshold.condition, value: undefined },
  },
  valueConditions: valueConditions.map((row) => ({ ...row, value: undefined })),
});

/**
 * Keeps the threshold to what the chart shows, and fills in what it lacks. When its metric is gone, or
 * isn't the first one of a stacked chart, it goes over to the first one.
 */
export function settleThreshold(chart: ChartChoices): ChosenThreshold {
  const { type, metrics, threshold, valueConditions } = chart;
  const config = getThresholdConfig(type);
  const offered = getThresholdMetrics(type, metrics);
  const [first] = offered;
  if (!config || !first || !isThresholdSet(threshold)) return { threshold, valueConditions };

  const own = findThresholdMetric(threshold, offered);
  const isKept = own !== undefined && (own === first || !getLayout(chart).isStacked);
  const settled = isKept ? chart : moveThreshold(chart, first);
  const { condition } = settled.threshold;
  const hasNoConditions = config.hasValueSettings && !valueConditions.length;
  return {
    threshold: {
      ...settled.threshold,
      type: config.thresholdTypes.find((one) => one === threshold.type) ?? config.thresholdTypes[0],
      metric: (isKept ? own : first).uniqueName,
      aggregation: (isKept ? own : first).aggregation,
      condition: { ...condition, type: condition?.type ?? config.conditions[0] },
    },
    valueConditions: withIds(hasNoConditions ? [createConditionRow()] : settled.valueConditions),
  };
}

/** Old ones don't say which aggregation they mean, and new ones don't name a metric yet. */
function findThresholdMetric<Metric extends MetricKey>(
  { metric: uniqueName, aggregation }: ThresholdSettings,
  metrics: readonly Metric[],
) {
  if (!uniqueName) return metrics[0];
  return metrics.find((metric) =>
    aggregation
      ? isSameMetric(metric, { uniqueName, aggregation })
      : metric.uniqueName === uniqueName,
  );
}

export function findThresholdErrors({
  type,
  threshold,
  valueConditions,
}: Pick<ChartChoices, 'type' | 'threshold' | 'valueConditions'>): ChartEditError[] {
  const config = getThresholdConfig(type);
  if (!config || !isThresholdSet(threshold)) return [];
  const { condition, displaySettings } = threshold;
  const isValueMissing =
    (config.hasValue && isMissing(condition?.value)) ||
    (config.hasValueSettings && valueConditions.some(({ value }) => isMissing(value)));
  const isTitleMissing =
    config.thresholdDisplay && displaySettings?.showTitle && !displaySettings.title?.trim();
  return [
    ...(isValueMissing ? ['reports.threshold.value'] : []),
    ...(isTitleMissing ? ['reports.threshold.thresholdTitle'] : []),
  ].map((label) => ({ tab: 'threshold', label }));
}

/** Emptied inputs give null or an empty text; 0 is a value. */
const isMissing = (value: unknown) => value === undefined || value === null || value === '';

export function getThresholdToSave({
  type,
  threshold,
  valueConditions,
}: ChartChoices): ThresholdSettings {
  const config = getThresholdConfig(type);
  if (!config || !isThresholdSet(threshold)) return {};
  const conditions = valueConditions.map(({ id: _, ...condition }) => condition);
  return { ...threshold, ...(conditions.length > 0 && { valueSettings: { conditions } }) };
}
