import { useMemo } from 'react';
import type { Chart } from '../../../charts/Chart';
import { ChartInner } from '../../../charts/ChartInner';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ThresholdSettings } from '../../contract/chartRecords';
import type { ChartModel } from '../../rules/chartModel';
import type { ChartWarning } from '../../rules/chartWarning';
import { KpiChart } from '../kpi/KpiChart';
import { buildExploreChartOptions } from './buildExploreChartOptions';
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

interface AnalyticsChartProps {
  /** Of the element in which it is drawn. */
  containerId: string;
  chartModel: ChartModel;
  /** Without them, those that the model was stored with. */
  thresholdSettings?: ThresholdSettings;
  /** "100%" fills what it stands in. */
  height?: string;
  onChartRendered?: (chart: Chart) => void;
}

/** Any chart of the explorer but cards. Another model draws it anew. */
function AnalyticsChart({
  containerId,
  chartModel,
  thresholdSettings,
  height = '100%',
  onChartRendered,
}: AnalyticsChartProps) {
  const tell = useEvent((chart: Chart) => onChartRendered?.(chart));
  const chartOptions = useMemo(() => {
    const options = buildExploreChartOptions(chartModel, thresholdSettings);
    const load = (chart: Chart) => {
      options?.chart?.events?.load?.(chart);
      tell(chart);
    };
    return options && { ...options, chart: { ...options.chart, events: { load } } };
  }, [chartModel, thresholdSettings, tell]);
  return (
    <ChartInner
      id={containerId}
      classNames="c-analytics-chart"
      height={height}
      chartOptions={chartOptions}
    />
  );
}
