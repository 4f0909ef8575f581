import type { ChartWarning } from '../../rules/chartWarning';
import { KpiChart } from '../kpi/KpiChart';
import { AnalyticsChart, type AnalyticsChartProps } from './AnalyticsChart';
import { ExploreChartWarning } from './ExploreChartWarning';

interface InsightsExplorerChartProps
  extends Pick<AnalyticsChartProps, 'containerId' | 'onChartRendered'> {
  /** Nothing until the first data have come. */
  chartModel?: AnalyticsChartProps['chartModel'];
  /** Why there is no chart. */
  error?: ChartWarning | null;
}

/** Any chart of the explorer, drawn or as cards, in all the room that there is. */
export function InsightsExplorerChart({ chartModel, error, ...props }: InsightsExplorerChartProps) {
  if (error) return <ExploreChartWarning warning={error} />;
  if (!chartModel || chartModel.chartConfig.isLibraryChart) {
    return chartModel && <AnalyticsChart {...props} chartModel={chartModel} />;
  }
  return (
    <div id={props.containerId} className="c-analytics-chart" style={{ height: '100%' }}>
      <KpiChart chartModel={chartModel} />
    </div>
  );
}
