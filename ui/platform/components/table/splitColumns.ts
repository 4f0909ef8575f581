import type { TableColumn } from './TableColumn';

const isFolded = ({ isTransformOnMobile }: TableColumn) => Boolean(isTransformOnMobile);

/** Separates the columns in the rows from those that phones show below them. */
export function splitColumns(columns: readonly TableColumn[], isMobile: boolean) {
  if (!isMobile) return { columns, foldedColumns: [] };
  return {
    columns: columns.filter((column) => !isFolded(column)),
    foldedColumns: columns.filter(isFolded),
  };
}
