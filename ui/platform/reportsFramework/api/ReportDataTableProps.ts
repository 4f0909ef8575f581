import type { RefObject } from 'react';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import type { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import type { SelectAllState } from '../model/reportConstants';
import type { ReportColumn, ReportDataRow, ReportDataTableSettings } from '../model/reportRecords';
import type { FilterTab } from './ReportActionsApi';
import type { ReportApiHandlers } from './ReportApiHandlers';
import type { ReportApiObjects, ReportApiValues } from './ReportApiProps';
import type { ReportResizeObserver } from './ReportResizeObserver';

type Values = Pick<
  ReportApiValues,
  | ('checkboxColumnsNames' | 'chartSelectors' | 'chartTypes' | 'columns' | 'customColumnsSettings')
  | ('data' | 'filterEdits' | 'filters' | 'frozenColumnsLimit' | 'groupColumnWidth' | 'groups')
  | ('hasRowSelectionColumn' | 'hasSelectedRows' | 'hasWideRowSelectionColumn' | 'layoutImpl')
  | ('isAdvancedCustomColumnEnabled' | 'isColumnBased' | 'isDeliverable' | 'isFilterPanelVisible')
  | ('isGroupingAllowed' | 'isRowActionsEnabled' | 'pagingSettings' | 'reportRowSelectionMode')
  | ('reportTitle' | 'selectAllState' | 'selectedFields' | 'selectors' | 'settingsId')
  | ('showCustomSettings' | 'sorting' | 'totals' | 'type' | 'visibleColumnLimit')
>;
type Handlers = Pick<
  ReportApiHandlers,
  | ('fieldsProvider' | 'onAddFrozenColumnsLimitMessage' | 'onAddPartialFreezeMessage')
  | ('onColumnFilterChange' | 'onColumnSettingsChange' | 'onColumnWidthChange')
  | ('onCustomColumnsUpdate' | 'onGroupBy' | 'onHideColumn' | 'onPaginationChange')
  | ('onRunReport' | 'onSaveReportColumnSettings' | 'onSelectAllStateChange')
  | ('onSelectedRowsAddOrRemove' | 'onSortChange' | 'onToggleFilterPanelVisible')
  | ('onToggleFreezeColumn' | 'onToggleGroupsExpand' | 'onToggleRowsExpand' | 'onUngroup')
>;
type Objects = Pick<
  ReportApiObjects,
  'reportContext' | 'withDataTableScrollPosition' | 'dataTableScrollableRef'
>;

/** What both tables take from the report. */
export interface ReportDataTableProps extends Values, Handlers, Objects {
  settings: ReportDataTableSettings;
  /** Also those that the table doesn't draw. */
  allColumns: ReportColumn[];
  /** The text of the report's key. */
  reportId: string;
  uniqueReportInstanceId: string;
  onApplyFilters: ReportApiHandlers['onApplyGlobalFilters'];
  onShowFiltersPanel?: (place?: { tab?: FilterTab; groupName?: string }) => void;
  /** Says aloud what became of a column. */
  onColumnOperationAnnounce?: (message: string) => void;
  convertersFactoryInstance: ConvertersFactory;
  filtersAppliedChecker: FiltersAppliedChecker;
  resizeObserver?: ReportResizeObserver;
  /** Takes the top element, whose height can be changed. */
  gridTableTopRef?: RefObject<HTMLElement | null>;

  isEmbeddedReport?: boolean;
  isRenderMobileVersion?: boolean;
  isLoading: boolean;
  isLoadingVisuallyHidden?: boolean;
  isLoadingPrevented: boolean;
  isBackgroundExportInProcess: boolean;
  /** There are no rows because they couldn't be had. The reason stands above. */
  isRunFailed?: boolean;
  /** A row on the page has actions, and the view shows them. */
  isRowActionsAvailable: boolean;
  isFreezeLimitReached: boolean;
  isCompactView: boolean;
}

/** What the wrappers of the tables add. */
export interface ReportTableFeatures {
  /** Those that no group uses. Of one that repeats, its parts. */
  visibleColumns: readonly ReportColumn[];
  groupedColumns: readonly ReportColumn[];
  onRowCheck: (row: ReportDataRow, isChecked: boolean) => void;
  onAllRowsCheck: (state: SelectAllState) => void;
}
