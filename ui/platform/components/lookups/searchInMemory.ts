import { compareTexts } from '../../core/text/compareTexts';
import { readField, type TableSortItem } from '../table/TableColumn';
import type { PagedSearchRequest } from '../table/usePagedSearch';

/* Helpers for lookups whose whole list is loaded, so that searching needs no request. */

/** Sorts by the first of the given columns. Rows with equal values keep their order. */
export function sortRows<Row extends object>(
  rows: readonly Row[],
  [order]: readonly TableSortItem[] = [],
): readonly Row[] {
  if (!order) return rows;
  const direction = order.isDescending ? -1 : 1;
  const read = (row: Row) => readField(row, order.name) ?? '';
  return rows.toSorted((a, b) => {
    const [left, right] = [read(a), read(b)];
    const difference =
      typeof left === 'number' && typeof right === 'number'
        ? left - right
        : compareTexts(String(left), String(right));
    return direction * difference;
  });
}

/** The page that a table requests, out of all matching rows. */
export function takePage<Row extends object>(
  rows: readonly Row[],
  { pagination: { pageNumber, rowsOnPage } }: PagedSearchRequest,
) {
  const first = (pageNumber - 1) * rowsOnPage;
  return {
    data: rows.slice(first, first + rowsOnPage),
    pagination: { pageNumber, rowsOnPage, totalRows: rows.length },
  };
}
