/*
 * Merges the filters with which a page opens its report into the report's state.
 * `addInitialFilters` applies the column filters first and hands the resulting state on to the
 * global filters. On the way, each column filter is checked, turned into the form the state uses
 * and laid over the view's own filters, which may first be neutralized. Input that can't be used
 * leads to a console warning, not to an exception.
 */
import { FILTER_OPERATORS } from '../../../core/filters/filterOperators';
import type { ReportState } from '../ReportState';
import { InitialFiltersMode } from '../reportConstants';
import type { ReportColumn, ReportColumnFilter } from '../reportRecords';
import {
  addInitialGlobalFilters,
  type InitialReportGlobalFilters,
} from '../selectors/initialGlobalFilters';
import {
  defaultOperator,
  type FilterMap,
  getOperatorName,
  hasFilterValues,
  takesNoValue,
} from './reportFilterUtils';

/**
 * `value` may be a single value or a list, and is left out for operators that take none.
 */
type InitialColumnFilter = readonly [column: string, operator: string, value?: unknown];

/** The column filters with which a page opens its report: a list, or the list's JSON text. */
export type InitialReportColumnFilters = string | readonly InitialColumnFilter[];

interface InitialColumnFilters {
  currentReportState: ReportState;
  initialReportColumnFilters?: InitialReportColumnFilters | null;
  isInitialLoad?: boolean;
  /**
   * If set, nothing is changed unless `isInitialLoad` is set too.
   */
  isApplyOnlyOnInitialLoad?: boolean;
  initialReportFiltersMode?: InitialFiltersMode | null;
}

export interface InitialFilters extends InitialColumnFilters {
  initialReportGlobalFilters?: InitialReportGlobalFilters | null;
}

/** The view with the filters and parameters with which a page opens its report. */
export const addInitialFilters = (filters: InitialFilters) =>
  addInitialGlobalFilters({ ...filters, reportState: addInitialColumnFilters(filters) });

/** Adds the filters with which a page opens its report to the view. Invalid filters are ignored. */
export function addInitialColumnFilters({
  currentReportState: state,
  initialReportColumnFilters: given,
  isInitialLoad = false,
  isApplyOnlyOnInitialLoad = false,
  initialReportFiltersMode,
}: InitialColumnFilters): ReportState {
  const isClean = initialReportFiltersMode === InitialFiltersMode.CLEAN_OTHER_FILTERS;
  // Without given filters there is still work to do in the clean mode, since the view's own
  // filters must be neutralized. Otherwise the same state object is returned.
  if ((isApplyOnlyOnInitialLoad && !isInitialLoad) || (!given && !isClean)) return state;
  const { columns, filters } = state;
  try {
    // Parsed JSON can have any shape, so the result stays `unknown` until it has proved to be a
    // list. Missing filters count as an empty list.
    const entries: unknown = typeof given === 'string' ? JSON.parse(given) : (given ?? []);
    if (!Array.isArray(entries)) {
      console.warn('Unknown format of initialReportColumnFilters', given);
      return state;
    }
    // Unusable entries are dropped one by one, each with its own warning, and the rest still
    // apply. If a column occurs twice, its last entry wins.
    const added = entries
      .filter((entry) => isUsable(entry, columns))
      .map((entry) => [entry[0], toFilter(entry)]);
    const others = cleanupFilters({ filters, initialReportFiltersMode, columns });
    // The page's filters are spread last, so they replace those of the view that have the same
    // key.
    return { ...state, filters: { ...others, ...Object.fromEntries(added) } };
  } catch (error) {
    // An error, such as text that isn't JSON, discards the whole list. The view's filters then
    // stay as they were, even in the clean mode.
    console.warn('initialReportColumnFilters is ignored.', error);
    return state;
  }
}

function isUsable([name, operator, value]: InitialColumnFilter, columns: readonly ReportColumn[]) {
  // Only the first problem is reported. The column is checked before the operator, and the
  // operator before the value.
  const problem = findProblem();
  if (problem) console.warn(problem);
  return !problem;

  function findProblem() {
    if (!columns.some((column) => column.name === name)) {
      return `'${name}' doesn't exist in current report view.`;
    }
    // The operator has to be a known one, but it need not be among those the column offers.
    if (!Object.values<string>(FILTER_OPERATORS).includes(operator)) {
      return `Operator '${operator}' is invalid for '${name}'.`;
    }
    if (value && takesNoValue(operator)) {
      return `Operator '${operator}' doesn't support value '${value}'.`;
    }
    return undefined;
  }
}

/**
 * Values become texts. A blank next to a usable value is kept as an empty text: `['Ann', null]`
 * gives `['Ann', '']`.
 */
const toFilter = ([field_name, operator, value]: InitialColumnFilter): ReportColumnFilter => ({
  field_name,
  operator: { name: operator },
  values: normalizeFilterValues(value).map((one) => String(one ?? '')),
});

/**
 * 0 and `false` are not blank, so they can be filtered by.
 */
const isBlank = (value: unknown) => value === undefined || value === null || value === '';

/**
 * Wraps a single value in a list. If all values are blank, the result is an empty list, which
 * stands for a filter without values.
 */
export function normalizeFilterValues(value: unknown): readonly unknown[] {
  const values = Array.isArray(value) ? value : [value];
  return values.every(isBlank) ? [] : values;
}

interface Cleanup {
  filters: FilterMap;
  initialReportFiltersMode?: InitialFiltersMode | null;
  columns: readonly ReportColumn[];
}

/** The filters of a view. In the mode CLEAN_OTHER_FILTERS they are changed so that every row passes. */
export function cleanupFilters({ filters, initialReportFiltersMode, columns }: Cleanup): FilterMap {
  if (initialReportFiltersMode !== InitialFiltersMode.CLEAN_OTHER_FILTERS) return filters;
  return Object.fromEntries(
    Object.entries(filters).map(([key, filter]) => [key, neutralize(filter, columns)]),
  );
}

function neutralize(filter: ReportColumnFilter, columns: readonly ReportColumn[]) {
  // A filter that takes values is put out of force by removing them. One like `is null` works
  // without values, so its operator has to change.
  if (!takesNoValue(filter.operator)) {
    // There is nothing to remove, so the filter object itself is returned.
    if (!hasFilterValues(filter)) return filter;
    const { values: _, rawValues: __, ...rest } = filter;
    return rest;
  }
  const column = columns.find(({ name }) => name === filter.field_name);
  const operator = defaultOperator(column?.filter?.operators);
  // The filter of a column that no longer exists stays as it is, since it hides no rows.
  if (!operator || operator.name === getOperatorName(filter.operator)) return filter;
  // The column's default operator takes over by name only. Other properties of the filter are
  // kept.
  return { ...filter, operator: { name: operator.name } };
}
