import type { OrderEntry } from '../../../../ui/platform/services/reports/reportViewRecords';
import { findColumn } from './filterRows';
import type { ReportColumn, Value } from './reportTypes';

const collator = new Intl.Collator('en', { numeric: true });

/** In the order of some columns, the first one first. Rows that are alike in all of them stay as they were. */
export function sortRows<Row>(
  rows: readonly Row[],
  columns: readonly ReportColumn<Row>[],
  orders: readonly OrderEntry[],
): readonly Row[] {
  const places = orders.flatMap(({ field_name, index, is_descending }) => {
    const column = findColumn(columns, field_name, index);
    return column ? [rankRows(rows, column, is_descending ? -1 : 1)] : [];
  });
  if (!places.length) return rows;
  const sorted = Uint32Array.from(rows, (_, index) => index).sort((a, b) => {
    for (const ranks of places) {
      const difference = (ranks[a] ?? 0) - (ranks[b] ?? 0);
      if (difference) return difference;
    }
    return a - b;
  });
  return Array.from(sorted, (index) => rows[index] as Row);
}

/** The place of each row's value among the different ones, so that thousands of rows compare numbers. */
function rankRows<Row>(rows: readonly Row[], { read }: ReportColumn<Row>, direction: 1 | -1) {
  const values = rows.map(read);
  const ranks = new Map(
    [...new Set(values)].sort(compareValues).map((value, rank) => [value, rank]),
  );
  return Int32Array.from(values, (value) => direction * (ranks.get(value) ?? 0));
}

/** What is missing comes first. */
function compareValues(a: Value, b: Value) {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  return collator.compare(String(a ?? ''), String(b ?? ''));
}
