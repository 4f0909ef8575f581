import { freezeCell } from '../../table/longTable/cellProps';
import type { ColumnShape } from '../../table/longTable/useTableBox';
import type { BaseTableCell, BaseTableColumn, BaseTableRow, TableParts } from './TableParts';

/** The columns and settings that all rows of a table share. */
export interface TableLayout {
  /** The columns inside the rows. On phones, these are all columns but `foldedColumns`. */
  columns: readonly BaseTableColumn[];
  /** The number of columns that table features have added in front, such as a column of checkboxes. */
  controlCount: number;
  /** On phones, the columns whose values stand below their row, labelled by `heads`. */
  foldedColumns: readonly BaseTableColumn[];
  heads?: BaseTableRow['cells'];
  /** How each frozen column stays visible while the table scrolls sideways. */
  freezes: readonly (Freeze | undefined)[];
  isMobile: boolean;
  isLightView: boolean;
  /** Whether an empty cell at the end of each row takes the space that the columns leave. */
  hasFiller: boolean;
}

interface Freeze {
  side: 'left' | 'right';
  className: string;
  cellProps: ReturnType<typeof freezeCell>;
}

interface LayoutOptions extends Pick<TableParts, 'columns' | 'isMobile' | 'isLightView'> {
  heads?: BaseTableRow['cells'];
}

export function createTableLayout({
  columns: all,
  heads,
  isMobile = false,
  isLightView = false,
}: LayoutOptions): TableLayout {
  const isFolded = ({ isTransformOnMobile }: BaseTableColumn) => isMobile && isTransformOnMobile;
  const columns = all.filter((column) => !isFolded(column));
  return {
    columns,
    controlCount: columns.filter(({ key }) => typeof key === 'symbol').length,
    foldedColumns: all.filter(isFolded),
    heads,
    isMobile,
    isLightView,
    freezes: columns.map((_column, index) => (isMobile ? undefined : freeze(columns, index))),
    hasFiller:
      !isMobile &&
      columns.every(({ isStretched }) => !isStretched) &&
      columns.some(({ width }) => !width),
  };
}

function getSide({ isFrozen, isFrozenFromRightSide }: BaseTableColumn) {
  if (isFrozen) return 'left';
  return isFrozenFromRightSide ? 'right' : undefined;
}

function freeze(columns: readonly BaseTableColumn[], index: number): Freeze | undefined {
  const side = columns[index] && getSide(columns[index]);
  if (!side) return undefined;
  const beyond = side === 'left' ? columns.slice(index + 1) : columns.slice(0, index);
  const isAtEdge = beyond.length > 0 && !beyond.some((column) => getSide(column) === side);
  const shadow = side === 'left' ? 'm-right-shadow' : 'm-left-shadow';
  return {
    side,
    cellProps: freezeCell(side, index + 1, isAtEdge),
    className: `m-${side}-frozen-column${isAtEdge ? ` ${shadow}` : ''}`,
  };
}

/** Where the content of a cell that spans the rest of its row starts: behind the frozen columns. */
export function getRestStart({ freezes }: TableLayout, start: number) {
  const next = freezes.findIndex((freeze, index) => index >= start - 1 && freeze?.side === 'left');
  return next < 0 ? 'var(--frozen-left, 0px)' : `var(--left-of-column-${next + 1}, 0px)`;
}

/** The settings on which the widths of the table's columns depend. */
export function getColumnShapes({ columns, isMobile, hasFiller }: TableLayout): ColumnShape[] {
  const shapes = columns.map((column): ColumnShape => {
    const { width, isNarrow = false, isStretched } = column;
    const frozen = isMobile ? undefined : getSide(column);
    return { width, isNarrow, isFitted: !isNarrow && !isStretched && !isMobile, frozen };
  });
  return hasFiller ? [...shapes, {}] : shapes;
}

export interface PlacedCell {
  column: BaseTableColumn;
  /** The row's cell that starts in the column; `undefined` if there is none. */
  cell?: BaseTableCell;
  /** The number of the first column that the cell covers, from 1. */
  start: number;
  /** How many columns the cell covers; `undefined` for all columns to the end of the row. */
  length?: number;
}

const readCell = (cells: BaseTableRow['cells'], { key }: BaseTableColumn) =>
  typeof key === 'string' ? cells[key] : undefined;

/** The cells of a row with their positions. The row has no cells for columns that a wider cell covers. */
export function placeCells(
  cells: BaseTableRow['cells'],
  { columns, controlCount }: TableLayout,
): PlacedCell[] {
  const own = columns.slice(controlCount);
  const isSpanned = own.some((column) => (readCell(cells, column)?.colSpan ?? 1) > 1);
  const placed: PlacedCell[] = [];
  let start = controlCount + 1;
  for (const column of own) {
    const cell = readCell(cells, column);
    if (!cell && isSpanned) continue;
    const length = cell?.colSpan ?? 1;
    const isLast = length > 1 && start + length > columns.length;
    placed.push({ column, cell, start, length: isLast ? undefined : length });
    start += length;
  }
  return placed;
}
