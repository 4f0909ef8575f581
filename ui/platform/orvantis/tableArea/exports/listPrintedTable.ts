/*
 * Turns a table drawing into header rows and body lines of text cells, for printing and for the
 * HTML export. The header rows are filled first from the column headers, then get a row with the
 * names of the column fields above them and the corner cells at their left. The body is a
 * generator that walks the same column list as the header, so each value stands below its own
 * header. Since it is a generator, the lines can be read only once.
 */
import { joinLabel } from '../../../core/text/punctuation';
import type { PrintedCell, PrintedTable } from '../../contract/writtenTable';
import { findAbove } from '../../engine/axis';
import { type GridColumn, getCommonMetric, listGridColumns } from '../../grid/gridColumns';
import {
  type GridLine,
  listGrandTotals,
  listGridLines,
  listHeadColumns,
} from '../../grid/gridLines';
import { getHeadText } from '../../grid/headTexts';
import type { TableDrawing } from '../../table/DrawnTable';

/** The table as the page shows it, with all rows that aren't in collapsed groups. */
export function listPrintedTable(drawing: TableDrawing): PrintedTable {
  const { columns, heads, rowCount } = listGridColumns(drawing);
  const { fields } = drawing;
  const common = getCommonMetric(drawing);
  // Each row needs an array of its own, because the loop below pushes into it. A header whose row
  // lies outside `rowCount` is skipped.
  const headRows: PrintedCell[][] = Array.from({ length: rowCount }, () => []);
  // Printed header cells have no column number: their order decides in which column they stand.
  for (const head of [...heads].sort((a, b) => a.column - b.column)) {
    headRows[head.row]?.push({
      text: getHeadText(drawing, 'columns', head),
      isHead: true,
      columnSpan: head.colSpan,
      rowSpan: head.rowSpan,
    });
  }
  // One cell across all columns names the column fields, with the common metric in front, as in
  // "Sum of Entries: Work date (Year)" above three columns.
  if (fields.columns.length && columns.length) {
    const names = fields.columns.map(({ caption }) => caption).join(', ');
    const text = common ? joinLabel(common.caption, names) : names;
    headRows.unshift([{ text, isHead: true, columnSpan: columns.length }]);
  }
  // Built after the row of field names is added, so that the corners span that row too: one row of
  // years plus the names gives a span of 2. Without any header rows the span stays 1.
  const corners = listCorners(drawing).map((text) => ({
    text,
    isHead: true,
    rowSpan: Math.max(headRows.length, 1),
  }));
  const [first = [], ...others] = headRows;
  return { heads: [[...corners, ...first], ...others], lines: writeLines(drawing, columns) };
}

/**
 * Without row fields, a classic table also gets a single header column.
 */
const isClassic = ({ grid, fields }: TableDrawing) =>
  grid.type === 'classic' && fields.rows.length > 0;

/** The header cells above the row headers. */
function listCorners(drawing: TableDrawing) {
  const captions = drawing.fields.rows.map(({ caption }) => caption);
  if (!isClassic(drawing)) return [captions.join(' / ')];
  // Field levels start at 1, so head 1 takes `captions[0]`.
  return listHeadColumns(drawing).map((head) =>
    head === 'metric' ? '' : (captions[head - 1] ?? ''),
  );
}

/** Yields one row after the other, as there may be very many. */
function* writeLines(drawing: TableDrawing, columns: readonly GridColumn[]) {
  for (const line of [...listGridLines(drawing), ...listGrandTotals(drawing)]) {
    yield {
      isTotal: line.kind === 'total' || line.kind === 'grandTotal',
      cells: [
        ...writeHeads(drawing, line),
        ...columns.map((column) => writeCell(drawing, line, column)),
      ],
    };
  }
}

function writeHeads(drawing: TableDrawing, line: GridLine): PrintedCell[] {
  const ownText = getHeadText(drawing, 'rows', line);
  const heads = listHeadColumns(drawing);
  if (!isClassic(drawing)) return [{ text: ownText, isHead: true, indent: line.depth }];
  if (line.kind === 'grandTotal') {
    return [{ text: ownText, isHead: true, columnSpan: heads.length }];
  }
  // A cell is blank if it stands before `firstHead` or below the line's own level. With Sales
  // expanded, "Website" gives ["", "Website"], because `firstHead` is 1, while "Total of Sales"
  // has level 1 and leaves the Project cell empty.
  const { place, metric, kind, firstHead = 0 } = line;
  return heads.map((head, index) => {
    const isWritten = index >= firstHead && (head === 'metric' || head <= place.level);
    if (!isWritten) return { text: '', isHead: true };
    if (head === 'metric') return { text: metric?.caption ?? '', isHead: true };
    if (kind === 'total' && head === place.level) return { text: ownText, isHead: true };
    const above = findAbove(drawing.table.rows, place, head);
    return { text: drawing.getMemberText('rows', above), isHead: true };
  });
}

function writeCell(drawing: TableDrawing, line: GridLine, column: GridColumn): PrintedCell {
  // The metric stands either on the columns or on the lines, and the column's metric goes first.
  const metric = column.metric ?? line.metric;
  if (!metric || !line.hasValues) return { text: '' };
  const { text, format } = drawing.getCell(metric, line.place, column.place);
  return { text, format, align: readAlign(metric.format.textAlign) };
}

/**
 * Any other alignment, or none, becomes right.
 */
const readAlign = (align?: string) => (align === 'left' || align === 'center' ? align : 'right');
