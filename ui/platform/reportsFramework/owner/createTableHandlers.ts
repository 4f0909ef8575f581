/*
 * Turns what the user does with a report's table into changes of the report's state. Most handlers
 * pass a function from the old state to the new one, and the object that receives it decides the
 * effect: `store` only updates the state, while `runner` can also run the view. Sorting and
 * grouping change which rows fall on a page, so they also go back to the first page. The handlers
 * read `store` when they are called, so one set of them serves the report for its whole life.
 */
import { localize } from '@tovu/i18n';
import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import { reset } from '../model/changes/changeTracking';
import {
  groupBy,
  toggleFreezeColumn,
  updateColumnSettings,
  updateCustomColumns,
  updateFields,
} from '../model/changes/columnChanges';
import {
  cleanUpColumnsFilterStatusesAndValues,
  setReportHeight,
} from '../model/changes/viewChanges';
import type { FormatAttribute } from '../model/columns/columnFormats';
import { toggleRowsExpand } from '../model/expandedRows';
import { filtersChanged, setCustomFilterState } from '../model/filters/reportFilters';
import { toggleGroupsExpand } from '../model/groupRows';
import { addInlineMessage, removeInlineMessage } from '../model/inlineMessages';
import { ReportLoadingState } from '../model/ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
import { deleteGroupsByNames, groupByAdditionalFields } from '../model/reportGroups';
import { changePagination, setFirstPage } from '../model/reportPaging';
import {
  addOrRemoveSelectedRows,
  changeSelectAllState,
  selectDataRows,
} from '../model/selection/rowSelection';
import { applyFilters, keepFilterEdits } from './filterChanges';
import type { ReportRunner } from './ReportRunner';
import type { ReportStore } from './ReportStore';
import './texts';

/** Format attributes that the service applies to the cells, so a change of them runs the view again. */
const CONTENT_ATTRIBUTES: readonly FormatAttribute[] = [
  ...(['custom_column', 'format_string', 'char_limit', 'currency_code'] as const),
];

/** A report's actions for runs, filters, columns, rows, the layout and messages. */
export function createTableHandlers(store: ReportStore, runner: ReportRunner) {
  // A request to run is ignored during a background export. The promise then resolves without a
  // run.
  const run = async () => {
    if (store.state.loadingState !== ReportLoadingState.BACKGROUND_EXPORT) await runner.runAgain();
  };
  const warn = (message: string) =>
    store.apply((prevState) => addInlineMessage({ prevState, message, messageType: 'warning' }));

  return {
    onRunReport: run,
    onPreExecuteReport: async () => ({ parameters: await runner.preExecute() }),
    // Without an argument, the reset also runs the view, and the promise resolves once the runner
    // has settled. With `isLoadDataRequired: false` only the state is reset and no run follows. A
    // deleted view takes neither path.
    async onReset({ isLoadDataRequired = true } = {}) {
      if (store.state.isViewDeleted) {
        // A deleted view has no stored state to which it could be reset, so the system view opens.
        const newSettingId = SYSTEM_DEFAULT_VIEW_ID;
        await store.props.onOpenSavedSettingsById({ newSettingId, isCheckDirty: false });
        return;
      }
      if (!isLoadDataRequired) return store.change(reset);
      runner.changeAndRun(reset);
      await runner.whenSettled();
    },
    onPaginationChange({ pageNumber, rowsOnPage }) {
      // A state without paging keeps it unset, because `changePagination` needs an existing value
      // to work on.
      runner.changeAndRun((state) => ({
        ...state,
        paging: state.paging && changePagination(state.paging, pageNumber, rowsOnPage),
      }));
    },

    onSortChange(sorting) {
      // After a new sort, the current page number would point to unrelated rows, so the user
      // starts again at the first page.
      runner.changeAndRun((state) => ({ ...state, sorting, paging: setFirstPage(state.paging) }));
    },
    // With `isApplied` set to false the edits are kept in the state without a run, and only the
    // `filters` part of the change is used. By default the whole change is applied and the view
    // runs.
    onApplyGlobalFilters(change, isApplied = true) {
      if (isApplied) runner.changeAndRun((state) => applyFilters(state, change));
      else store.change((state) => keepFilterEdits(state, change.filters ?? {}));
    },
    onColumnFilterChange(changed) {
      // The new filters are derived from the filters of the state passed in, not from a copy read
      // earlier, so two quick changes build on each other.
      runner.changeAndRun((state) =>
        applyFilters(state, { filters: filtersChanged(state.filters, changed) }),
      );
    },
    onColumnFilterCleanup: () => store.change(cleanUpColumnsFilterStatusesAndValues),
    onChangeCustomFilterToggle(isEnabled) {
      runner.changeAndRun((state) =>
        applyFilters(state, {
          custom_filter: setCustomFilterState(state.custom_filter, isEnabled),
        }),
      );
    },
    onToggleFilterPanelVisible() {
      store.change((state) => ({ ...state, isFilterPanelVisible: !state.isFilterPanelVisible }));
    },

    onColumnWidthChange(column, width) {
      // A width that is left out is stored as null. The width concerns only the layout, so the
      // change goes to the store and the view isn't run.
      const format = { width: width ?? null };
      store.change((state) => updateColumnSettings(state, column, format, ['width']));
    },
    onColumnSettingsChange(column, newFormat, formatAttrs, extraSettings) {
      // A missing `formatAttrs` counts as a change of every attribute, so the view runs. For
      // example, ['width'] matches no content attribute and needs no run, ['width', 'char_limit']
      // needs one, and undefined needs one too.
      const isOfContent = (name: FormatAttribute) => formatAttrs?.includes(name) ?? true;
      // Extra settings lead to a run whatever the attributes are.
      const isRunNeeded = extraSettings || CONTENT_ATTRIBUTES.some(isOfContent);
      const change: Parameters<typeof store.change>[0] = (state) =>
        updateColumnSettings(state, column, newFormat, formatAttrs, extraSettings);
      if (isRunNeeded) runner.changeAndRun(change);
      else store.change(change);
    },
    onHideColumn: (hidden) =>
      runner.changeColumns((state) =>
        updateFields(state, {
          selectedFieldsNames: state.fields.filter((name) => name !== hidden),
        }),
      ),
    onToggleFreezeColumn: (column) =>
      runner.changeColumns((state) => toggleFreezeColumn(state, column)),
    onGroupBy: (column) =>
      runner.changeColumns((state) => ({
        ...groupBy(state, [column]),
        paging: setFirstPage(state.paging),
      })),
    onReplaceGroups(columns) {
      // Only the names are taken from the passed columns. The grouping is built from them and the
      // current columns alone, so earlier groups that aren't passed again are dropped.
      const fieldNamesToGroupBy = columns.map(({ name }) => name);
      runner.changeAndRun((state) => ({
        ...state,
        groups: groupByAdditionalFields({ fieldNamesToGroupBy, visibleColumns: state.columns }),
        paging: setFirstPage(state.paging),
      }));
    },
    onUngroup(groupNamesToDelete) {
      runner.changeAndRun((state) => ({
        ...state,
        groups: deleteGroupsByNames({ groupNamesToDelete, groups: state.groups ?? [] }),
        paging: setFirstPage(state.paging),
      }));
    },
    onSaveReportColumnSettings(change) {
      const { selectedFieldsNames, selectedFieldsFormatsMap = {} } = change;
      const { fields } = store.state;
      // True if a field joins the view or a format defines a custom column. With the fields ['a',
      // 'b'], the selection ['b', 'a'] or ['a'] adds nothing, while ['a', 'c'] does.
      const isAdding =
        selectedFieldsNames.some((name) => !fields.includes(name)) ||
        Object.values(selectedFieldsFormatsMap).some(({ format }) => format?.custom_column);
      return runner.changeColumns((state, available) => updateFields(state, change, available), {
        isAdding,
      });
    },
    onCustomColumnsUpdate: (newCustomColumnsList, updatedCustomColumnNamesMap) =>
      runner.changeColumns(
        (reportState, available) =>
          updateCustomColumns(
            { reportState, newCustomColumnsList, updatedCustomColumnNamesMap },
            available,
          ),
        { isAdding: true },
      ),
    fieldsProvider: () => runner.loadFields(),

    onSelectedRowsAddOrRemove({ isAdd, selectedRowsDelta }) {
      const { rowSelectionSettings } = store;
      // Works in two steps within one update: the set of selected rows is computed first, and then
      // `selectDataRows` derives the rest of the selection state from it.
      store.select((state) => {
        const selectedRowsCurrent = state.selectedRows;
        const selectedRows = addOrRemoveSelectedRows({
          selectedRowsCurrent,
          isAdd,
          selectedRowsDelta,
          rowSelectionSettings,
        });
        // The new selection has to be in the state before `selectDataRows` gets it, or that step
        // would work with the outdated one.
        const prevState = { ...state, selectedRows };
        return selectDataRows({ prevState, rowSelectionSettings, isRecalculateSelectAll: true });
      });
    },
    onSelectAllStateChange({ selectAllState }) {
      const { rowSelectionSettings } = store;
      store.select((state) => {
        const { data, selectedRows: selectedRowsCurrent } = state;
        const selectedRows = changeSelectAllState({
          data,
          selectedRowsCurrent,
          selectAllState,
          rowSelectionSettings,
        });
        // The requested state goes in together with the rows it selects, and the recalculation
        // below then starts from both.
        const prevState = { ...state, selectedRows, selectAllState };
        return selectDataRows({ prevState, rowSelectionSettings, isRecalculateSelectAll: true });
      });
    },
    onToggleGroupsExpand(change) {
      // Expanding works on the rows that are already loaded. Only `data` is replaced, and no run
      // is needed.
      store.change((prevState) => ({
        ...prevState,
        data: toggleGroupsExpand({ prevState, ...change }),
      }));
    },
    onToggleRowsExpand(change) {
      store.change((prevState) => ({
        ...prevState,
        data: toggleRowsExpand({ prevState, ...change }),
      }));
    },

    onChangeReportDataMode(view_mode) {
      // Choosing the mode that is already set hands back the same state object instead of an equal
      // copy.
      runner.changeAndRun((state) =>
        state.view_mode === view_mode ? state : { ...state, view_mode },
      );
    },
    onReportTableHeightPercentChange: (percent) =>
      store.change((state) => setReportHeight(state, percent)),

    onRemoveMessage: (message) =>
      store.apply((prevState) => removeInlineMessage({ prevState, message })),
    onRemoveCompletedExportMessage: () =>
      store.apply((state) => ({ ...state, completedExportMessage: null })),
    onRemoveInProgressExportsMessages: () =>
      store.apply((state) => ({ ...state, inProgressExportsMessages: [] })),
    onAddFrozenColumnsLimitMessage: () => warn(localize('reports.noMorePinnedColumns')),
    onAddPartialFreezeMessage: warn,
  } satisfies Partial<ReportApiHandlers>;
}
