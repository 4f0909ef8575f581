import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../reportRecords';

export const hasRepeatableColumns = (columns: readonly Pick<ReportColumn, 'index'>[]) =>
  columns.some(({ index }) => isDefined(index));

/** The name of one part of a column that repeats; of another column its own. */
export const repeatableColumnName = (name: string, index?: number | null) =>
  isDefined(index) ? `${name}_${index}` : name;

/** One column for each name, in the order in which they first appear; it holds its parts. */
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

/** A column as a part of the one that repeats. Only the first part can be fixed. */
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

/** The columns as the table has them: in place of one that repeats, its parts. */
export function flattenRepeatableColumns({ columns }: { columns: readonly ReportColumn[] }) {
  return columns.flatMap((column) =>
    column.repeatableColumns?.length ? column.repeatableColumns : column,
  );
}
