import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import type { FilterTab } from '../model/filters/FilterTab';
import type { ReportState } from '../model/ReportState';
import type { ChartSettingDto, ReportChartSetting } from '../reportCharts/model/chartRecords';
import type { ViewToStore } from './ReportApiHandlers';

export const AddFieldsResult = {
  SUCCESS: 'SUCCESS',
  /** The report doesn't have some of the columns that the page around it wanted to add. */
  NOT_ALL_ADDED: 'NOT_ALL_ADDED',
} as const;
export type AddFieldsResult = keyof typeof AddFieldsResult;

/** Lets the page around a report control the report with the page's own buttons. */
export interface ReportActionsApi {
  openAddRemoveColumns?(): void;
  openSorting?(): void;
  openGrouping?(): void;
  /** The page around the report stores the new chart in `onCreate`. If that fails, the form stays open. */
  openNewChart(onCreate: (chart: ChartSettingDto) => unknown): void;
  openFilters?(tab: FilterTab): void;
  /** Stores the view, and resolves with its new state. Despite the name, the report doesn't run. */
  saveAndRun(
    settingsState: ViewToStore,
    options?: { view_mode?: ReportState['view_mode'] },
  ): Promise<ReportState>;
  getCurrentSettingsPersisted(): Promise<ReportSettingsResponse>;
  /** Adds columns to the visible ones. With `false`, replaces all visible columns that can be hidden. */
  addFields(names: readonly string[], isKeepCurrent?: boolean): Promise<AddFieldsResult>;
  /** Stores a new chart in the view with the id `settingsId`. */
  createChart(chartSetting: ChartSettingDto, settingsId: number): Promise<unknown>;
  deleteAllCharts(report: string, settingsId: number): Promise<unknown>;
  getRecommendedChartsByExisting(options: {
    existingCharts: readonly ChartSettingDto[];
    limit?: number;
  }): Promise<ReportChartSetting[]>;
}
