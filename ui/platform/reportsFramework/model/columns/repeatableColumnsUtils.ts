import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../reportRecords';

export const hasRepeatableColumns = (columns: readonly Pick<ReportColumn, 'index'>[]) =>
  columns.some(({ index }) => isDefined(index));

/** The column's name. Columns that repeat, such as "Job 1" and "Job 2", also have an index in it. */
export const repeatableColumnName = (name: string, index?: number | null) =>
  isDefined(index) ? `${name}_${index}` : name;

/** Merges columns that repeat, such as "Job 1" and "Job 2", into one, at the position of the first. */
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

/**
 * Converts a column that a report shows several times, as "Job 1", "Job 2" and so on, to one of these. Only
 * the first can stay fixed while the table scrolls.
 */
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

/** The columns as the table shows them: one that repeats is replaced by "Job 1", "Job 2" and so on. */
export function flattenRepeatableColumns({ columns }: { columns: readonly ReportColumn[] }) {
  return columns.flatMap((column) =>
    column.repeatableColumns?.length ? column.repeatableColumns : column,
  );
}
