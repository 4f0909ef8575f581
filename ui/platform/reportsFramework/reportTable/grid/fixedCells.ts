import { FreezeSide } from '../../../services/reports/reportTypes';
import { isFrozenLeft } from '../../model/columns/columnFreeze';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';

/** Whether the user has pinned the column. Columns pinned by the report have `isFixed` instead. */
const isColumnFrozen = (column: ReportColumn) =>
  reportToggles.hasFrozenFormats() ? isFrozenLeft(column) : column.frozen_side === FreezeSide.LEFT;

/** Whether the column is fixed at the left. Older grids with groups ignore the user's pins. */
export const isColumnFixedLeft = (column: ReportColumn, hasGroups: boolean) =>
  column.isFixed || (isColumnFrozen(column) && (reportToggles.hasFrozenFormats() || !hasGroups));

export interface GridColumns {
  visibleColumns: readonly ReportColumn[];
  hasGroups: boolean;
}

/** The index of the last fixed column, counting a groups' column. If all are pinned, they scroll. */
export function findLastFixedLeftColumn({ visibleColumns, hasGroups }: GridColumns) {
  const isNew = reportToggles.hasFrozenFormats();
  if (hasGroups && !isNew) return undefined;
  const last = visibleColumns.findLastIndex((column) => isColumnFixedLeft(column, hasGroups));
  const found = last >= 0 && last < visibleColumns.length - 1 ? last : undefined;
  if (!hasGroups) return found;
  return found === undefined ? 0 : found + 1;
}

interface CellPlace {
  /** The column's index among the visible columns. */
  index: number;
  lastFixedLeftColumnIndex?: number;
  isFixedLeft: boolean;
  hasRowSelectionColumn?: boolean;
  hasGroups?: boolean;
}

/** The position of a fixed cell in its row, from 0, and whether the cell is the last fixed one. */
export function getFixedCellPosition({
  index,
  lastFixedLeftColumnIndex,
  isFixedLeft,
  hasRowSelectionColumn = false,
  hasGroups = false,
}: CellPlace) {
  const groupCells = hasGroups && reportToggles.hasFrozenFormats() ? 1 : 0;
  return {
    isLastFixedLeft: lastFixedLeftColumnIndex === index + groupCells,
    fixedPosition: isFixedLeft ? index + Number(hasRowSelectionColumn) + groupCells : undefined,
  };
}
