import type { ColumnShape } from '../../../components/table/longTable/useTableBox';
import { hasFigures } from '../../model/columns/columnAlignment';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { reportToggles } from '../../model/reportToggles';
import { findCellIndent, findEdgeIndent, INDENT_WIDTHS } from './cellIndent';
import { type GridColumns, isColumnFixedLeft } from './fixedCells';

interface GridShape extends GridColumns {
  hasRowSelectionColumn?: boolean;
  isGroupColumnFixed: boolean;
  groupColumnWidth?: number | null;
  lastFixedLeftColumnIndex?: number;
  isCompactView: boolean;
  /** The button that shows the filter row stands above the last column. */
  hasFilters?: boolean;
  /** Its buttons stand in the last column, and each other one has room to type in. */
  hasFilterRow?: boolean;
  /** Signs stand beside their names. */
  filteredNames?: string;
}

/** In px. A long text doesn't push other columns out of sight, nor far away from it. */
const TEXT_LIMITS = { least: 160, natural: 240 };
const PINNED_LIMITS = { least: 176, natural: 240 };
/** In px. The same for the name of a level and what its rows have in common. */
const GROUP_LIMITS = { least: 240, natural: 320 };
/** How wide each column is and at which edge it stays, from the boxes of the rows to their menus. */
export function listColumnShapes({
  visibleColumns,
  hasGroups,
  hasRowSelectionColumn,
  isGroupColumnFixed,
  groupColumnWidth,
  lastFixedLeftColumnIndex,
  isCompactView,
  hasFilters,
  hasFilterRow,
  filteredNames = '',
}: GridShape): ColumnShape[] {
  const isModern = reportToggles.isModern();
  const lastFixed = (lastFixedLeftColumnIndex ?? -1) - Number(hasGroups);
  const columns = visibleColumns.map((column, index): ColumnShape => {
    const isFixed = index <= lastFixed && isColumnFixedLeft(column, hasGroups);
    const indent = findCellIndent(
      visibleColumns,
      index,
      Boolean(hasRowSelectionColumn) || hasGroups,
    );
    return {
      name: `column ${column.name} ${getColumnLabel(column)}`,
      // Buttons are as wide as they are; the width that their column is stored with would cut them.
      width: column.control ? undefined : toWidth(column.format?.width),
      isNarrow: column.control,
      frozen: isFixed ? 'left' : undefined,
      whole: hasFigures(column) ? 'values' : 'head',
      ...(isModern && {
        indent: indent && INDENT_WIDTHS[indent],
        textLimits: hasFigures(column) ? undefined : isFixed ? PINNED_LIMITS : TEXT_LIMITS,
      }),
    };
  });
  const groupIndent = findEdgeIndent(hasRowSelectionColumn);
  const groupColumn: ColumnShape = {
    name: 'groups',
    width: toWidth(groupColumnWidth),
    frozen: isGroupColumnFixed ? 'left' : undefined,
    indent: groupIndent && INDENT_WIDTHS[groupIndent],
    ...(isModern && { textLimits: GROUP_LIMITS }),
  };
  const shapes: ColumnShape[] = [
    ...(hasRowSelectionColumn ? [{ name: 'boxes', isNarrow: true, frozen: 'left' } as const] : []),
    ...(hasGroups ? [groupColumn] : []),
    ...columns,
    {
      name: `menus ${hasFilters} ${hasFilterRow} ${filteredNames}`,
      isNarrow: true,
      frozen: 'right',
    },
  ];
  // In low rows, cells have less room around their texts.
  return isCompactView ? shapes.map((one) => ({ ...one, name: `low ${one.name}` })) : shapes;
}

const toWidth = (width?: number | string | null) => Number(width) || undefined;
