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
  /** `undefined` until the first data are loaded. */
  chartModel?: AnalyticsChartProps['chartModel'];
  /** The reason why the chart can't be drawn. */
  error?: ChartWarning | null;
}

/** Any chart of the pivot explorer, including KPI cards. Fills the available space. */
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
  /** The id of the element in which the chart is drawn. */
  containerId: string;
  chartModel: ChartModel;
  /** By default, the threshold that is stored with the chart. */
  thresholdSettings?: ThresholdSettings;
  /** The chart's height in CSS. "100%" fills the surrounding element. */
  height?: string;
  onChartRendered?: (chart: Chart) => void;
}

/** Any chart of the pivot explorer except KPI cards. A new model draws the chart again. */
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
