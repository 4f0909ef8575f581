import type { ColumnShape } from '../../../components/table/longTable/useTableBox';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { FreezeSide } from '../../../services/reports/reportTypes';
import { isFrozenLeft } from '../../model/columns/columnFreeze';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';

/** Somebody has pinned the column, or its report has. */
const isColumnFrozen = (column: ReportColumn) =>
  reportToggles.hasFrozenFormats() ? isFrozenLeft(column) : column.frozen_side === FreezeSide.LEFT;

/** It stays at the left while the others scroll. Older grids with groups pin only what is always fixed. */
export const isColumnFixedLeft = (column: ReportColumn, hasGroups: boolean) =>
  column.isFixed || (isColumnFrozen(column) && (reportToggles.hasFrozenFormats() || !hasGroups));

interface GridColumns {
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

interface GridShape extends GridColumns {
  hasRowSelectionColumn?: boolean;
  isGroupColumnFixed: boolean;
  groupColumnWidth?: number | null;
  lastFixedLeftColumnIndex?: number;
  isCompactView: boolean;
  /** Its buttons stand in the last column, and each other one has room to type in. */
  hasFilterRow?: boolean;
}

/** The columns as the layout has them, from the boxes of the rows to their menus. */
export function listColumnShapes({
  visibleColumns,
  hasGroups,
  hasRowSelectionColumn,
  isGroupColumnFixed,
  groupColumnWidth,
  lastFixedLeftColumnIndex,
  isCompactView,
  hasFilterRow,
}: GridShape): ColumnShape[] {
  const hasFixed = isDefined(lastFixedLeftColumnIndex);
  const columns = visibleColumns.map((column): ColumnShape => {
    const isFixed = hasFixed && isColumnFixedLeft(column, hasGroups);
    return {
      name: `column ${column.name} ${getColumnLabel(column)}`,
      // Buttons are as wide as they are; the width that their column is stored with would cut them.
      width: column.control ? undefined : toWidth(column.format?.width),
      isNarrow: column.control,
      frozen: isFixed ? 'left' : undefined,
    };
  });
  const groupColumn: ColumnShape = {
    name: 'groups',
    width: toWidth(groupColumnWidth),
    frozen: isGroupColumnFixed ? 'left' : undefined,
  };
  const shapes: ColumnShape[] = [
    ...(hasRowSelectionColumn ? [{ name: 'boxes', isNarrow: true, frozen: 'left' } as const] : []),
    ...(hasGroups ? [groupColumn] : []),
    ...columns,
    { name: hasFilterRow ? 'menus and filters' : 'menus', isNarrow: true, frozen: 'right' },
  ];
  // In low rows, cells have less room around their texts.
  return isCompactView ? shapes.map((one) => ({ ...one, name: `low ${one.name}` })) : shapes;
}

const toWidth = (width?: number | string | null) => Number(width) || undefined;
