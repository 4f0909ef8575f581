import {
  flattenRepeatableColumns,
  repeatableColumnName,
} from '../../model/columns/repeatableColumnsUtils';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import type { ReportColumn, ReportSortItem } from '../../model/reportRecords';

/** One level of sorting. Until it has a column, it sorts by nothing. */
export type SortLevel = Partial<ReportSortItem>;

export type SortOption = Pick<ReportColumn, 'name' | 'label' | 'sortable' | 'parentName' | 'index'>;

export const createSortOptions = (columns: readonly ReportColumn[]): SortOption[] =>
  flattenRepeatableColumns({ columns }).map((column) => ({
    ...column,
    label: getColumnLabel(column),
  }));

/** The name of the option that is selected in a sort level. */
export const getOptionName = ({ name, index }: SortLevel) =>
  name ? repeatableColumnName(name, index) : '';

/** The columns for a sort level: its own, and those that no other level uses. */
export function listLevelOptions(
  level: SortLevel,
  sorting: readonly SortLevel[],
  options: readonly SortOption[],
) {
  const taken = new Set(sorting.map(getOptionName));
  const own = getOptionName(level);
  return [
    ...options.filter(({ name, sortable }) => sortable && !taken.has(name)),
    ...options.filter(({ name }) => name === own),
  ];
}

export const toSortItem = ({ name, parentName, index }: SortOption): ReportSortItem => ({
  name: index === undefined ? name : (parentName ?? name),
  ...(index !== undefined && { index }),
  isDescending: false,
});

export const hasColumn = (level: SortLevel): level is ReportSortItem => Boolean(level.name);
