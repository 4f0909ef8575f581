import { memo, useEffect, useMemo } from 'react';
import type { ThresholdSettings } from '../../contract/chartRecords';
import type { ChartModel } from '../../rules/chartModel';
import { type ChartWarning, getChartWarning } from '../../rules/chartWarning';
import { AnalyticsChart } from './AnalyticsChart';

interface ExploreChartInnerProps {
  /** Of the stored chart. */
  id: number | string;
  chartModel: ChartModel;
  thresholdSettings?: ThresholdSettings;
  /** Hears why the chart can't be drawn, or null. */
  onSetMessageShow?: (warning: ChartWarning | null) => void;
  contentSize?: { height: string | null };
  isFullScreenApplied?: boolean;
}

/** Of the element in which a stored chart is drawn. */
export const getExploreChartId = (id: number | string) => `explore-plot-${id}`;

/** The chart in a card. */
export const ExploreChartInner = memo(function ExploreChartInner({
  id,
  chartModel,
  thresholdSettings,
  onSetMessageShow,
  contentSize,
  isFullScreenApplied,
}: ExploreChartInnerProps) {
  const warning = useMemo(() => getChartWarning(chartModel), [chartModel]);
  useEffect(() => onSetMessageShow?.(warning), [onSetMessageShow, warning]);
  return (
    <AnalyticsChart
      containerId={getExploreChartId(id)}
      chartModel={chartModel}
      thresholdSettings={thresholdSettings}
      height={(!isFullScreenApplied && contentSize?.height) || '100%'}
    />
  );
});
