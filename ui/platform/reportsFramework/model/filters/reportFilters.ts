import type { ReportCustomFilter, ServerColumn } from '../../../services/reports/reportViewRecords';
import { getCustomColumnDataType, isCustomColumnName } from '../columns/customColumnNaming';
import type { ReportColumn, ReportColumnFilter } from '../reportRecords';
import { type FilterMap, getFilterKey } from './reportFilterUtils';

/** The filters with those that change. */
export const filtersChanged = (filters: FilterMap, changed: readonly ReportColumnFilter[]) => ({
  ...filters,
  ...Object.fromEntries(changed.map((filter) => [getFilterKey(filter), filter])),
});

/** The filters on the given columns. With one that repeats, those on its parts stay. */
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

/** The columns whose filters can stay: a custom column with other data needs a new one. */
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

/** The condition over several columns, switched on or off. */
export const setCustomFilterState = (
  customFilter: ReportCustomFilter | undefined,
  enabled: boolean,
): ReportCustomFilter => ({ ...customFilter, enabled });
