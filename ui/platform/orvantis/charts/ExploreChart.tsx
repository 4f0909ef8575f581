import type { Chart } from '../../charts/Chart';
import type { ChartModel } from '../rules/chartModel';
import type { ChartWarning } from '../rules/chartWarning';
import { AnalyticsChart } from './draw/AnalyticsChart';
import { ExploreChartWarning } from './draw/ExploreChartWarning';
import { KpiChart } from './kpi/KpiChart';

interface ExploreChartProps {
  /** Of the element that shows it, by which exports find it. */
  containerId: string;
  /** Nothing until the first data have come. */
  chartModel?: ChartModel;
  /** Why there is no chart. */
  error?: ChartWarning | null;
  onChartRendered?: (chart: Chart) => void;
}

/** Any chart of the explorer, drawn or as cards, in all the room that there is. */
export function ExploreChart({
  containerId,
  chartModel,
  error,
  onChartRendered,
}: ExploreChartProps) {
  if (error) return <ExploreChartWarning warning={error} />;
  if (!chartModel) return null;
  if (!chartModel.chartConfig.isLibraryChart) {
    return (
      <div id={containerId} className="c-analytics-chart">
        <KpiChart chartModel={chartModel} />
      </div>
    );
  }
  return <AnalyticsChart {...{ containerId, chartModel, onChartRendered }} />;
}
