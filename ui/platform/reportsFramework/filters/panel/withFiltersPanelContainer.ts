/*
 * Connects the draft of the filters to the callbacks that the panel calls. Each callback replaces
 * the model through `change`, which also causes a render that hands out the new values. The report
 * itself sees nothing until `onApply` sends it the difference.
 */
import { useMemo } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import type { FilterTab } from '../../model/filters/FilterTab';
import { FiltersPanelState } from '../columns/FiltersPanelState';
import type { FiltersContainerProps, SuppliedFilters } from './filtersPanelProps';
import { useFiltersDraft } from './useFiltersDraft';
import { useSelectorsRefresh } from './useSelectorsRefresh';

/** Provides a component with a copy of a report's filters, which the user edits and applies. */
export const withFiltersPanelContainer = wrapper('withFiltersPanelContainer', useFilters);

function useFilters(props: FiltersContainerProps): SuppliedFilters {
  const { columns, filtersAppliedChecker, isLoadingPrevented } = props;
  const { newest, change } = useFiltersDraft(props);
  const refresh = useSelectorsRefresh(props.reportKey, newest, change);
  const model = newest.current;
  const { selectors: names, selectorsById } = model;
  // Names without a selector are skipped. The memo keeps the same array while only the tab or
  // other filters change.
  return {
    tab: model.selectedTab,
    filters: model.filtersConverted,
    selectors: useMemo(
      () => names.flatMap((name) => selectorsById[name] ?? []),
      [names, selectorsById],
    ),
    customFilter: model.customFilter,
    isCustomFilterEnabled: model.isCustomFilterEnabled,
    isCustomFilterUsageAllowed: model.isCustomFilterUsageAllowed,

    onApply: useEvent(async () => {
      // `newest.current` is read after the wait, so the difference includes what inputs hand over
      // meanwhile.
      await filtersAppliedChecker.waitUntilAllFiltersApplied();
      props.onApply(FiltersPanelState.calculateDiffToApply(newest.current));
      props.close?.();
    }),
    onCancel: useEvent(() => props.close?.()),
    onClearAllFilters: useEvent(async () => {
      // Waits first, since an input that still holds a change could otherwise bring its filter
      // back after the clearing.
      await filtersAppliedChecker.waitUntilAllFiltersApplied();
      change((prevState) => FiltersPanelState.clearAllFilters({ prevState, columns }));
    }),
    onTabChange: useEvent((tab) =>
      change((state) => ({ ...state, selectedTab: tab as FilterTab })),
    ),
    onFilterChange: useEvent((field, filterConfig) =>
      change((state) => {
        const { filtersConverted } = state;
        const params = { filterConfig, filtersConverted, isLoadingPrevented };
        const changed = FiltersPanelState.setColumnFilter({ field, params, columns });
        return { ...state, filtersConverted: changed };
      }),
    ),
    onSelectorChange: useEvent((name, parameters) => {
      change((state) => {
        // An unknown name leaves the model as it is, rather than adding an incomplete selector.
        const selector = state.selectorsById[name];
        if (!selector) return state;
        const changed = { ...state.selectorsById, [name]: { ...selector, parameters } };
        return { ...state, selectorsById: changed };
      });
      // Comes after the change, so that the check for dependent selectors sees the new values.
      refresh.afterChangeOf(name);
    }),
    onSelectorsRefresh: refresh.now,
    onCustomFilterChange: useEvent((tree) =>
      change(({ customFilter: before, ...state }) => {
        // `customFilter` was taken out of `state` above, so this result has no tree.
        if (!tree) return { ...state, isCustomFilterEnabled: false };
        // The first tree switches the custom filter on. Editing an existing tree that is switched
        // off leaves it off.
        const isCustomFilterEnabled = !before || state.isCustomFilterEnabled;
        return { ...state, isCustomFilterEnabled, customFilter: tree };
      }),
    ),
    onCustomFilterToggle: useEvent((isCustomFilterEnabled) =>
      change((state) => ({ ...state, isCustomFilterEnabled })),
    ),
  };
}
