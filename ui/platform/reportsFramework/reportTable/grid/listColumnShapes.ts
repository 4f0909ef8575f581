import type { ColumnShape } from '../../../components/table/longTable/useTableBox';
import { columnAlignment, hasFigures } from '../../model/columns/columnAlignment';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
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
const TEXT_LIMITS = { least: 136, natural: 240 };
/** In px. At the edge of the table, and where a text follows figures that end beside it. */
const INDENTS = { edge: 8, afterFigures: 16 };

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
    const isAtEdge = index === 0 && !hasRowSelectionColumn && !hasGroups;
    const isAfterFigures = isTextAfterFigures(column, visibleColumns[index - 1]);
    const indent = (isAtEdge && INDENTS.edge) || (isAfterFigures && INDENTS.afterFigures) || 0;
    return {
      name: `column ${column.name} ${getColumnLabel(column)}`,
      // Buttons are as wide as they are; the width that their column is stored with would cut them.
      width: column.control ? undefined : toWidth(column.format?.width),
      isNarrow: column.control,
      frozen: isFixed ? 'left' : undefined,
      whole: hasFigures(column) ? 'values' : 'head',
      ...(isModern && { indent, textLimits: hasFigures(column) ? undefined : TEXT_LIMITS }),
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
    {
      name: `menus ${hasFilters} ${hasFilterRow} ${filteredNames}`,
      isNarrow: true,
      frozen: 'right',
    },
  ];
  // In low rows, cells have less room around their texts.
  return isCompactView ? shapes.map((one) => ({ ...one, name: `low ${one.name}` })) : shapes;
}

const isTextAfterFigures = (column: ReportColumn, before?: ReportColumn) =>
  before !== undefined &&
  columnAlignment(before) === 'right' &&
  !['right', 'center'].includes(columnAlignment(column) ?? '');

const toWidth = (width?: number | string | null) => Number(width) || undefined;
