import type { PivotChartType } from '../../contract/chartRecords';
import type { TableFieldDescription } from '../../contract/TableApi';
import type { MetricKey } from '../../contract/tableRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import { findByUniqueName } from '../../rules/exploreUtils';
import { getFreeAggregations, getUsedAggregations, isCalculated } from '../../rules/measureUtils';
import type { ChartChoices, DimensionRow, MetricRow } from './ChartEditState';

type Fields = readonly TableFieldDescription[];

/** Each field with an aggregation that no metric uses yet. Calculated metrics can be used only once. */
export function getAvailableMetrics(fields: Fields, metrics: readonly MetricKey[]): MetricKey[] {
  const used = getUsedAggregations(metrics);
  return fields.flatMap((field) => {
    const { uniqueName } = field;
    if (isCalculated(field)) return used[uniqueName] ? [] : [{ uniqueName, aggregation: 'none' }];
    const [aggregation] = getFreeAggregations(field, used);
    return aggregation ? [{ uniqueName, aggregation }] : [];
  });
}

/** The fields that aren't among the chart's dimensions yet, except calculated metrics. */
export const getAvailableDimensions = (fields: Fields, dimensions: readonly DimensionRow[]) =>
  fields.filter((field) => !isCalculated(field) && !findByUniqueName(dimensions, field.uniqueName));

/** A field without a metric yet or, if all fields have one, a field with another aggregation. */
export function findNextMetric(fields: Fields, metrics: readonly MetricKey[]) {
  const available = getAvailableMetrics(fields, metrics);
  return available.find(({ uniqueName }) => !findByUniqueName(metrics, uniqueName)) ?? available[0];
}

export function findNextDimension(
  fields: Fields,
  dimensions: readonly DimensionRow[],
): DimensionRow | undefined {
  const [next] = getAvailableDimensions(fields, dimensions);
  return next && { uniqueName: next.uniqueName };
}

type ChosenFields = Pick<ChartChoices, 'metrics' | 'dimensions' | 'tooltipMetrics'>;

/** Adjusts the number of metrics and dimensions to the chart type. Fields are removed or added at the end. */
export function processTypeLimits(
  type: PivotChartType,
  fields: Fields,
  { metrics, dimensions, tooltipMetrics }: ChosenFields,
): ChosenFields {
  const { minMetrics, maxMetrics, minDimensions, maxDimensions, tooltipSettings } =
    PIVOT_CHART_TYPE_CONFIG[type];
  const findMetric = (rows: readonly MetricRow[]) => findNextMetric(fields, rows);
  return {
    metrics: keepWithin(metrics, minMetrics, maxMetrics, findMetric),
    dimensions: keepWithin(dimensions, minDimensions, maxDimensions, (rows) =>
      findNextDimension(fields, rows),
    ),
    tooltipMetrics: tooltipSettings
      ? keepWithin(
          tooltipMetrics,
          tooltipSettings.mitTooltipMetrics,
          tooltipSettings.maxTooltipMetrics,
          findMetric,
        )
      : tooltipMetrics,
  };
}

function keepWithin<Row extends { id?: number }>(
  rows: readonly Row[],
  least: number,
  most: number,
  findNext: (rows: readonly Row[]) => Row | undefined,
) {
  const fitting = rows.slice(0, most);
  while (fitting.length < least) {
    const next = findNext(fitting);
    if (!next) break;
    fitting.push(next);
  }
  return withIds(fitting);
}

export function withIds<Row extends { id?: number }>(rows: readonly Row[]) {
  let last = Math.max(-1, ...rows.map(({ id = -1 }) => id));
  return rows.map((row) => {
    if (row.id !== undefined) return row;
    last += 1;
    return { ...row, id: last };
  });
}
