import type { RefObject } from 'react';
import type { ReportChartsProps } from './ReportChartContainer';

interface ReportSingleChartContainerProps extends ReportChartsProps {
  selectedChartId?: string;
  chartContainerRef?: RefObject<Element | null>;
}

/** One chart, for hosts that show no more of a report. */
export const ReportSingleChartContainer = (_props: ReportSingleChartContainerProps) => null;
