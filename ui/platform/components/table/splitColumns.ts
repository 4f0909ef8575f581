import type { TableColumn } from './TableColumn';

const isFolded = ({ isTransformOnMobile }: TableColumn) => Boolean(isTransformOnMobile);

/** The columns that stand in the rows, and those for which a phone has no room there. */
export function splitColumns(columns: readonly TableColumn[], isMobile: boolean) {
  if (!isMobile) return { columns, foldedColumns: [] };
  return {
    columns: columns.filter((column) => !isFolded(column)),
    foldedColumns: columns.filter(isFolded),
  };
}
