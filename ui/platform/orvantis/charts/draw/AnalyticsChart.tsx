import { useMemo } from 'react';
import type { Chart } from '../../../charts/Chart';
import { ChartInner } from '../../../charts/ChartInner';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ThresholdSettings } from '../../contract/chartRecords';
import type { ChartModel } from '../../rules/chartModel';
import { buildExploreChartOptions } from './buildExploreChartOptions';

export interface AnalyticsChartProps {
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
export function AnalyticsChart({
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
