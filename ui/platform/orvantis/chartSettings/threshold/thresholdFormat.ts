import { MetricFormatService } from '../../formats/MetricFormatService';
import { findByUniqueName } from '../../rules/exploreUtils';
import type { ChartEditState } from '../model/ChartEditState';

/** As the chart writes the metric that the threshold is about. */
export function getThresholdFormat({ chart, source, threshold }: ChartEditState) {
  const { metric: uniqueName = '', aggregation } = threshold;
  const stored = findByUniqueName(chart.slice.measures ?? [], uniqueName);
  return MetricFormatService.getMetricFormat(
    source.formats,
    { uniqueName, aggregation, formatSettings: stored?.formatSettings },
    source.metaFields,
  );
}
