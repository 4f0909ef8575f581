import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../reportRecords';

export const hasRepeatableColumns = (columns: readonly Pick<ReportColumn, 'index'>[]) =>
  columns.some(({ index }) => isDefined(index));

/** The name of one part of a repeatable column, or the own name of any other column. */
export const repeatableColumnName = (name: string, index?: number | null) =>
  isDefined(index) ? `${name}_${index}` : name;

/** Merges the parts of each repeatable column into one column. The order of first appearance stays. */
export function groupRepeatableColumns(columns: readonly ReportColumn[]) {
  const byName = new Map<string, ReportColumn>();
  for (const column of columns) {
    const first = byName.get(column.name);
    const isGrouped = Boolean(column.repeatableColumns?.length);
    if (isGrouped || !isDefined(column.index)) {
      if (!first) byName.set(column.name, column);
    } else {
      const parts = [...(first?.repeatableColumns ?? []), toRepeatableColumn(column)];
      byName.set(column.name, { ...(first ?? column), repeatableColumns: parts });
    }
  }
  return byName;
}

/** Converts a column to a part of a repeatable column. Only the first part keeps `isFixed`. */
export function toRepeatableColumn({
  repeatableColumns: _,
  ...column
}: ReportColumn): ReportColumn {
  const { name, index, isFixed } = column;
  return {
    ...column,
    name: repeatableColumnName(name, index),
    parentName: name,
    isFixed: isFixed && index === 0,
  };
}

/** The columns as the table shows them: a repeatable column is replaced by its parts. */
export function flattenRepeatableColumns({ columns }: { columns: readonly ReportColumn[] }) {
  return columns.flatMap((column) =>
    column.repeatableColumns?.length ? column.repeatableColumns : column,
  );
}
