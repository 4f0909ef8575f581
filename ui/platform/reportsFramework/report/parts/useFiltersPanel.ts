import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ShowFiltersPanel } from '../../api/ShowFiltersPanel';
import { useOwnedReport } from '../../api/useReport';
import { isColumnFilterable } from '../../filters/columns/isColumnFilterable';
import { openFiltersPanel } from '../../filters/panel/openFiltersPanel';
import { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import { isLoadingPrevented, type ReportState } from '../../model/ReportState';

/** Lets all parts of a report open its filters, once their own inputs have handed over what was typed. */
export function useFiltersPanel() {
  const { getState, getHost, actions } = useOwnedReport();
  const { reportKey, uniqueReportInstanceId } = getHost();
  const [filtersAppliedChecker] = useState(() => new FiltersAppliedChecker());
  const onShowFiltersPanel: ShowFiltersPanel = useEvent(async ({ tab, groupName } = {}) => {
    await filtersAppliedChecker.waitUntilAllFiltersApplied();
    await openFiltersPanel(() => {
      const state = getState();
      return {
        reportKey,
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
    }, `${uniqueReportInstanceId}_report_filters_panel`);
  });
  return { onShowFiltersPanel, filtersAppliedChecker };
}

/** The first column of the group that can be filtered. */
function findFocusedField({ groups, columns }: ReportState, groupName?: string) {
  const group = groupName && groups?.find(({ name }) => name === groupName);
  if (!group) return undefined;
  return group.field_names?.find((name) =>
    columns.some((column) => column.name === name && isColumnFilterable(column)),
  );
}
