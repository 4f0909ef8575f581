import type { OrderEntry } from '../../../../ui/platform/services/reports/reportViewRecords';
import { findColumn } from './filterRows';
import { groupBy } from './groupBy';
import type { ReportColumn, Value } from './reportTypes';

const collator = new Intl.Collator('en', { numeric: true });

/** In the order of some columns, the first one first. Rows that are alike in all of them stay as they were. */
export function sortRows<Row>(
  rows: readonly Row[],
  columns: readonly ReportColumn<Row>[],
  orders: readonly OrderEntry[],
): readonly Row[] {
  // The last column first: each further one keeps the order that is there where it finds rows alike.
  return orders.toReversed().reduce((sorted, { field_name, index, is_descending }) => {
    const column = findColumn(columns, field_name, index);
    return column ? sortByColumn(sorted, column, is_descending) : sorted;
  }, rows);
}

/** Puts rows of the same value together, as columns of thousands of rows have few different values. */
function sortByColumn<Row>(
  rows: readonly Row[],
  { read }: ReportColumn<Row>,
  isDescending = false,
): readonly Row[] {
  const alike = groupBy(rows, read);
  const values = [...alike.keys()].sort(compareValues);
  return (isDescending ? values.reverse() : values).flatMap((value) => alike.get(value) ?? []);
}

/** What is missing comes first. */
function compareValues(a: Value, b: Value) {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  return collator.compare(String(a ?? ''), String(b ?? ''));
}
