/*
 * Renders a report table from a given state, with handlers that work out the next state in place
 * by means of the model's functions. Each handler wraps its arguments in a function from the last
 * state to the next one. `GridOfState` applies that function to the current state, stores the
 * result, and then tells the owner of it. The same handlers serve both the narrow and the wide
 * table.
 */
import { createElement } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import {
  groupBy,
  toggleFreezeColumn,
  updateColumnSettings,
  updateFields,
} from '../model/changes/columnChanges';
import { toggleRowsExpand } from '../model/expandedRows';
import { toggleGroupsExpand } from '../model/groupRows';
import type { ReportState } from '../model/ReportState';
import {
  addOrRemoveSelectedRows,
  changeSelectAllState,
  selectDataRows,
} from '../model/selection/rowSelection';
import { applyFilters, keepFilterEdits } from '../owner/filterChanges';
import { OverflowDataTable } from './OverflowDataTable';
import { ReportOfState } from './ReportOfState.example';
import { ScrollableGridDataTable } from './ScrollableGridDataTable';

export type Change = (state: ReportState) => ReportState;
export const rowSelectionSettings = { mode: 'MULTI_SELECT' } as const;

export interface GridExampleProps {
  reportId: string;
  state: ReportState;
  /**
   * The `setState` of React fits here too, since it accepts a function of the last state; it then
   * ignores `isRun`. Handlers for sorting, grouping and paging, among others, pass true for it,
   * while expanding rows leaves it undefined.
   */
  change: (change: Change, isRun?: boolean) => void;
  convert: ConvertersFactory;
  isCompactView?: boolean;
  /** Whether the narrow table is rendered, as on a phone. */
  isNarrow?: boolean;
}

/** A report's table for a given state, with those actions that only change the state. */
export function GridOfState({
  reportId,
  state,
  change,
  convert,
  isCompactView = false,
  isNarrow = false,
}: GridExampleProps) {
  const tellOwner = useEvent(change);
  return createElement(
    ReportOfState,
    {
      state,
      getActions: (getState, setState) =>
        createActions((apply, isRun) => {
          // The next state is computed once, and the owner gets a function that ignores its
          // argument and returns that very object. Were `apply` itself passed on, it would run a
          // second time on the owner's state and build a separate result.
          const next = apply(getState());
          setState(next);
          tellOwner(() => next, isRun);
        }),
      frame: {
        reportKey: reportId,
        uniqueReportInstanceId: reportId,
        convert,
        isCompactView,
        isRenderMobileVersion: isNarrow,
      },
    },
    createElement(isNarrow ? OverflowDataTable : ScrollableGridDataTable),
  );
}

function createActions(change: GridExampleProps['change']): Partial<ReportApiHandlers> {
  // The common end of both selection handlers: it merges what they changed into the last state,
  // then has `selectDataRows` bring the rows in line with it.
  const select = (getChange: (state: ReportState) => Partial<ReportState>) =>
    change((last) => {
      // Adding or removing rows returns no `selectAllState`, so the flag below is true and that
      // state is worked out again. A select-all change brings its own value, which makes the flag
      // false.
      const changed = getChange(last);
      return selectDataRows({
        prevState: { ...last, ...changed },
        rowSelectionSettings,
        isRecalculateSelectAll: !changed.selectAllState,
      });
    });
  return {
    // Filters that aren't applied are only kept as edits, and missing ones count as an empty set.
    // `isApplied` also serves as the run flag, so mere edits don't ask for a run.
    onApplyGlobalFilters: (given, isApplied = true) =>
      change(
        (last) =>
          isApplied ? applyFilters(last, given) : keepFilterEdits(last, given.filters ?? {}),
        isApplied,
      ),
    onToggleFilterPanelVisible: () =>
      change((last) => ({ ...last, isFilterPanelVisible: !last.isFilterPanelVisible })),
    onSortChange: (sorting) => change((last) => ({ ...last, sorting }), true),
    // Expanding only rewrites the rows that are already there, hence no run flag, here and in the
    // next handler.
    onToggleGroupsExpand: (toggle) =>
      change((prevState) => ({ ...prevState, data: toggleGroupsExpand({ prevState, ...toggle }) })),
    onToggleRowsExpand: (toggle) =>
      change((prevState) => ({ ...prevState, data: toggleRowsExpand({ prevState, ...toggle }) })),
    onColumnWidthChange: (column, width) =>
      change((last) => updateColumnSettings(last, column, { width: width ?? null }, ['width'])),
    onToggleFreezeColumn: async (column) =>
      change((last) => toggleFreezeColumn(last, column), true),
    onSaveReportColumnSettings: async (fields) =>
      change((last) => updateFields(last, fields), true),
    onGroupBy: async (column) => change((last) => groupBy(last, [column]), true),
    onUngroup: (names) =>
      change((last) => {
        // The remaining groups are numbered anew so that their levels have no gaps: if the group
        // at level 1 of 0, 1 and 2 is removed, the last one moves from 2 to 1. Without `groups`
        // the value stays undefined.
        const groups = last.groups?.filter(({ name }) => !names.includes(name));
        return { ...last, groups: groups?.map((group, level) => ({ ...group, level })) };
      }, true),
    // The given page is merged into the paging, so values it doesn't mention, such as the number
    // of rows in total, are kept.
    onPaginationChange: (page) =>
      change((last) => ({ ...last, paging: { ...last.paging, ...page } }), true),
    // The current selection is taken from the last state and not from the event, which brings only
    // the difference.
    onSelectedRowsAddOrRemove: ({ isAdd, selectedRowsDelta }) =>
      select(({ selectedRows: selectedRowsCurrent }) => ({
        selectedRows: addOrRemoveSelectedRows({
          isAdd,
          selectedRowsDelta,
          rowSelectionSettings,
          selectedRowsCurrent,
        }),
      })),
    onSelectAllStateChange: ({ selectAllState }) =>
      select(({ data, selectedRows: selectedRowsCurrent }) => ({
        selectAllState,
        selectedRows: changeSelectAllState({
          data,
          selectedRowsCurrent,
          selectAllState,
          rowSelectionSettings,
        }),
      })),
  };
}
