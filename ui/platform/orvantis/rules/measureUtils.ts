import type { TableFieldDescription } from '../contract/TableApi';
import type { MetricKey, PivotSliceMeasure } from '../contract/tableRecords';

type Aggregations = Readonly<Record<string, string[] | undefined>>;

export const getActiveMeasures = <Measure extends { active?: boolean }>(
  measures: readonly Measure[] | null = [],
) => (measures ?? []).filter(({ active }) => active !== false);

/** Compares metrics by name and aggregation. For calculated metrics, "none" and `undefined` are the same. */
export const isSameMetric = (one: MetricKey, other: MetricKey) =>
  one.uniqueName === other.uniqueName &&
  (one.aggregation || 'none') === (other.aggregation || 'none');

/** The aggregations that the metrics of each field use, starting with the last metric's. */
export function getUsedAggregations(measures: readonly MetricKey[]): Aggregations {
  const used: Record<string, string[]> = {};
  for (const { uniqueName, aggregation = 'none' } of measures) {
    used[uniqueName] = [aggregation, ...(used[uniqueName] ?? [])];
  }
  return used;
}

export const getFreeAggregations = (
  { uniqueName, availableAggregations = [] }: PivotSliceMeasure,
  used: Aggregations = {},
) => availableAggregations.filter((aggregation) => !used[uniqueName]?.includes(aggregation));

export const isCalculated = ({
  calculated,
  formula,
}: Pick<TableFieldDescription, 'calculated' | 'formula'>) => Boolean(calculated || formula);

/** Whether `list` contains at least one of the visible metrics in `measures`. */
export const hasActiveMeasure = (
  list: readonly { uniqueName: string }[],
  measures: readonly PivotSliceMeasure[],
) =>
  getActiveMeasures(measures).some((measure) =>
    list.some(({ uniqueName }) => uniqueName === measure.uniqueName),
  );
