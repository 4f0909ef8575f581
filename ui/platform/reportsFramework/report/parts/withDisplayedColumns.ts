/*
 * Narrows a table's columns to the visible ones and may fix the first of them.
 */
import { withPropsConversion } from '../../../components/wrappers/withPropsConversion';
import type { ReportDataTableProps } from '../../api/ReportDataTableProps';

type ColumnProps = Pick<
  ReportDataTableProps,
  'columns' | 'groups' | 'hasRowSelectionColumn' | 'checkboxColumnsNames' | 'isEmbeddedReport'
>;

/** The columns that the tables draw. Of a report with a page of its own, the first stays in sight. */
function getDisplayedColumns({
  columns,
  groups,
  hasRowSelectionColumn,
  checkboxColumnsNames,
  isEmbeddedReport,
}: ColumnProps) {
  // With row selection, the first name among the checkbox columns is left out below.
  const boxes = hasRowSelectionColumn ? checkboxColumnsNames[0] : undefined;
  const shown = columns.filter(({ isVisible, name }) => isVisible && name !== boxes);
  const [first, ...others] = shown;
  // An empty list ends here, too. Otherwise visible columns A and B become a fixed A and an
  // unchanged B.
  if (!first || first.isFixed || isEmbeddedReport || groups?.length || hasRowSelectionColumn) {
    return { columns: shown };
  }
  // A copy, so the report's own column isn't changed.
  return { columns: [{ ...first, isFixed: true }, ...others] };
}

export const withDisplayedColumns = withPropsConversion<ColumnProps, Pick<ColumnProps, 'columns'>>(
  ['columns', 'groups', 'hasRowSelectionColumn', 'checkboxColumnsNames', 'isEmbeddedReport'],
  getDisplayedColumns,
);
