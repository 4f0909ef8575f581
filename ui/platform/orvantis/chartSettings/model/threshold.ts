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

/** The operators for the conditions of a threshold, in the order in which their select lists them. */
export const THRESHOLD_OPERATORS: readonly ThresholdOperator[] = ['>', '>=', '<', '<=', '='];

export const createConditionRow = (): ConditionRow => ({ condition: '>', color: '#FF0000' });

/** A threshold that the user has just added. The model sets its missing values. */
export const NEW_THRESHOLD: ThresholdSettings = {
  condition: { type: 'CONSTANT_VALUE' },
  displaySettings: { showTitle: false, showMetricLabel: true, showValue: true, title: '' },
};
export const NO_THRESHOLD: ThresholdSettings = { condition: {} };

export const isThresholdSet = ({ condition }: ThresholdSettings = {}) =>
  Object.keys(condition ?? {}).length > 0;

export const getThresholdConfig = (type: PivotChartType) =>
  PIVOT_CHART_TYPE_CONFIG[type].thresholdConfig;

/** The metrics of the chart that can have a threshold. */
export const getThresholdMetrics = <Metric extends MetricKey>(
  type: PivotChartType,
  metrics: readonly Metric[],
): readonly Metric[] =>
  PIVOT_CHART_TYPE_CONFIG[type].normalizeThresholdMetrics?.(metrics) ?? metrics;

type ChosenThreshold = Pick<ChartChoices, 'threshold' | 'valueConditions'>;

/** Moves the threshold to another metric and clears its values, which have no meaning there. */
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
 * Adjusts the threshold to the chart's type and metrics, and sets missing values. If its metric is no longer
 * shown, or isn't the first one of a stacked chart, the threshold moves to the first metric.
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

/** Finds the metric of a threshold. Old thresholds have no aggregation, and new ones no metric yet. */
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

/** Empty inputs return null or an empty text. 0 is a value. */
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
