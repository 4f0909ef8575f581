import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import type { FilterTab } from '../model/filters/FilterTab';
import type { ReportState } from '../model/ReportState';
import type { ChartSettingDto, ReportChartSetting } from '../reportCharts/model/chartRecords';
import type { ViewToStore } from './ReportApiHandlers';

export const AddFieldsResult = {
  SUCCESS: 'SUCCESS',
  /** The report doesn't have some of them. */
  NOT_ALL_ADDED: 'NOT_ALL_ADDED',
} as const;
export type AddFieldsResult = keyof typeof AddFieldsResult;

/** By this, buttons of a host's own work a report. */
export interface ReportActionsApi {
  openAddRemoveColumns?(): void;
  openSorting?(): void;
  openGrouping?(): void;
  /** The host keeps the new chart itself. The form waits for it, and stays when that fails. */
  openNewChart(onCreate: (chart: ChartSettingDto) => unknown): void;
  openFilters?(tab: FilterTab): void;
  /** Stores the view as it is. The report goes on with the one it has. */
  saveAndRun(
    settingsState: ViewToStore,
    options?: { view_mode?: ReportState['view_mode'] },
  ): Promise<ReportState>;
  getCurrentSettingsPersisted(): Promise<ReportSettingsResponse>;
  /** Adds columns to those in sight, or else to those that can't be hidden. */
  addFields(names: readonly string[], isKeepCurrent?: boolean): Promise<AddFieldsResult>;
  /** Stores the chart as it is. */
  createChart(chartSetting: ChartSettingDto, settingsId: number): Promise<unknown>;
  deleteAllCharts(report: string, settingsId: number): Promise<unknown>;
  getRecommendedChartsByExisting(options: {
    existingCharts: readonly ChartSettingDto[];
    limit?: number;
  }): Promise<ReportChartSetting[]>;
}
