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

/** What the user has entered to save a view, and whether the save creates a new view. */
export interface ViewToStore extends ReportViewAttributes {
  isCreateNew?: boolean;
  /** The id of the new view, if an earlier save has created it but its response was lost. */
  madeId?: number;
  /** The version with changes of other users that this save may replace, as the user has confirmed. */
  seenVersion?: string;
}

export interface ViewSave {
  settingsState: ViewToStore;
  /** Whether the report's rows load again after the save. Some views wait for their run button instead. */
  needsRun?: boolean;
  isNavigateToNewView?: boolean;
}

/** Changes of a report's parameters, such as its period, and filters. Missing fields stay as they are. */
export interface FiltersChange {
  selectors?: ReportSelector[];
  /** All column filters of the view, by column. */
  filters?: FilterMap;
  custom_filter?: ReportCustomFilter;
}

export interface ExtraSettingsChange {
  /** Merged into the view's settings for exports, so missing settings stay as they are. */
  extraExportSettings: Record<string, unknown>;
  columnsSettingsUpdates?: readonly {
    column: Pick<ReportColumn, 'name' | 'parentName'>;
    newFormat: ColumnFormatChange;
    formatAttrs?: readonly FormatAttribute[];
  }[];
}

type NamedColumn = Pick<ReportColumn, 'name'>;

/**
 * The actions with which the components of a report change it. The functions stay the same, and use the
 * latest state when called. Promises of changes and writes don't wait until the rows have loaded, and reject
 * if the change fails.
 */
export interface ReportApiHandlers {
  // Callbacks that run the report
  onRunReport(): Promise<void>;
  /** Lets the page around the report prepare a run before charts load. Shows no loading indicator. */
  onPreExecuteReport(): Promise<unknown>;
  /** Resets the view to its stored state. */
  onReset(options?: { isLoadDataRequired?: boolean }): Promise<void>;
  onPaginationChange(page: { pageNumber: number; rowsOnPage: number }): void;

  // Callbacks that filter and sort the report
  onSortChange(sorting: ReportSortItem[]): void;
  /** If `isApplied` is `false`, the report remembers the typed column filters without applying them. */
  onApplyGlobalFilters(change: FiltersChange, isApplied?: boolean): void;
  /** Applies the given filters. All other column filters stay as they are. */
  onColumnFilterChange(filters: readonly ReportColumnFilter[]): void;
  /** Drops filter values that the user has typed, but not applied yet. */
  onColumnFilterCleanup(): void;
  onChangeCustomFilterToggle(isEnabled: boolean): void;
  onToggleFilterPanelVisible(): void;

  // Callbacks that change columns and groups
  /** Without a width, the column returns to its default width. */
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
  /** Groups the rows by the given columns, in their order. Removes all previous group levels. */
  onReplaceGroups(columns: readonly ReportColumn[]): void;
  onUngroup(groupNames: readonly string[]): void;
  onSaveReportColumnSettings(change: FieldsChange): Promise<void>;
  onCustomColumnsUpdate(
    columns: readonly CustomColumn[],
    newNames: Readonly<Record<string, string>>,
  ): Promise<void>;
  /** All columns that the view could show. */
  fieldsProvider(): Promise<AvailableFields>;

  // Callbacks that select rows, or expand rows and groups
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

  // Callbacks that change the layout
  onChangeReportDataMode(mode: ReportDataMode): void;
  onReportTableHeightPercentChange(percent: number): void;

  // Callbacks that open, save or delete saved views
  onSaveReportSettings(save: ViewSave): Promise<ReportState>;
  onSaveReportSettingsAndRun(settingsState: ViewToStore): Promise<ReportState>;
  onPersistReportViewAttributes(settingsId: number, settingsState: ViewToStore): Promise<void>;
  onUpdatePersonalDefaultSetting(mark: { settingsId: number; isDefault: boolean }): Promise<void>;
  onSavedSettingsListUpdated(): Promise<void>;
  /** Opens another saved view. Rejects if the user stays with the current one to keep unsaved changes. */
  onOpenSavedSettingsById(settingsId: number): Promise<void>;
  onRunReportView(settingsId: number): Promise<void>;
  /** Called when the visible view has been deleted. */
  onMarkViewAsDeleted(): void;
  onSaveScheduleSettings(schedule: ReportSchedule): Promise<void>;
  /** Resolves with the view's settings for exports, including the change. */
  onApplyExtraSettings(change: ExtraSettingsChange): Promise<Record<string, unknown>>;
  onActiveEmailConfigChange(isActive: boolean): void;
  onSetIsDeliverWithPayrollEnabled(isEnabled: boolean): void;
  onChangeReportSaveViewWarnings(warnings: string[]): void;
  onClearReportSaveViewWarnings(): void;
  /** Whether the user would lose unsaved changes by leaving the report. */
  onGetIsDirtyOrFilterChanged(): boolean;
  onGetCurrentSettingsPersisted(): Promise<ReportSettingsResponse>;
  /** The settings that are sent to run the view, including unsaved changes. */
  onGetCurrentViewSettingsDTO(): ReportExecutionSettings;
  /** Calls `onProceed`. If there are unsaved changes, the user is asked first, and may stay on the page. */
  onCustomNavigateWithDirtyCheck(way: {
    isDirty: boolean;
    onProceed: () => unknown;
    content?: ReactNode;
  }): void;

  // Callbacks that export the report
  onLoadExportAssets(request?: { isAbortedFn?: () => boolean }): Promise<ExportJob>;
  onReportPrint(): Promise<void>;

  // Callbacks for the messages above the report
  onRemoveMessage(message: Pick<ReportInlineMessage, 'key'>): void;
  onRemoveCompletedExportMessage(): void;
  onRemoveInProgressExportsMessages(): void;
  onAddFrozenColumnsLimitMessage(): void;
  onAddPartialFreezeMessage(message: string): void;
}
