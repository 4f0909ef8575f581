/*
 * Chooses the text of a row or column header from the kind of line: the caption of a metric, the
 * name of a member, or a total of either. The bare import of `./texts` registers the texts looked
 * up here.
 */
import { localize } from '@tovu/i18n';
import type { TableDrawing } from '../table/DrawnTable';
import type { ColumnHead } from './gridColumns';
import type { GridLine } from './gridLines';
import './texts';

export const writeTotal = () => localize('insights_explorer.grid.grandTotal');

export const writeMemberTotal = (member: string) =>
  localize('insights_explorer.grid.memberTotal', [member]);

/** The text in the header of a row or column. */
export function getHeadText(
  drawing: TableDrawing,
  axis: 'rows' | 'columns',
  { kind, place, metric }: Pick<GridLine | ColumnHead, 'kind' | 'place' | 'metric'>,
) {
  if (kind === 'grandTotal') return metric?.grandTotalCaption ?? writeTotal();
  // Without a metric, or if it has no caption, the header reads like the grand total.
  if (kind === 'metric') return metric?.caption ?? writeTotal();
  const text = drawing.getMemberText(axis, place);
  return kind === 'total' ? writeMemberTotal(text) : text;
}
