import { columnAlignment } from '../../model/columns/columnAlignment';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';

/** At the edge of the table, and where a text follows figures that end beside it, cells have more room. */
export type CellIndent = 'edge' | 'after-figures';

/** In px. The style sheet has the same, and leaves it out while columns are measured, so that they can move. */
export const INDENT_WIDTHS: Readonly<Record<CellIndent, number>> = { edge: 8, 'after-figures': 16 };

const ENDS: readonly unknown[] = ['right', 'center'];

/** Of a column among others, before which may stand the boxes of the rows and the groups. */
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

/** Of what stands before all columns, but for the boxes of the rows. */
export const findEdgeIndent = (hasRowSelectionColumn?: boolean): CellIndent | undefined =>
  hasRowSelectionColumn || !reportToggles.isModern() ? undefined : 'edge';
