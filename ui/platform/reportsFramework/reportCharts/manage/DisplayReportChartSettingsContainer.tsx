import type { ChartsMessage } from '../data/ReportChartSettingsService';
import type { ReportChartSetting } from '../model/chartRecords';
import type { ChartFormProps } from '../settings/CreateReportChartSettingsContainer';

export interface ManageChartsProps
  extends Pick<
    ChartFormProps,
    | ('reportId' | 'settingsId' | 'fields' | 'columns' | 'selectors' | 'chartTypes')
    | ('chartSelectors' | 'onCreate' | 'onClone')
  > {
  chartSettings: readonly ReportChartSetting[];
  maxChartsPerReport?: number;
  onEdit: (charts: ReportChartSetting[]) => Promise<unknown>;
  /** Stores order and visibility, and takes the removed charts away. */
  onUpdate: (
    kept: readonly ReportChartSetting[],
    removed: readonly ReportChartSetting[],
  ) => Promise<{ chartSettings: readonly ReportChartSetting[]; messages: ChartsMessage[] }>;
  onCancel: (next?: { shouldOpenChartSettingsPanel?: boolean }) => void;
  onDisplayCreateReportChartSettingsPanel: (
    event: unknown,
    options?: { isCreatedChartVisible?: boolean; shouldOpenChartSettingsPanel?: boolean },
  ) => void;
}

/** Shows, hides, sorts and deletes the charts of a view. */
export const DisplayReportChartSettingsContainer = (_props: ManageChartsProps) => null;
