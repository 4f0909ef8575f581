import type { TableColumn, TableSortItem } from '../../table/TableColumn';
import { sortRows } from '../searchInMemory';

/** Sorts by each of the columns in turn, so that the last one decides. */
export function sortLookupData<Row extends object>(
  sorting: readonly TableSortItem[] | undefined,
  rows: readonly Row[],
) {
  const data = (sorting ?? []).reduce((sorted, item) => sortRows(sorted, [item]), rows);
  return { sorting, data };
}

export const isColumnName = (name: string, columns: readonly TableColumn[]) =>
  columns.some((column) => column.name === name);
