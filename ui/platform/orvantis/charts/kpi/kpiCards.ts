import type { RawChartRow } from '../../contract/chartData';
import type { ThresholdOperator, ThresholdValueCondition } from '../../contract/chartRecords';
import { MetricFormatService } from '../../formats/MetricFormatService';
import type { ChartModel } from '../../rules/chartModel';
import { findByUniqueName } from '../../rules/exploreUtils';
import { getActiveMeasures } from '../../rules/measureUtils';

/** A further metric, which only the card's tooltip shows. */
export interface KpiTooltipRow {
  measureName: string;
  value: string;
}

export interface KpiCardItem {
  /** What the card is about, such as a cost center. A chart without a field has one card for the total. */
  dimensionLabel?: string;
  metricTitle: string;
  metricValue: string;
  valueColor?: string;
  cardTooltip: KpiTooltipRow[];
}

const MATCHERS: Readonly<Record<ThresholdOperator, (value: number, limit: number) => boolean>> = {
  '>': (value, limit) => value > limit,
  '<': (value, limit) => value < limit,
  '>=': (value, limit) => value >= limit,
  '<=': (value, limit) => value <= limit,
  '=': (value, limit) => value === limit,
};

/** The condition of a threshold that the value meets. If there are several, the last one applies. */
export const getMatchedThresholdCondition = (
  conditions: readonly ThresholdValueCondition[] = [],
  value: number,
) =>
  conditions.findLast(
    ({ condition, value: limit }) =>
      typeof limit === 'number' && MATCHERS[condition]?.(value, limit),
  );

/** A card for each value of the chart's field, such as a cost center, that has a number. */
export function listKpiCards(model: ChartModel): KpiCardItem[] {
  const { rawData, chartMetrics, mainChartDimension, savedChartSettings } = model;
  const { data, meta } = rawData;
  const memberKey = meta.rAmount > 0 ? 'r0' : 'c0';
  const conditions = savedChartSettings?.thresholdSettings?.valueSettings?.conditions;
  const listTooltipRows = createTooltipWriter(model);
  return data.flatMap((row): KpiCardItem[] => {
    const value = row.v0;
    if (typeof value !== 'number' || !Number.isFinite(value)) return [];
    if (mainChartDimension && !(memberKey in row)) return [];
    return [
      {
        dimensionLabel:
          mainChartDimension &&
          MetricFormatService.formatDimensionValue(row[memberKey], mainChartDimension),
        metricTitle: meta.v0Name ?? '',
        metricValue: MetricFormatService.formatMetricValue(value, chartMetrics[0]),
        valueColor: getMatchedThresholdCondition(conditions, value)?.color,
        cardTooltip: listTooltipRows(row),
      },
    ];
  });
}

/** Formats the metrics in a card's tooltip. In the data, they follow the metrics of the chart itself. */
function createTooltipWriter({
  rawData: { meta },
  chartMetrics,
  allMetrics,
  savedChartSettings,
  formats,
  metaFields,
}: ChartModel) {
  const metrics = getActiveMeasures(savedChartSettings?.tooltipSettings?.measures)
    .map((measure, i) => ({
      measure,
      key: `v${chartMetrics.length + i}` as const,
      metricFormat: MetricFormatService.getMetricFormat(formats, measure, metaFields),
    }))
    .filter(({ measure }) => findByUniqueName(allMetrics, measure.uniqueName));
  return (row: RawChartRow): KpiTooltipRow[] =>
    metrics.map(({ key, metricFormat }) => ({
      measureName: meta[`${key}Name`] ?? '',
      value: MetricFormatService.formatMetricValue(row[key], { metricFormat }),
    }));
}
