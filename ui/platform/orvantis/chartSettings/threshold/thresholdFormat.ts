/*
 * Finds the number format for the threshold's metric, so that values are entered as the chart
 * shows them.
 */
import { MetricFormatService } from '../../formats/MetricFormatService';
import { findByUniqueName } from '../../rules/exploreUtils';
import type { ChartEditState } from '../model/ChartEditState';

/** The format in which the chart shows the threshold's metric. */
export function getThresholdFormat({ chart, source, threshold }: ChartEditState) {
  const { metric: uniqueName = '', aggregation } = threshold;
  // Matched by name alone; without a match `formatSettings` is undefined.
  const stored = findByUniqueName(chart.slice.measures ?? [], uniqueName);
  return MetricFormatService.getMetricFormat(
    source.formats,
    { uniqueName, aggregation, formatSettings: stored?.formatSettings },
    source.metaFields,
  );
}
