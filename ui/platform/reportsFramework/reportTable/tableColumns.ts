import type { ReportState } from '../model/ReportState';
import type { ReportColumn } from '../model/reportRecords';

/** One copy of each, or all rows would render anew with each change of a column. */
const copiesInSight = new WeakMap<ReportColumn, ReportColumn>();

function keepInSight(column: ReportColumn) {
  const copy = copiesInSight.get(column) ?? { ...column, isFixed: true };
  copiesInSight.set(column, copy);
  return copy;
}

/** The columns that tables show. Of a report with a page of its own, the first stays in sight. */
export function listShownColumns(
  { columns, groups, __metadata }: Pick<ReportState, 'columns' | 'groups' | '__metadata'>,
  isEmbeddedReport: boolean,
) {
  const { hasRowSelectionColumn, checkboxColumnsNames } = __metadata;
  const boxes = hasRowSelectionColumn ? checkboxColumnsNames[0] : undefined;
  const shown = columns.filter(({ isVisible, name }) => isVisible && name !== boxes);
  const [first, ...others] = shown;
  if (!first || first.isFixed || isEmbeddedReport || groups?.length || hasRowSelectionColumn) {
    return shown;
  }
  return [keepInSight(first), ...others];
}
