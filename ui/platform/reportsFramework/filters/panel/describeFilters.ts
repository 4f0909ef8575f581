import type { FiltersPlace } from '../../api/ShowFiltersPanel';
import type { OwnedReport } from '../../api/useReport';
import type { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import { isLoadingPrevented, type ReportState } from '../../model/ReportState';
import { isColumnFilterable } from '../columns/isColumnFilterable';
import type { FiltersPanelProps } from './filtersPanelProps';

/** What the panel takes of a report, as that is now. */
export function describeFilters(
  { getState, getHost, actions }: OwnedReport,
  filtersAppliedChecker: FiltersAppliedChecker,
  { tab, groupName }: FiltersPlace = {},
): FiltersPanelProps {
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

/** The first column of the group that can be filtered. */
function findFocusedField({ groups, columns }: ReportState, groupName?: string) {
  const group = groupName && groups?.find(({ name }) => name === groupName);
  if (!group) return undefined;
  return group.field_names?.find((name) =>
    columns.some((column) => column.name === name && isColumnFilterable(column)),
  );
}
