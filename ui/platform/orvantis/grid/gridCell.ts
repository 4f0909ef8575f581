import type { PlainRows } from '../../components/table/plainRows/PlainRows';
import { findPlace, getPath } from '../engine/axis';
import type { TableDrawing } from '../table/DrawnTable';
import { countHeadColumns } from './drawRow';
import type { ColumnHead, GridColumn } from './gridColumns';
import type { GridLine } from './gridLines';
import { getColumn } from './gridMoves';
import type { DrawnRows } from './useGridRows';

/** A cell of the pivot table, with the row, column or header to which it belongs. */
export interface GridCell {
  element: HTMLTableCellElement;
  /** The row that contains the cell, or `undefined` if the cell is in the table's header. */
  line?: GridLine;
  /** The index of a row header within its row. */
  rowHead?: number;
  /** The column of a value, or of a header above a single column. */
  column?: GridColumn;
  /** Only set if the cell is a header above one or more columns. */
  head?: ColumnHead;
}

export function readCell(
  target: EventTarget,
  { drawing, columns: { columns, heads }, lines, totals }: DrawnRows,
  rows: PlainRows<GridLine>,
): GridCell | undefined {
  const element = target instanceof Element && target.closest<HTMLTableCellElement>('th, td');
  if (!element) return undefined;
  if (element.closest('thead')) {
    const place = getColumn(element) - countHeadColumns(drawing);
    const row = Number(element.dataset.row) - Number(drawing.fields.columns.length > 0);
    const head = heads.find((one) => one.column === place && one.row === row);
    return { element, head, column: head?.colSpan === 1 ? columns[place] : undefined };
  }
  const row = element.parentElement as HTMLTableRowElement;
  const index = rows.getIndex(row);
  const line = index < 0 ? totals[row.sectionRowIndex] : lines[index];
  // Counts the columns from the row's end, since row headers can span several columns.
  const value = element.cellIndex - row.cells.length + columns.length;
  if (value < 0) return { element, line, rowHead: getColumn(element) };
  return { element, line, column: columns[value] };
}

/** The index of a row after the table has changed, or of its closest group that still exists. */
export function findLine({ drawing, lines }: DrawnRows, before: TableDrawing, line: GridLine) {
  const path = getPath(before.table.rows, line.place);
  for (let length = path.length; length > 0; length--) {
    const place = findPlace(drawing.table.rows, path.slice(0, length));
    const index = lines.findIndex(
      ({ place: { level, group }, kind }) =>
        level === place?.level &&
        group === place.group &&
        (length < path.length || kind === line.kind),
    );
    if (index >= 0) return index;
  }
  return 0;
}
