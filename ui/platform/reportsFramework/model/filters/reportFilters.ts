import type { ReportCustomFilter, ServerColumn } from '../../../services/reports/reportViewRecords';
import { getCustomColumnDataType, isCustomColumnName } from '../columns/customColumnNaming';
import type { ReportColumn, ReportColumnFilter } from '../reportRecords';
import { type FilterMap, getFilterKey } from './reportFilterUtils';

/** The filters, with the changed ones added or replaced. */
export const filtersChanged = (filters: FilterMap, changed: readonly ReportColumnFilter[]) => ({
  ...filters,
  ...Object.fromEntries(changed.map((filter) => [getFilterKey(filter), filter])),
});

/** The filters of the given columns, including all filters of columns that repeat ("Job 1", "Job 2"). */
export function removeOtherFilters(filters: FilterMap, allowedNames: readonly string[] = []) {
  const allowed = new Set(allowedNames);
  return Object.fromEntries(
    Object.entries(filters).filter(([key, { field_name = key }]) => allowed.has(field_name)),
  );
}

interface FieldSelection {
  selectedFieldsNames: readonly string[];
  selectedFieldsFormatsMap?: Readonly<Record<string, Pick<ServerColumn, 'format'>>>;
  columns: readonly ReportColumn[];
}

/** The columns whose filters can stay. A custom column loses its filter when its data type changes. */
export function getFiltersAllowedColumnsList({
  selectedFieldsNames,
  selectedFieldsFormatsMap = {},
  columns,
}: FieldSelection) {
  const byName = new Map(columns.map((column) => [column.name, column]));
  return selectedFieldsNames.filter((name) => {
    if (!isCustomColumnName(name)) return true;
    const before = getCustomColumnDataType(byName.get(name));
    const after = getCustomColumnDataType(selectedFieldsFormatsMap[name]);
    return !before || !after || before === after;
  });
}

/** Switches the custom filter on or off, which is a condition over several columns. */
export const setCustomFilterState = (
  customFilter: ReportCustomFilter | undefined,
  enabled: boolean,
): ReportCustomFilter => ({ ...customFilter, enabled });
