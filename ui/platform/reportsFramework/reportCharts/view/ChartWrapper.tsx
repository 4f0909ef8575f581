/*
 * Decides what stands in a chart's place. `ChartWrapper` reserves the space and shows a spinner as
 * long as there is neither data nor an error; otherwise `Outcome` takes over. That checks in a
 * fixed order: errors or too many values first, then a chart without anything to show, and the
 * chart itself last. Loading alone doesn't hide an earlier outcome, it just marks the element as
 * busy.
 */
import { localize } from '@tovu/i18n';
import type { RefObject } from 'react';
import { ChartInner } from '../../../charts/ChartInner';
import type { ChartOptions } from '../../../charts/ChartOptions';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { NoData } from '../../../components/display/NoData';
import { Spinner } from '../../../components/display/Spinner';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import type { TransformedChartData } from '../data/transformInput';
import type { ReportChartSetting } from '../model/chartRecords';
import { hasChartData } from './hasChartData';
import './ChartWrapper.css';
import './texts';

interface ChartWrapperProps {
  chartSetting: ReportChartSetting;
  data?: TransformedChartData;
  chartOptions?: ChartOptions;
  isLoadingContent: boolean;
  errors: readonly string[];
  /**
   * Has an effect only together with an error or a reached limit, since the button stands below
   * those messages.
   */
  onTryAgain?: () => void;
  /** The height of the chart in px. The space is reserved even if there is no chart to show. */
  height?: number;
  classNames?: string;
  chartContainerRef?: RefObject<Element | null>;
}

/** A chart, or the reason why there is none. The chart stays visible while it is loading again. */
export function ChartWrapper({ height, isLoadingContent, ...chart }: ChartWrapperProps) {
  const isEmpty = !chart.data && !chart.errors.length;
  return (
    <div
      ref={(element) => {
        // React calls this with `null` when the element goes away, so the parent's ref doesn't
        // keep a removed element.
        if (chart.chartContainerRef) chart.chartContainerRef.current = element;
      }}
      className="c-report-chart"
      style={{ minHeight: height }}
      aria-busy={isLoadingContent || undefined}
    >
      {isEmpty ? <Spinner /> : <Outcome {...chart} />}
    </div>
  );
}

function Outcome({
  chartSetting,
  data,
  chartOptions,
  errors,
  onTryAgain,
  classNames,
}: Omit<ChartWrapperProps, 'height' | 'isLoadingContent'>) {
  // The number of values at which the data was cut off as too many; it also fills the message. If
  // set, the messages replace the chart even though `data` exists.
  const limit = data?.reachedLimit;
  if (errors.length || limit) {
    return (
      <>
        <InlineMessages hasRoundedCorners>
          {errors.map((error) => (
            <InlineMessages.Error key={error}>{error}</InlineMessages.Error>
          ))}
          {limit && (
            <InlineMessages.Error>
              {localize('charts.chartDataDataPointsLimitMessage', [limit])}
            </InlineMessages.Error>
          )}
        </InlineMessages>
        {onTryAgain && (
          <StyledButton modifiers="m-secondary" onClick={onTryAgain}>
            {localize('actions.tryAgain')}
          </StyledButton>
        )}
      </>
    );
  }
  if (!data || !hasChartData(chartSetting.chart_type, data)) {
    return <NoData message={localize('reports.noChartsToDisplay')} hasNoBorder />;
  }
  // `chartOptions` can be undefined although there is data, if no builder exists for the chart's
  // type. Nothing is drawn then.
  return chartOptions && <ChartInner classNames={classNames} chartOptions={chartOptions} />;
}
