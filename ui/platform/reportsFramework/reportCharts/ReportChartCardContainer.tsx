import type { ReportApiProps } from '../api/ReportApiProps';
import type { ReportChartSetting } from './model/chartRecords';
import type { ChartResizePayload } from './model/layoutChartSettings';

export interface ReportChartCardProps
  extends Partial<
    Pick<
      ReportApiProps,
      | ('selectors' | 'chartSelectors' | 'customFilter' | 'chartTypes' | 'filters' | 'columns')
      | ('parameters' | 'onColumnFilterChange')
    >
  > {
  reportId: string | number;
  fields?: readonly string[];
  chartSetting: ReportChartSetting;
  visibleChartsLength: number;
  isLoadingContent: boolean;
  /** Its changes are stored by somebody else. */
  isExternalChangeHandling?: boolean;
  onCancel: () => void;
  onUpdate: (changes: readonly Partial<ReportChartSetting>[]) => Promise<unknown>;
  onDelete: () => void;
  onResize: (resize?: ChartResizePayload) => void;
}

/** One chart of a report. */
export const ReportChartCardContainer = (_props: ReportChartCardProps) => null;
