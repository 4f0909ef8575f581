/*
 * Creates the grid's row elements directly in the DOM. A drawer is made for one drawing and one
 * list of columns. For each line it copies a template that already has all header and value cells,
 * fills in the values, and then writes the row headers. This order matters, since the headers may
 * merge and thereby remove cells. A change of the drawing or its columns needs a new drawer, as
 * the templates are built from them.
 */
import { freezeCell } from '../../components/table/longTable/cellProps';
import { findAbove } from '../engine/axis';
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import type { GridColumn } from './gridColumns';
import { type GridLine, listHeadColumns } from './gridLines';
import { getHeadText } from './headTexts';

/** The number of columns with row headers, before the values. */
export const countHeadColumns = (drawing: TableDrawing) =>
  drawing.grid.type === 'classic' ? Math.max(1, listHeadColumns(drawing).length) : 1;

/** Returns a function that creates the grid's rows as copies of an empty row. Their content is plain text. */
export function createRowDrawer(drawing: TableDrawing, columns: readonly GridColumn[]) {
  const headCount = countHeadColumns(drawing);
  const isClassic = drawing.grid.type === 'classic' && drawing.fields.rows.length > 0;
  const headColumns = listHeadColumns(drawing);
  // Keyed by depth, the only thing in which the templates of one drawer differ. Each is created
  // when a line first needs it.
  const templates = new Map<number, HTMLTableRowElement>();
  const getTemplate = (depth: number) => {
    const known = templates.get(depth) ?? createTemplate(headCount, columns, depth);
    templates.set(depth, known);
    return known;
  };
  const { rows } = drawing.table;

  const writeHeads = (row: HTMLTableRowElement, line: GridLine) => {
    const { kind, place, metric, isOpen, firstHead = 0 } = line;
    const cells = row.cells;
    // Here one header cell holds the whole text. The row itself is marked as expanded or
    // collapsed, whereas in the classic layout the cells are marked, as several groups can begin
    // in one row.
    if (kind === 'grandTotal' || !isClassic) {
      cells[0]!.textContent = getHeadText(drawing, 'rows', line);
      if (isOpen !== undefined) {
        row.ariaExpanded = String(isOpen);
        cells[0]!.classList.add(FOLDABLE);
      }
      if (kind === 'grandTotal') spanHeads(row, 0, headCount);
      return;
    }
    const own = headColumns.indexOf(place.level);
    // The metric's column can be on either side of the line's own. With the columns 1, metric, 2,
    // a line of level 1 is written up to index 1, and a line of level 2 up to its own index 2.
    const last = metric ? Math.max(own, headColumns.indexOf('metric')) : own;
    // Cells before firstHead stay empty, because a row above already shows their text.
    for (let head = firstHead; head <= last; head++) {
      const level = headColumns[head];
      const cell = cells[head]!;
      if (level === 'metric') {
        cell.textContent = metric?.caption ?? '';
      } else if (head === own && kind === 'total') {
        cell.textContent = getHeadText(drawing, 'rows', line);
      } else if (level !== undefined && level <= place.level) {
        cell.textContent = drawing.getMemberText('rows', findAbove(rows, place, level));
        // Outer groups are open, or this line wouldn't be visible. The line's own group may have
        // nothing to expand, and then it gets neither the state nor the arrow.
        const isGroupOpen = level < place.level || isOpen;
        if (isGroupOpen !== undefined) {
          cell.ariaExpanded = String(isGroupOpen);
          cell.classList.add(FOLDABLE);
        }
      }
    }
    // The totals' header extends to the metric's column, or to the values if no such column
    // follows. With the columns 1, 2, metric, 3, a total of level 1 covers two columns, and the
    // metric's caption keeps its own cell.
    const metricHead = headColumns.indexOf('metric', own);
    if (kind === 'total') spanHeads(row, own, (metricHead < 0 ? headCount : metricHead) - own);
  };

  return (line: GridLine) => {
    const row = getTemplate(line.depth).cloneNode(true) as HTMLTableRowElement;
    if (line.kind !== 'member') row.classList.add(LINE_CLASSES[line.kind]);
    const firstValue = row.cells.length - columns.length;
    if (line.hasValues) {
      for (const [index, column] of columns.entries()) {
        // The metric belongs to the column if metrics are side by side or there is only one, and
        // to the line if they are laid out as rows. With neither, the cell stays empty.
        const metric = column.metric ?? line.metric;
        if (metric) writeCell(row.cells[firstValue + index]!, drawing, metric, line, column);
      }
    }
    // Has to come after the values: merging headers removes cells, which would shift the indexes
    // counted from firstValue.
    writeHeads(row, line);
    return row;
  };
}

/** The icon class that shows an arrow in the header of a group. */
const FOLDABLE = 'icon-link-arrow';
const LINE_CLASSES = { metric: 'm-metric', total: 'm-total', grandTotal: 'm-grand-total' };

function createTemplate(headCount: number, columns: readonly GridColumn[], depth: number) {
  const row = document.createElement('tr');
  row.className = 'c-pivot-grid__row';
  row.ariaLevel = String(depth + 1);
  for (let head = 1; head <= headCount; head++) {
    const cell = document.createElement('th');
    cell.scope = 'row';
    const { style, ...attributes } = freezeCell('left', head, head === headCount);
    for (const [name, value] of Object.entries(attributes)) {
      // Undefined values are skipped, as setAttribute would otherwise write them as the text
      // "undefined".
      if (value !== undefined) cell.setAttribute(name, String(value));
    }
    Object.assign(cell.style, style);
    if (depth) cell.style.setProperty('--depth', String(depth));
    row.append(cell);
  }
  for (const { metric, isTotal } of columns) {
    const cell = document.createElement('td');
    // Right is the default, also for columns without a metric of their own, and needs no inline
    // style.
    const align = metric?.format.textAlign ?? 'right';
    if (align !== 'right') cell.style.textAlign = align;
    if (isTotal) cell.className = 'm-total';
    row.append(cell);
  }
  return row;
}

function writeCell(
  cell: HTMLElement,
  drawing: TableDrawing,
  metric: DrawnMetric,
  line: GridLine,
  column: GridColumn,
) {
  const { text, format } = drawing.getCell(metric, line.place, column.place);
  if (text) cell.textContent = text;
  if (!format) return;
  const { backgroundColor, color, fontFamily, fontSize } = format;
  const styles = { backgroundColor, color, fontFamily, fontSize };
  for (const [name, value] of Object.entries(styles)) {
    // Formats that aren't set are left out, so the cell keeps the alignment and other styles it
    // already has.
    if (value) Reflect.set(cell.style, name, value);
  }
}

/** One header cell covers the columns of the next ones, which are removed. */
function spanHeads(row: HTMLTableRowElement, from: number, count: number) {
  // The list of cells is live, so the next cell moves up to the same index after each removal.
  // From 0 with a count of 3, this removes index 1 twice. A count of 1 removes nothing.
  for (let head = 1; head < count; head++) row.cells[from + 1]!.remove();
  const cell = row.cells[from]!;
  // The span is set twice, since colSpan has no effect on cells that are laid out by a CSS grid.
  cell.colSpan = count;
  cell.style.gridColumn = `span ${count}`;
}
