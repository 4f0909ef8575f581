import type { OrderEntry } from '../../../../ui/platform/services/reports/reportViewRecords';
import { findColumn } from './filterRows';
import { groupBy } from './groupBy';
import type { ReportColumn, Value } from './reportTypes';

const collator = new Intl.Collator('en', { numeric: true });

/** Sorts rows by several columns, the first one first. Equal rows keep their order. */
export function sortRows<Row>(
  rows: readonly Row[],
  columns: readonly ReportColumn<Row>[],
  orders: readonly OrderEntry[],
): readonly Row[] {
  // The last column is sorted first, since each further sort keeps the order of equal rows.
  return orders.toReversed().reduce((sorted, { field_name, index, is_descending }) => {
    const column = findColumn(columns, field_name, index);
    return column ? sortByColumn(sorted, column, is_descending) : sorted;
  }, rows);
}

/** Sorts the different values instead of the rows, since thousands of rows have few different values. */
function sortByColumn<Row>(
  rows: readonly Row[],
  { read }: ReportColumn<Row>,
  isDescending = false,
): readonly Row[] {
  const alike = groupBy(rows, read);
  const values = [...alike.keys()].sort(compareValues);
  return (isDescending ? values.reverse() : values).flatMap((value) => alike.get(value) ?? []);
}

/** Missing values come first. */
function compareValues(a: Value, b: Value) {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  return collator.compare(String(a ?? ''), String(b ?? ''));
}
