import type { ColumnShape } from '../../../components/table/longTable/useTableBox';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { type GridColumns, isColumnFixedLeft } from './fixedCells';

interface GridShape extends GridColumns {
  hasRowSelectionColumn?: boolean;
  isGroupColumnFixed: boolean;
  groupColumnWidth?: number | null;
  lastFixedLeftColumnIndex?: number;
  isCompactView: boolean;
  /** Its buttons stand in the last column, and each other one has room to type in. */
  hasFilterRow?: boolean;
}

/** How wide each column is and at which edge it stays, from the boxes of the rows to their menus. */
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
  const lastFixed = (lastFixedLeftColumnIndex ?? -1) - Number(hasGroups);
  const columns = visibleColumns.map((column, index): ColumnShape => {
    const isFixed = index <= lastFixed && isColumnFixedLeft(column, hasGroups);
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
