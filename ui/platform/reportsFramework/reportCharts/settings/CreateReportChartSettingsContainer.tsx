import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportApiProps } from '../../api/ReportApiProps';
import type { ReportChartSetting } from '../model/chartRecords';

export interface ChartFormProps
  extends Partial<
    Pick<
      ReportApiProps,
      | ('selectors' | 'filters' | 'columns' | 'chartTypes')
      | ('onApplyGlobalFilters' | 'onColumnFilterChange')
    >
  > {
  reportId: string;
  settingsId?: number | string;
  fields?: readonly string[];
  /** A copy: the form changes them. */
  chartSelectors?: ReportSelector[];
  /** The chart to change, or to copy when the service defines it. */
  chartSetting?: ReportChartSetting;
  /** The host stores changes itself. */
  isExternalChangeHandling?: boolean;
  isCreatedChartVisible?: boolean;
  onCreate?: (chart: ReportChartSetting) => Promise<unknown>;
  onUpdate?: (charts: ReportChartSetting[]) => Promise<unknown>;
  onClone?: (copy: ReportChartSetting, sourceId: ReportChartSetting['id']) => Promise<unknown>;
  onCancel: () => void;
}

/** Makes a chart, or changes one. */
export const CreateReportChartSettingsContainer = (_props: ChartFormProps) => null;
