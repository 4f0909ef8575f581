import type { ReportApiProps } from '../api/ReportApiProps';

/** What all charts of a report get. */
export interface ReportChartsProps extends ReportApiProps {
  /** The text of the report's key. */
  reportId: string;
  fields: readonly string[];
  /** Their data can be asked for. */
  isReadyToLoadData: boolean;
}

interface ReportChartContainerProps extends ReportChartsProps {
  isViewLocked?: boolean;
  canEditChart: boolean;
  isRecommendedChartsEnabled: boolean;
}

/** The charts of a view. */
export const ReportChartContainer = (_props: ReportChartContainerProps) => null;
