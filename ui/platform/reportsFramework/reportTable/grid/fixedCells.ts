import { FreezeSide } from '../../../services/reports/reportTypes';
import { isFrozenLeft } from '../../model/columns/columnFreeze';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';

/** Somebody has pinned the column, or its report has. */
const isColumnFrozen = (column: ReportColumn) =>
  reportToggles.hasFrozenFormats() ? isFrozenLeft(column) : column.frozen_side === FreezeSide.LEFT;

/** It stays at the left while the others scroll. Older grids with groups pin only what is always fixed. */
export const isColumnFixedLeft = (column: ReportColumn, hasGroups: boolean) =>
  column.isFixed || (isColumnFrozen(column) && (reportToggles.hasFrozenFormats() || !hasGroups));

export interface GridColumns {
  visibleColumns: readonly ReportColumn[];
  hasGroups: boolean;
}

/** Where the fixed columns end. The column of the groups counts as the first. If all are fixed, none is. */
export function findLastFixedLeftColumn({ visibleColumns, hasGroups }: GridColumns) {
  const isNew = reportToggles.hasFrozenFormats();
  if (hasGroups && !isNew) return undefined;
  const last = visibleColumns.findLastIndex((column) => isColumnFixedLeft(column, hasGroups));
  const found = last >= 0 && last < visibleColumns.length - 1 ? last : undefined;
  if (!hasGroups) return found;
  return found === undefined ? 0 : found + 1;
}

interface CellPlace {
  /** Among the visible columns. */
  index: number;
  lastFixedLeftColumnIndex?: number;
  isFixedLeft: boolean;
  hasRowSelectionColumn?: boolean;
  hasGroups?: boolean;
}

/** The place of a fixed cell in its row, from 0, and whether it is the last that is fixed. */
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
