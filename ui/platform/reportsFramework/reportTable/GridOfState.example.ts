import { createElement, useRef, useState } from 'react';
import type { ReportContext } from '../../components/lookupsReportBased/common/reportContract';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportDataTableProps } from '../api/ReportDataTableProps';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import {
  groupBy,
  toggleFreezeColumn,
  updateColumnSettings,
  updateFields,
} from '../model/changes/columnChanges';
import { toggleRowsExpand } from '../model/expandedRows';
import { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import { toggleGroupsExpand } from '../model/groupRows';
import { isLoading, type ReportState } from '../model/ReportState';
import { DEFAULT_DATA_TABLE_SETTINGS } from '../model/reportConstants';
import {
  addOrRemoveSelectedRows,
  changeSelectAllState,
  selectDataRows,
} from '../model/selection/rowSelection';
import { applyFilters, keepFilterEdits } from '../owner/filterChanges';
import { OverflowDataTable } from './OverflowDataTable';
import { ScrollableGridDataTable } from './ScrollableGridDataTable';

export type Change = (state: ReportState) => ReportState;
export const rowSelectionSettings = { mode: 'MULTI_SELECT' } as const;
const reportContext = {} as ReportContext;

export interface GridExampleProps {
  reportId: string;
  state: ReportState;
  change: (change: Change, isRun?: boolean) => void;
  convert: ConvertersFactory;
  isCompactView?: boolean;
  /** As a phone shows it. */
  isNarrow?: boolean;
}

/** The table of a state, with what can be done without its owner. */
export function GridOfState({
  reportId,
  state,
  change,
  convert,
  isCompactView = false,
  isNarrow = false,
}: GridExampleProps) {
  const scroller = useRef<HTMLElement>(null);
  const select = (changed: Partial<ReportState>) =>
    change((last) =>
      selectDataRows({
        prevState: { ...last, ...changed },
        rowSelectionSettings,
        isRecalculateSelectAll: !changed.selectAllState,
      }),
    );
  const [filtersAppliedChecker] = useState(() => new FiltersAppliedChecker());
  const handlers = {
    onApplyFilters: useEvent((given, isApplied = true) =>
      change(
        (last) =>
          isApplied ? applyFilters(last, given) : keepFilterEdits(last, given.filters ?? {}),
        isApplied,
      ),
    ),
    onToggleFilterPanelVisible: useEvent(() =>
      change((last) => ({ ...last, isFilterPanelVisible: !last.isFilterPanelVisible })),
    ),
    onSortChange: useEvent((sorting) => change((last) => ({ ...last, sorting }), true)),
    onToggleGroupsExpand: useEvent((toggle) =>
      change((prevState) => ({ ...prevState, data: toggleGroupsExpand({ prevState, ...toggle }) })),
    ),
    onToggleRowsExpand: useEvent((toggle) =>
      change((prevState) => ({ ...prevState, data: toggleRowsExpand({ prevState, ...toggle }) })),
    ),
    onColumnWidthChange: useEvent((column, width) =>
      change((last) => updateColumnSettings(last, column, { width: width ?? null }, ['width'])),
    ),
    onToggleFreezeColumn: useEvent(async (column) =>
      change((last) => toggleFreezeColumn(last, column), true),
    ),
    onSaveReportColumnSettings: useEvent(async (fields) =>
      change((last) => updateFields(last, fields), true),
    ),
    onGroupBy: useEvent(async (column) => change((last) => groupBy(last, [column]), true)),
    onUngroup: useEvent((names) =>
      change((last) => {
        const groups = last.groups?.filter(({ name }) => !names.includes(name));
        return { ...last, groups: groups?.map((group, level) => ({ ...group, level })) };
      }, true),
    ),
    onPaginationChange: useEvent((page) =>
      change((last) => ({ ...last, paging: { ...last.paging, ...page } }), true),
    ),
    onSelectedRowsAddOrRemove: useEvent(({ isAdd, selectedRowsDelta }) =>
      select({
        selectedRows: addOrRemoveSelectedRows({
          ...{ isAdd, selectedRowsDelta, rowSelectionSettings },
          selectedRowsCurrent: state.selectedRows,
        }),
      }),
    ),
    onSelectAllStateChange: useEvent(({ selectAllState }) => {
      const { data, selectedRows: selectedRowsCurrent } = state;
      const selectedRows = changeSelectAllState({
        ...{ data, selectedRowsCurrent, selectAllState, rowSelectionSettings },
      });
      select({ selectAllState, selectedRows });
    }),
  } satisfies Partial<ReportDataTableProps>;
  const props = {
    ...state,
    ...handlers,
    ...{ reportId, reportContext, isCompactView, filtersAppliedChecker },
    selectedFields: state.fields,
    allColumns: state.columns,
    settings: DEFAULT_DATA_TABLE_SETTINGS,
    uniqueReportInstanceId: reportId,
    pagingSettings: state.paging,
    hasRowSelectionColumn: state.__metadata?.hasRowSelectionColumn,
    reportRowSelectionMode: rowSelectionSettings.mode,
    convertersFactoryInstance: convert,
    dataTableScrollableRef: scroller,
    withDataTableScrollPosition: { scroll: () => {} },
    isGroupingAllowed: true,
    isRenderMobileVersion: isNarrow,
    isLoading: isLoading(state.loadingState),
    isRowActionsAvailable: state.data.some(({ rowActions }) => rowActions),
  } as unknown as ReportDataTableProps;
  return createElement(isNarrow ? OverflowDataTable : ScrollableGridDataTable, props);
}
