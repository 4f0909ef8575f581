import { freezeCell } from '../../table/longTable/cellProps';
import type { ColumnShape } from '../../table/longTable/useTableBox';
import type { BaseTableCell, BaseTableColumn, BaseTableRow, TableParts } from './TableParts';

/** What all rows of a table share. */
export interface TableLayout {
  /** Those that stand in the rows. */
  columns: readonly BaseTableColumn[];
  /** How many of them features have put in front. */
  controlCount: number;
  /** Those that stand under them, on phones, and the heads by which they are named there. */
  foldedColumns: readonly BaseTableColumn[];
  heads?: BaseTableRow['cells'];
  /** What keeps the cells of each column in sight. */
  freezes: readonly (Freeze | undefined)[];
  isMobile: boolean;
  isLightView: boolean;
  /** An empty cell at the end of each row takes the room that the columns leave. */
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

/** Where the content of a cell that goes on to the end of the row stays in sight: behind the frozen cells before it. */
export function getRestStart({ freezes }: TableLayout, start: number) {
  const next = freezes.findIndex((freeze, index) => index >= start - 1 && freeze?.side === 'left');
  return next < 0 ? 'var(--frozen-left, 0px)' : `var(--left-of-column-${next + 1}, 0px)`;
}

/** How wide the columns are. */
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
  /** Nothing where the row says nothing of the column. */
  cell?: BaseTableCell;
  /** The first column that it covers, from 1. */
  start: number;
  /** How many there are; nothing for all to the end of the row. */
  length?: number;
}

const readCell = (cells: BaseTableRow['cells'], { key }: BaseTableColumn) =>
  typeof key === 'string' ? cells[key] : undefined;

/** The cells of a row in their places. Where one covers several columns, the row has none for the others. */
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
