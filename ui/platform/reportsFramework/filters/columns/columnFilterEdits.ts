import {
  defaultOperator,
  getFilterStatus,
  getOperatorName,
} from '../../model/filters/reportFilterUtils';
import type { FilterOperator, ReportColumn, ReportColumnFilter } from '../../model/reportRecords';
import { getFilterOperatorKind } from './filterOperatorKinds';
import type { FilterEditValue } from './filterValueTypes';
import {
  findFilterErrors,
  getColumnByName,
  type PanelColumnFilter,
  type PanelFilterMap,
} from './panelFilters';

type Columns = readonly ReportColumn[];

/** The column whose filter changes. */
export interface FilteredField {
  fieldName: string;
  /** For columns that repeat, such as "Job 1" and "Job 2", the name that they share. */
  fieldParentName?: string;
}

/** A change of a filter, as its editor reports it. */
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

export interface ClearedColumns {
  columns: Columns;
  groupedColumns?: Columns;
}

export function setColumnFilter({ field, params, columns }: ColumnFilterEdit): PanelFilterMap {
  const { fieldName, fieldParentName = fieldName } = field;
  const { filterConfig, filtersConverted, isLoadingPrevented } = params;
  const existing = filtersConverted[fieldName] ?? {
    field_name: fieldName,
    field_parent_name: fieldParentName,
    values: [''],
    rawValues: [],
    rawValuesErrors: [],
  };
  const newFilter = calculateFilterConfig({
    existingFilter: existing,
    newFilterConfig: filterConfig,
    fieldName,
    columns,
  });
  const status = getFilterStatus({ filter: existing, newFilter, isLoadingPrevented });
  return { ...filtersConverted, [fieldName]: { ...newFilter, status } };
}

/** Merges a change into a filter. With another operator, the text is validated again. */
export function calculateFilterConfig({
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
  if (!before || !operator) return filter;
  // The stored operator is preserved, since it may have fields that the editor doesn't know.
  if (operator.name === before) return { ...filter, operator: toOperatorRecord(existing.operator) };
  return {
    ...filter,
    rawValuesErrors: findFilterErrors(filter, getColumnByName(fieldName, columns)),
  };
}

/** Removes the value and preserves the operator. An operator that needs no value is reset, too. */
export function clearFilterValue({
  filter: { source: _, status: __, ...filter },
  column,
}: {
  filter: PanelColumnFilter;
  column?: ReportColumn;
}): PanelColumnFilter {
  const isKept = getFilterOperatorKind(getOperatorName(filter.operator)) !== 'NO_VALUE';
  const operator = isKept
    ? toOperatorRecord(filter.operator)
    : toOperatorRecord(defaultOperator(column?.filter?.operators)?.name);
  return { ...filter, values: [], rawValues: [], rawValuesErrors: [], operator };
}

const toOperatorRecord = (operator?: FilterOperator) =>
  typeof operator === 'string' ? { name: operator } : operator;

/** Clears all filters. If a filter's column no longer exists, the whole filter is removed. */
export function clearFilters(
  filters: PanelFilterMap,
  { columns, groupedColumns = [] }: ClearedColumns,
) {
  return Object.fromEntries(
    Object.entries(filters).flatMap(([name, filter]): [string, ReportColumnFilter][] => {
      const column = getColumnByName(name, columns, groupedColumns);
      return column ? [[name, clearFilterValue({ filter, column })]] : [];
    }),
  );
}
