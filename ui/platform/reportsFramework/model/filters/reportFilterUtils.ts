import { NO_VALUE_OPERATORS } from '../../../core/filters/filterOperators';
import type {
  FilterEntry,
  ReportFilterOperatorOption,
} from '../../../services/reports/reportViewRecords';
import { repeatableColumnName } from '../columns/repeatableColumnsUtils';
import {
  FILTER_STATUS,
  type FilterOperator,
  type ReportColumn,
  type ReportColumnFilter,
} from '../reportRecords';
import { DEFAULT_ENTRY_FILTERS, shallowEqualObjects } from './shallowEqualObjects';

export type FilterMap = Readonly<Record<string, ReportColumnFilter>>;
type FilteredColumn = Pick<ReportColumn, 'filter'>;

/** The name of the filter's column in the table. Columns that repeat ("Job 1", "Job 2") have an index. */
export const getFilterKey = ({ field_name, index }: Pick<FilterEntry, 'field_name' | 'index'>) =>
  repeatableColumnName(field_name, index);

export const getOperatorName = (operator?: FilterOperator | null) =>
  typeof operator === 'string' ? operator : operator?.name;

export const takesNoValue = (operator?: FilterOperator | null) =>
  Object.hasOwn(NO_VALUE_OPERATORS, getOperatorName(operator) ?? '');

const hasContent = (value: unknown) => value !== undefined && value !== null && value !== '';

export const hasFilterValues = (filter?: Pick<ReportColumnFilter, 'values'> | null) =>
  Array.isArray(filter?.values) && filter.values.some(hasContent);

/** Whether the filter lets every row pass. */
export function isEmptyFilter(filter?: ReportColumnFilter | null) {
  const name = getOperatorName(filter?.operator);
  if (name === undefined || name === NO_VALUE_OPERATORS.All) return true;
  return !takesNoValue(name) && !hasFilterValues(filter);
}

/** The operator that a column's filter has until the user selects another one. */
export const defaultOperator = (operators?: readonly ReportFilterOperatorOption[]) =>
  operators?.find(({ is_default }) => is_default) ?? operators?.[0];

/** Whether the filter has no value, and the operator with which a column's filter starts. */
export function isDefaultFilter({
  column,
  filterObj,
}: {
  column: FilteredColumn;
  filterObj?: ReportColumnFilter | null;
}) {
  const operator = defaultOperator(column.filter?.operators);
  return isEmptyFilter(filterObj) && getOperatorName(filterObj?.operator) === operator?.name;
}

export const isAppliedFilter = (filter: ReportColumnFilter) =>
  filter.status === FILTER_STATUS.MODIFIED || (!filter.status && !isEmptyFilter(filter));

export const hasAppliedFilters = (filters: FilterMap) =>
  Object.values(filters).some(isAppliedFilter);

/** The filters that apply, without their editing state. */
export const toAppliedFilters = (filters: FilterMap) =>
  Object.fromEntries(
    Object.entries(filters)
      .filter(([, filter]) => isAppliedFilter(filter))
      .map(([key, { field_name, operator, values, index }]) => [
        key,
        {
          field_name,
          operator: getWireOperator(operator),
          values,
          ...(index && { index }),
        },
      ]),
  );

/** The status of an edited filter. Only complete and valid filters are `MODIFIED`, and can apply. */
export function getEditedFilterStatus(filter: ReportColumnFilter) {
  if (filter.rawValuesErrors?.length) return FILTER_STATUS.NEW;
  if (!isEmptyFilter(filter)) return FILTER_STATUS.MODIFIED;
  return filter.rawValues?.length ? FILTER_STATUS.NEW : undefined;
}

interface FilterChange {
  filter?: ReportColumnFilter | null;
  newFilter: ReportColumnFilter;
  isLoadingPrevented?: boolean;
}

export function getFilterStatus({ filter, newFilter, isLoadingPrevented }: FilterChange) {
  if (isLoadingPrevented) return getEditedFilterStatus(newFilter);
  return filter?.status || (isEmptyFilter(filter) ? FILTER_STATUS.NEW : FILTER_STATUS.MODIFIED);
}

/** The initial state of a column filter's editor, which formats stored values itself. */
export function getFilterEditState(
  filter: ReportColumnFilter | null | undefined,
  column: FilteredColumn,
) {
  const { values, rawValues, rawValuesErrors } = filter ?? {};
  return {
    // The service may send null for an empty list.
    filterValue: { values: values ?? [], rawValues: rawValues ?? [], rawValuesErrors },
    appliedOperator: filter ? filter.operator : defaultOperator(column.filter?.operators),
  };
}

/** The filter in the service's format. A filter that wasn't edited is returned unchanged. */
export function stripFilterEditState(filter: ReportColumnFilter): ReportColumnFilter {
  const { status, rawValues, values, ...rest } = filter;
  const isEdited = Boolean(status || rawValues);
  if (takesNoValue(filter.operator)) return isEdited || values ? rest : filter;
  if (!isEdited) return filter;
  const isBlank = values?.length === 1 && values[0] === '';
  return { ...rest, values: isBlank ? [] : values };
}

/** The part of a filter that is sent when a report is run or saved. */
export function getFilterEntry(filter: ReportColumnFilter): FilterEntry {
  const { operator, ...entry } = stripFilterEditState(filter);
  return { ...entry, operator: getWireOperator(operator) };
}

const getWireOperator = (operator?: FilterOperator) =>
  typeof operator === 'string' ? { name: operator } : operator;

const COLUMN_FILTER_ENTRY_FILTERS = [
  ...DEFAULT_ENTRY_FILTERS,
  (_: string, value: unknown) => {
    const filter = value as ReportColumnFilter | null;
    return Boolean(filter?.status) || hasFilterValues(filter);
  },
];

/** Whether a change of filters requires that the rows are loaded again. */
export function areFiltersChanged(previous: FilterMap, next: FilterMap) {
  const filters = Object.entries(next);
  if (filters.some(([, { status }]) => status)) return false;
  const hasNewOperator = filters.some(([key, { values, operator }]) => {
    const old = previous[key];
    const isOtherOperator = getOperatorName(old?.operator) !== getOperatorName(operator);
    return values?.length === 0 && old && !old.values && isOtherOperator;
  });
  if (hasNewOperator) return true;
  const hasLostEmpty = Object.entries(previous).some(
    ([key, filter]) => !next[key] && !hasFilterValues(filter),
  );
  if (hasLostEmpty) return false;
  return !shallowEqualObjects(previous, next, {
    oneLevelDeep: true,
    objectEntryFilters: COLUMN_FILTER_ENTRY_FILTERS,
  });
}
