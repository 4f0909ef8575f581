import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import { FilterTab } from '../../api/ReportActionsApi';
import {
  defaultOperator,
  type FilterMap,
  getFilterStatus,
  getOperatorName,
} from '../../model/filters/reportFilterUtils';
import type { ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import {
  type PanelFilterNode,
  toPanelCustomFilter,
  toReportCustomFilter,
} from '../custom/customFilterTree';
import { getFilterOperatorKind } from './filterOperatorKinds';
import type { FilterEditValue } from './filterValueTypes';
import {
  findFilterErrors,
  getColumnByName,
  type PanelColumnFilter,
  type PanelFilterMap,
  toPanelFilters,
  toReportFilters,
} from './panelFilters';

type Columns = readonly ReportColumn[];

/** What the filters panel works on until somebody applies it. */
export interface FiltersPanelModel {
  selectorsById: Readonly<Record<string, ReportSelector>>;
  /** Their names, in the order in which they came. */
  selectors: readonly string[];
  filtersConverted: PanelFilterMap;
  selectedTab: FilterTab;
  isCustomFilterUsageAllowed: boolean;
  isCustomFilterEnabled: boolean;
  customFilter?: PanelFilterNode;
  /** As it came, with what only the service knows. */
  storedCustomFilter?: ReportCustomFilter | null;
  /** Its conditions as the panel began with them. */
  openedCustomFilter?: PanelFilterNode;
}

/** Whose filter changes. */
export interface FilteredField {
  fieldName: string;
  /** Of a part of a column that repeats. */
  fieldParentName?: string;
}

/** What an editor reports. */
export interface ColumnFilterChange extends Partial<FilterEditValue> {
  operator?: { name: string };
  index?: number;
}

interface ColumnFilterEdit {
  field: FilteredField;
  params: {
    filterConfig: ColumnFilterChange;
    filtersConverted: PanelFilterMap;
    isLoadingPrevented?: boolean;
  };
  columns: Columns;
}

interface Clearing {
  prevState: FiltersPanelModel;
  columns: Columns;
  groupedColumns?: Columns;
}

/** The rules of the panel's working copy. Each returns new records. */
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

  setColumnFilter({ field, params, columns }: ColumnFilterEdit): PanelFilterMap {
    const { fieldName, fieldParentName = fieldName } = field;
    const { filterConfig, filtersConverted, isLoadingPrevented } = params;
    const existing = filtersConverted[fieldName] ?? {
      ...{ field_name: fieldName, field_parent_name: fieldParentName },
      ...{ values: [''], rawValues: [], rawValuesErrors: [] },
    };
    const newFilter = FiltersPanelState.calculateFilterConfig({
      ...{ existingFilter: existing, newFilterConfig: filterConfig, fieldName, columns },
    });
    const status = getFilterStatus({ filter: existing, newFilter, isLoadingPrevented });
    return { ...filtersConverted, [fieldName]: { ...newFilter, status } };
  },

  /** Under another operator, the same text can be right or wrong. */
  calculateFilterConfig({
    existingFilter: { source: _, ...existing },
    newFilterConfig,
    fieldName,
    columns,
  }: {
    existingFilter: PanelColumnFilter;
    newFilterConfig: ColumnFilterChange;
    fieldName: string;
    columns: Columns;
  }): PanelColumnFilter {
    const filter = { ...existing, ...newFilterConfig };
    const before = getOperatorName(existing.operator);
    const { operator } = newFilterConfig;
    if (!before || !operator || operator.name === before) return filter;
    return {
      ...filter,
      rawValuesErrors: findFilterErrors(filter, getColumnByName(fieldName, columns)),
    };
  },

  /** A value goes, and its operator stays; one without a value filters by itself, and goes, too. */
  clearFilterValue({
    filter: { source: _, status: __, ...filter },
    column,
  }: {
    filter: PanelColumnFilter;
    column?: ReportColumn;
  }): PanelColumnFilter {
    const isKept = getFilterOperatorKind(getOperatorName(filter.operator)) !== 'NO_VALUE';
    const operator = isKept ? filter.operator : defaultOperator(column?.filter?.operators);
    return {
      ...filter,
      ...{ values: [], rawValues: [], rawValuesErrors: [] },
      operator: operator && { name: getOperatorName(operator) ?? '' },
    };
  },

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
    // As `undefined` it would take the report's own away.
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

/** A filter whose column has gone has nothing to go back to. */
export function clearFilters(
  filters: PanelFilterMap,
  { columns, groupedColumns = [] }: Omit<Clearing, 'prevState'>,
) {
  return Object.fromEntries(
    Object.entries(filters).flatMap(([name, filter]): [string, ReportColumnFilter][] => {
      const column = getColumnByName(name, columns, groupedColumns);
      return column ? [[name, FiltersPanelState.clearFilterValue({ filter, column })]] : [];
    }),
  );
}
