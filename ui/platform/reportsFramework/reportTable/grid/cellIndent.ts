import { columnAlignment } from '../../model/columns/columnAlignment';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';

/** Why a cell is indented: it is at the table's edge, or its text follows right-aligned figures. */
export type CellIndent = 'edge' | 'after-figures';

/** In px, as in the style sheet. Columns are measured without indents, so that they can be moved. */
export const INDENT_WIDTHS: Readonly<Record<CellIndent, number>> = { edge: 8, 'after-figures': 16 };

const ENDS: readonly unknown[] = ['right', 'center'];

/** The indent of a column's cells. Before the columns, there may be checkboxes or groups. */
export function findCellIndent(
  columns: readonly ReportColumn[],
  index: number,
  hasCellsBefore: boolean,
): CellIndent | undefined {
  const [before, column] = [columns[index - 1], columns[index]];
  if (!column || column.control || !reportToggles.isModern()) return undefined;
  if (!before) return hasCellsBefore ? undefined : 'edge';
  const isAfterFigures = columnAlignment(before) === 'right';
  return isAfterFigures && !ENDS.includes(columnAlignment(column)) ? 'after-figures' : undefined;
}

/** The indent of cells at the table's edge, such as those of groups. Cells after checkboxes have none. */
export const findEdgeIndent = (hasRowSelectionColumn?: boolean): CellIndent | undefined =>
  hasRowSelectionColumn || !reportToggles.isModern() ? undefined : 'edge';
