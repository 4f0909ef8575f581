import type { ReactNode } from 'react';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type {
  ReportCustomFilter,
  ReportExecutionSettings,
  ReportSchedule,
  ReportSelector,
  ReportSettingsResponse,
  ReportViewAttributes,
} from '../../services/reports/reportViewRecords';
import type { FieldsChange } from '../model/changes/columnChanges';
import type { ColumnFormatChange, FormatAttribute } from '../model/columns/columnFormats';
import type { AvailableFields } from '../model/columns/selectedColumns';
import type { FilterMap } from '../model/filters/reportFilterUtils';
import type { ReportState } from '../model/ReportState';
import type { SelectAllState } from '../model/reportConstants';
import type {
  CustomColumn,
  ReportColumn,
  ReportColumnFilter,
  ReportDataRow,
  ReportInlineMessage,
  ReportSortItem,
  RowSelectionKey,
} from '../model/reportRecords';
import type { ExportJob } from '../model/requests/ReportExportService';

/** What people say of a view when they save it, and whether it becomes a new one. */
export interface ViewToStore extends ReportViewAttributes {
  isCreateNew?: boolean;
  /** The new view is there already, from a save whose answer was lost. */
  madeId?: number;
  /** When the stored view was changed by others, as the user was told: this may be replaced. */
  seenVersion?: string;
}

export interface ViewSave {
  settingsState: ViewToStore;
  /** Runs the stored view, if it runs by itself. Otherwise it waits for its button. */
  needsRun?: boolean;
  isNavigateToNewView?: boolean;
}

/** What applies from now on. What is missing stays as it is. */
export interface FiltersChange {
  selectors?: ReportSelector[];
  /** All of them, by column. */
  filters?: FilterMap;
  custom_filter?: ReportCustomFilter;
}

export interface ExtraSettingsChange {
  /** Laid over those of the view. */
  extraExportSettings: Record<string, unknown>;
  columnsSettingsUpdates?: readonly {
    column: Pick<ReportColumn, 'name' | 'parentName'>;
    newFormat: ColumnFormatChange;
    formatAttrs?: readonly FormatAttribute[];
  }[];
}

type NamedColumn = Pick<ReportColumn, 'name'>;

/**
 * How the parts of a report change it. They stay the same for its life, and work on what it is at the time
 * of the call. Promises end with the change or the write, not with the rows, and reject with the reason.
 */
export interface ReportApiHandlers {
  // Runs
  onRunReport(): Promise<void>;
  /** Lets the host do its part before others ask for data, without a sign of loading. */
  onPreExecuteReport(): Promise<unknown>;
  /** Back to the view as it is stored. */
  onReset(options?: { isLoadDataRequired?: boolean }): Promise<void>;
  onPaginationChange(page: { pageNumber: number; rowsOnPage: number }): void;

  // Filters and order
  onSortChange(sorting: ReportSortItem[]): void;
  /** With `false`, the filters are only kept as typed. */
  onApplyGlobalFilters(change: FiltersChange, isApplied?: boolean): void;
  /** Those that change, and no others. */
  onColumnFilterChange(filters: readonly ReportColumnFilter[]): void;
  /** Drops what is typed and doesn't apply yet. */
  onColumnFilterCleanup(): void;
  onChangeCustomFilterToggle(isEnabled: boolean): void;
  onToggleFilterPanelVisible(): void;

  // Columns and groups
  /** Without a width, the column gets its own again. */
  onColumnWidthChange(column: Pick<ReportColumn, 'name' | 'parentName'>, width?: number): void;
  onColumnSettingsChange(
    column: Pick<ReportColumn, 'name' | 'parentName'>,
    newFormat: ColumnFormatChange,
    formatAttrs?: readonly FormatAttribute[],
    extraSettings?: ReportColumn['column_settings'],
  ): void;
  onHideColumn(name: string): Promise<void>;
  onToggleFreezeColumn(column: NamedColumn): Promise<void>;
  onGroupBy(column: ReportColumn): Promise<void>;
  /** One level for each column, in their order. */
  onReplaceGroups(columns: readonly ReportColumn[]): void;
  onUngroup(groupNames: readonly string[]): void;
  onSaveReportColumnSettings(change: FieldsChange): Promise<void>;
  onCustomColumnsUpdate(
    columns: readonly CustomColumn[],
    newNames: Readonly<Record<string, string>>,
  ): Promise<void>;
  /** All columns that the view could show. */
  fieldsProvider(): Promise<AvailableFields>;

  // Rows
  onSelectedRowsAddOrRemove(change: {
    isAdd: boolean;
    selectedRowsDelta: readonly RowSelectionKey[];
  }): void;
  onSelectAllStateChange(change: { selectAllState: SelectAllState }): void;
  onToggleGroupsExpand(change: { isCollapsed?: boolean; dataItem?: ReportDataRow }): void;
  onToggleRowsExpand(change: {
    isExpanded?: boolean;
    dataItem?: ReportDataRow;
    keyProp?: string;
  }): void;

  // Layout
  onChangeReportDataMode(mode: ReportDataMode): void;
  onReportTableHeightPercentChange(percent: number): void;

  // Saved views
  /** Resolves with the newest state. */
  onSaveReportSettings(save: ViewSave): Promise<ReportState>;
  onSaveReportSettingsAndRun(settingsState: ViewToStore): Promise<ReportState>;
  onPersistReportViewAttributes(settingsId: number, settingsState: ViewToStore): Promise<void>;
  onUpdatePersonalDefaultSetting(mark: { settingsId: number; isDefault: boolean }): Promise<void>;
  onSavedSettingsListUpdated(): Promise<void>;
  /** Asks first, if changes would be lost, and rejects when the user stays. */
  onOpenSavedSettingsById(settingsId: number): Promise<void>;
  onRunReportView(settingsId: number): Promise<void>;
  /** The view on the screen has been deleted. */
  onMarkViewAsDeleted(): void;
  onSaveScheduleSettings(schedule: ReportSchedule): Promise<void>;
  /** Resolves with the settings as they are now. */
  onApplyExtraSettings(change: ExtraSettingsChange): Promise<Record<string, unknown>>;
  onActiveEmailConfigChange(isActive: boolean): void;
  onSetIsDeliverWithPayrollEnabled(isEnabled: boolean): void;
  onChangeReportSaveViewWarnings(warnings: string[]): void;
  onClearReportSaveViewWarnings(): void;
  /** Whether leaving the report loses something. */
  onGetIsDirtyOrFilterChanged(): boolean;
  /** The view as the service has it. */
  onGetCurrentSettingsPersisted(): Promise<ReportSettingsResponse>;
  /** The view as a run sends it. */
  onGetCurrentViewSettingsDTO(): ReportExecutionSettings;
  /** Goes on at once, or after the user has decided about changes. */
  onCustomNavigateWithDirtyCheck(way: {
    isDirty: boolean;
    onProceed: () => unknown;
    content?: ReactNode;
  }): void;

  // Exports
  onLoadExportAssets(request?: { isAbortedFn?: () => boolean }): Promise<ExportJob>;
  onReportPrint(): Promise<void>;

  // Notes
  onRemoveMessage(message: Pick<ReportInlineMessage, 'key'>): void;
  onRemoveCompletedExportMessage(): void;
  onRemoveInProgressExportsMessages(): void;
  onAddFrozenColumnsLimitMessage(): void;
  onAddPartialFreezeMessage(message: string): void;
}
