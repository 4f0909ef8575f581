import { splitVisibleAndGroupedColumns } from '../model/columns/reportColumnUtils';
import type { ReportState } from '../model/ReportState';
import type { ReportColumn } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';

/** Copies of the columns that stay visible. With new copies, each change would render all rows again. */
const copiesInSight = new WeakMap<ReportColumn, ReportColumn>();

function keepInSight(column: ReportColumn) {
  const copy = copiesInSight.get(column) ?? { ...column, isFixed: true };
  copiesInSight.set(column, copy);
  return copy;
}

/**
 * The columns that tables show. In a report on a page of its own, the first column after the groups stays
 * visible.
 */
export function listShownColumns(
  { columns, groups, __metadata }: Pick<ReportState, 'columns' | 'groups' | '__metadata'>,
  isEmbeddedReport: boolean,
) {
  const { hasRowSelectionColumn, checkboxColumnsNames } = __metadata;
  const boxes = hasRowSelectionColumn ? checkboxColumnsNames[0] : undefined;
  const shown = columns.filter(({ isVisible, name }) => isVisible && name !== boxes);
  // In the classic look, a grid with groups can pin only the groups' column.
  const canKeep = !groups?.length || reportToggles.hasFrozenFormats();
  if (isEmbeddedReport || hasRowSelectionColumn || !canKeep) return shown;
  const { groupedColumns } = splitVisibleAndGroupedColumns(shown, groups);
  const first = shown.find((column) => !groupedColumns.includes(column));
  if (!first || first.isFixed) return shown;
  return shown.map((column) => (column === first ? keepInSight(column) : column));
}
