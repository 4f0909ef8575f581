import { localize } from '@tovu/i18n';
import { createPauses } from '../../../core/async/createPauses';
import type { WrittenTable } from '../../contract/writtenTable';
import { findAbove } from '../../engine/axis';
import { type GridColumns, listGridColumns } from '../../grid/gridColumns';
import {
  type GridLine,
  listGrandTotals,
  listGridLines,
  listHeadColumns,
} from '../../grid/gridLines';
import { getHeadText } from '../../grid/headTexts';
import type { TableDrawing } from '../../table/DrawnTable';
import '../../grid/texts';
import '../texts';

/**
 * The table for a spreadsheet, where it can be sorted and filtered: each row field has its own column, and
 * each row also contains the names of its groups.
 */
export async function listWrittenTable(
  drawing: TableDrawing,
  filename: string,
): Promise<WrittenTable> {
  const { fields } = drawing;
  const gridColumns = listGridColumns(drawing);
  const heads = fields.rows.length ? listHeadColumns(drawing) : [];
  const lines = [...listGridLines(drawing), ...listGrandTotals(drawing)].filter(
    ({ hasValues }) => hasValues,
  );
  const headCaptions = heads.map((head) =>
    head === 'metric'
      ? localize('insights_explorer.metric')
      : (fields.rows[head - 1]?.caption ?? ''),
  );
  const { columns } = gridColumns;
  const rows: WrittenTable['rows'] = [];
  const pause = createPauses();
  for (const line of lines) {
    const names = heads.length
      ? writeHeads(drawing, line, heads)
      : [getHeadText(drawing, 'rows', line)];
    const values = columns.map(({ place, metric = line.metric }) => {
      const value = metric ? drawing.table.cube.getValue(metric, line.place, place) : Number.NaN;
      return Number.isNaN(value) ? null : value;
    });
    rows.push([...names, ...values]);
    await pause();
  }
  return {
    filename,
    columns: [
      ...(heads.length ? headCaptions : ['']).map((caption) => ({ caption })),
      ...columns.map(({ metric }, index) => ({
        caption: writeCaption(drawing, gridColumns, index),
        format: metric?.format,
      })),
    ],
    rows,
    rowFormats: lines.map(({ metric }) => metric?.format),
  };
}

function writeHeads(
  drawing: TableDrawing,
  line: GridLine,
  heads: ReturnType<typeof listHeadColumns>,
) {
  const { kind, place, metric } = line;
  const firstField = heads.findIndex((head) => head !== 'metric');
  return heads.map((head, index) => {
    if (head === 'metric') return metric?.caption ?? '';
    if (kind === 'grandTotal') {
      return index === firstField ? getHeadText(drawing, 'rows', line) : '';
    }
    if (head > place.level) return '';
    if (head === place.level && kind === 'total') return getHeadText(drawing, 'rows', line);
    return drawing.getMemberText('rows', findAbove(drawing.table.rows, place, head));
  });
}

/** The texts of all headers above a column, such as "2025 – March – Hours". */
function writeCaption(drawing: TableDrawing, { columns, heads }: GridColumns, index: number) {
  const above = heads
    .filter(({ column, colSpan }) => column <= index && index < column + colSpan)
    .sort((a, b) => a.row - b.row);
  const texts = above.map((head) => getHeadText(drawing, 'columns', head));
  const { metric } = columns[index] ?? {};
  // Adds the name of a table's only metric, which has no header of its own.
  if (metric && !above.some((head) => head.metric)) texts.push(metric.caption);
  // If a total has the same name as its calculated metric, "Grand total" is added to the header.
  if (above[0]?.kind === 'grandTotal' && texts.length === 1 && texts[0] === metric?.caption) {
    texts.unshift(localize('insights_explorer.grid.grandTotal'));
  }
  return texts.join(' – ');
}
