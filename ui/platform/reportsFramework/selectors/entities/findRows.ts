/*
 * Answers a table's request from rows in memory by filtering, then sorting, then cutting out the
 * requested page. The order matters: paging first would search only one page's rows.
 */
import { sortRows, takePage } from '../../../components/lookups/searchInMemory';
import { readField, type TableColumn } from '../../../components/table/TableColumn';
import type { PagedSearchRequest } from '../../../components/table/usePagedSearch';
import { containsIgnoreCase } from '../../../core/text/stringUtils';

export interface SearchedColumn extends TableColumn {
  notSearchable?: boolean;
}

/** Searches, sorts and pages rows that are already loaded, as a table requests. Only texts can match. */
export const findRows = <Row extends object>(
  rows: readonly Row[],
  columns: readonly SearchedColumn[],
  request: PagedSearchRequest,
) => takePage(sortRows(searchRows(rows, columns, request.q), request.sorting), request);

function searchRows<Row extends object>(
  rows: readonly Row[],
  columns: readonly SearchedColumn[],
  query: string,
) {
  const text = query.trim();
  // A query of only spaces counts as none and keeps every row.
  if (!text) return rows;
  // One matching column is enough. The number 12 isn't found by "12", unlike the text "A12".
  const names = columns.filter(({ notSearchable }) => !notSearchable).map(({ name }) => name);
  const contains = (value: unknown) => typeof value === 'string' && containsIgnoreCase(value, text);
  return rows.filter((row) => names.some((name) => contains(readField(row, name))));
}
