import type { ChartWarning } from '../../rules/chartWarning';
import { AnalyticsChart, type AnalyticsChartProps } from './AnalyticsChart';
import { ExploreChartWarning } from './ExploreChartWarning';

interface InsightsExplorerChartProps
  extends Pick<AnalyticsChartProps, 'containerId' | 'onChartRendered'> {
  /** Nothing until the first data have come. */
  chartModel?: AnalyticsChartProps['chartModel'];
  /** Why there is no chart. */
  error?: ChartWarning | null;
}

/** The table as a chart. */
export function InsightsExplorerChart({ chartModel, error, ...props }: InsightsExplorerChartProps) {
  if (error) return <ExploreChartWarning warning={error} />;
  return chartModel && <AnalyticsChart {...props} chartModel={chartModel} />;
}
