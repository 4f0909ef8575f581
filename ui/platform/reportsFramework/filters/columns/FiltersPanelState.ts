import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import { FilterTab } from '../../model/filters/FilterTab';
import type { FilterMap } from '../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../model/reportRecords';
import {
  type PanelFilterNode,
  toPanelCustomFilter,
  toReportCustomFilter,
} from '../custom/customFilterTree';
import {
  type ClearedColumns,
  calculateFilterConfig,
  clearFilters,
  clearFilterValue,
  setColumnFilter,
} from './columnFilterEdits';
import {
  getColumnByName,
  type PanelFilterMap,
  toPanelFilters,
  toReportFilters,
} from './panelFilters';

type Columns = readonly ReportColumn[];

/** The filters as the user edits them in the panel, until they are applied. */
export interface FiltersPanelModel {
  selectorsById: Readonly<Record<string, ReportSelector>>;
  /** The names of the selectors above the report, such as its period, in the order of the service. */
  selectors: readonly string[];
  filtersConverted: PanelFilterMap;
  selectedTab: FilterTab;
  isCustomFilterUsageAllowed: boolean;
  isCustomFilterEnabled: boolean;
  customFilter?: PanelFilterNode;
  /** The custom filter as it is stored, also with fields that the client doesn't know. */
  storedCustomFilter?: ReportCustomFilter | null;
  /** The conditions of the custom filter when the panel opened, to detect changes. */
  openedCustomFilter?: PanelFilterNode;
}

interface Clearing extends ClearedColumns {
  prevState: FiltersPanelModel;
}

/** Creates and changes the state of the filters panel. Each function returns a new state. */
export const FiltersPanelState = {
  buildInitialState({
    selectors,
    customFilter,
    tab = FilterTab.GLOBAL,
    filters,
    columns,
  }: {
    selectors: readonly ReportSelector[];
    customFilter?: ReportCustomFilter | null;
    tab?: FilterTab;
    filters: FilterMap;
    columns?: Columns;
  }): FiltersPanelModel {
    const tree = customFilter?.filter && toPanelCustomFilter(customFilter.filter);
    return {
      selectorsById: Object.fromEntries(selectors.map((selector) => [selector.name, selector])),
      selectors: selectors.map(({ name }) => name),
      filtersConverted: toPanelFilters(filters, columns),
      selectedTab: tab,
      isCustomFilterUsageAllowed: Boolean(customFilter),
      isCustomFilterEnabled: Boolean(customFilter?.enabled),
      storedCustomFilter: customFilter,
      ...(tree && { customFilter: tree, openedCustomFilter: tree }),
    };
  },

  setColumnFilter,
  calculateFilterConfig,
  clearFilterValue,

  clearFilter({ prevState, filterName, ...lists }: Clearing & { filterName: string }) {
    const filter = prevState.filtersConverted[filterName];
    if (!filter) return prevState;
    const cleared = clearFilters({ [filterName]: filter }, lists);
    const { [filterName]: _, ...others } = prevState.filtersConverted;
    return { ...prevState, filtersConverted: { ...others, ...cleared } };
  },

  clearAllFilters: ({ prevState, ...lists }: Clearing): FiltersPanelModel => ({
    ...prevState,
    filtersConverted: clearFilters(prevState.filtersConverted, lists),
  }),

  getColumnByName,

  calculateDiffToApply: (model: Omit<FiltersPanelModel, 'selectedTab'>) => ({
    selectors: model.selectors.flatMap((name) => model.selectorsById[name] ?? []),
    filters: toReportFilters(model.filtersConverted),
    // Left out if custom filters aren't allowed: `undefined` would remove the report's custom filter.
    ...(model.isCustomFilterUsageAllowed && { custom_filter: toCustomFilter(model) }),
  }),
};

function toCustomFilter({
  isCustomFilterEnabled,
  customFilter,
  storedCustomFilter,
  openedCustomFilter,
}: Omit<FiltersPanelModel, 'selectedTab'>): ReportCustomFilter {
  const { filter, ...stored } = storedCustomFilter ?? {};
  const isSwitched = Boolean(stored.enabled) !== isCustomFilterEnabled;
  return {
    ...stored,
    ...((isSwitched || !storedCustomFilter) && { enabled: isCustomFilterEnabled }),
    ...(customFilter
      ? {
          filter: customFilter === openedCustomFilter ? filter : toReportCustomFilter(customFilter),
        }
      : filter === null && { filter }),
  };
}
