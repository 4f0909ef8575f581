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
  /** Whether the header of the last column holds the button that shows the filter row. */
  hasFilters?: boolean;
  /** Whether the filter row is visible. Its buttons stand in the last column, and its fields need room. */
  hasFilterRow?: boolean;
  /** The names of the filtered columns, whose headers show an icon. */
  filteredNames?: string;
}

/**
 * In px. Limits for text columns, so that a long text doesn't push other columns out of view. The lower one has
 * room for a name of 20 letters.
 */
const TEXT_LIMITS = { least: 162, natural: 240 };
/** In px. Limits for the groups' column, which shows the name of a group level and a value. */
const GROUP_LIMITS = { least: 240, natural: 320 };
/** The widths and fixed edges of all columns, from the rows' checkboxes to their menus. */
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
      // Columns of buttons ignore their stored width, which could cut the buttons off.
      width: column.control ? undefined : toWidth(column.format?.width),
      isNarrow: column.control,
      frozen: isFixed ? 'left' : undefined,
      whole: hasFigures(column) ? 'values' : 'head',
      ...(isModern && {
        indent: indent && INDENT_WIDTHS[indent],
        textLimits: hasFigures(column) ? undefined : TEXT_LIMITS,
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
  // Cells of compact rows have less padding, so their columns are measured under names of their own.
  return isCompactView ? shapes.map((one) => ({ ...one, name: `low ${one.name}` })) : shapes;
}

const toWidth = (width?: number | string | null) => Number(width) || undefined;
