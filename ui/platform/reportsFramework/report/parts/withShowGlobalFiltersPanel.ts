/*
 * Wraps a component so that it gets a function for opening the filters panel and the checker that
 * this function waits for. Opening takes three steps: wait for the inputs, gather the panel's
 * props from the report, and choose the field to focus.
 */
import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import type { ReportApiProps } from '../../api/ReportApiProps';
import type { FiltersPlace } from '../../api/ShowFiltersPanel';
import { isColumnFilterable } from '../../filters/columns/isColumnFilterable';
import type { FiltersPanelProps } from '../../filters/panel/filtersPanelProps';
import { openFiltersPanel } from '../../filters/panel/openFiltersPanel';
import { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import { ReportLoadingState } from '../../model/ReportState';

type FilteredReport = Pick<
  ReportApiProps,
  | ('groups' | 'reportKey' | 'settingsId' | 'customFilter' | 'columns' | 'filters' | 'filterEdits')
  | ('selectors' | 'uniqueReportInstanceId' | 'parameters' | 'loadingState')
  | 'onApplyGlobalFilters'
>;

/** Lets all parts of a report open its filters, once their own inputs have handed over what was typed. */
export const withShowGlobalFiltersPanel = wrapper('withShowGlobalFiltersPanel', useFiltersPanel);

function useFiltersPanel(report: FilteredReport) {
  // One checker for the life of the component, handed to both the wrapped component and the panel.
  const [filtersAppliedChecker] = useState(() => new FiltersAppliedChecker());
  const getPanelProps = useEvent(
    ({ tab, groupName }: FiltersPlace): FiltersPanelProps => ({
      ...{ ...pickFilters(report), tab, filtersAppliedChecker },
      focusedFieldName: findFocusedField(report, groupName),
    }),
  );
  // The place can be omitted; then neither a tab nor a focused field is given.
  const onShowFiltersPanel = useEvent(async ({ tab, groupName }: FiltersPlace = {}) => {
    // Has to come before opening, or the panel could start from filters that lack what was just
    // typed.
    await filtersAppliedChecker.waitUntilAllFiltersApplied();
    // Passes a function, so the props are gathered only when asked for. The id contains the
    // report's instance, which keeps the panels of two reports apart.
    await openFiltersPanel(
      () => getPanelProps({ tab, groupName }),
      `${report.uniqueReportInstanceId}_report_filters_panel`,
    );
  });
  return { onShowFiltersPanel, filtersAppliedChecker };
}

/**
 * Picks by name, so other props of the report don't reach the panel.
 */
const pickFilters = (report: FilteredReport) => ({
  reportKey: report.reportKey,
  settingsId: report.settingsId,
  parameters: report.parameters,
  selectors: report.selectors,
  filters: report.filters,
  filterEdits: report.filterEdits,
  customFilter: report.customFilter,
  columns: report.columns,
  groups: report.groups,
  isLoadingPrevented: report.loadingState === ReportLoadingState.LOADING_PREVENTED,
  onApply: report.onApplyGlobalFilters,
});

/** The first column of the group that can be filtered. */
function findFocusedField({ groups, columns }: FilteredReport, groupName?: string) {
  // A missing name or an unknown group leads to no focus.
  const group = groupName && groups?.find(({ name }) => name === groupName);
  if (!group) return undefined;
  // The group's own order decides. If it lists A and B and only B can be filtered, B is found.
  return group.field_names?.find((name) =>
    columns.some((column) => column.name === name && isColumnFilterable(column)),
  );
}
