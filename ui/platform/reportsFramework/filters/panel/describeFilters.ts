/*
 * Takes a snapshot of a report's state and turns it into the props of the filters panel. Edits in
 * the panel don't touch that state until `onApply` hands them to the report's own action. If the
 * panel is opened for a column group, the snapshot also names the column to focus.
 */
import type { FiltersPlace } from '../../api/ShowFiltersPanel';
import type { OwnedReport } from '../../api/useReport';
import type { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import { isLoadingPrevented, type ReportState } from '../../model/ReportState';
import { isColumnFilterable } from '../columns/isColumnFilterable';
import type { FiltersPanelProps } from './filtersPanelProps';

/** The props of the filters panel for the current state of a report. */
export function describeFilters(
  { getState, getHost, actions }: OwnedReport,
  filtersAppliedChecker: FiltersAppliedChecker,
  { tab, groupName }: FiltersPlace = {},
): FiltersPanelProps {
  // Read once, so that all props come from the same state.
  const state = getState();
  return {
    reportKey: getHost().reportKey,
    tab,
    filtersAppliedChecker,
    settingsId: state.settingsId,
    parameters: state.parameters,
    selectors: state.selectors,
    filters: state.filters,
    filterEdits: state.filterEdits,
    customFilter: state.custom_filter,
    columns: state.columns,
    groups: state.groups,
    isLoadingPrevented: isLoadingPrevented(state),
    onApply: actions.onApplyGlobalFilters,
    focusedFieldName: findFocusedField(state, groupName),
  };
}

/** The name of the first column in the group that supports filters. */
function findFocusedField({ groups, columns }: ReportState, groupName?: string) {
  // Without a group name, or with one that matches no group, no column gets the focus. Otherwise
  // the order of the group's `field_names` decides, not the order of `columns`.
  const group = groupName && groups?.find(({ name }) => name === groupName);
  if (!group) return undefined;
  return group.field_names?.find((name) =>
    columns.some((column) => column.name === name && isColumnFilterable(column)),
  );
}
