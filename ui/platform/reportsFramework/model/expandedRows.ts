import type { ReportDataRow } from './reportRecords';

/** With the arrow of all rows turned, one open row is enough. */
export function areAllRowsExpanded(
  rows: readonly ReportDataRow[],
  { isAllRowsArrowExpanded = false } = {},
) {
  const dataRows = rows.filter((row) => !row._groupInfo);
  const isExpanded = (row: ReportDataRow) => row._rowInfo?.isExpanded === true;
  return dataRows.every(isExpanded) || (isAllRowsArrowExpanded && dataRows.some(isExpanded));
}

/** With the arrow of all groups turned, one closed group is enough. */
export function areAllGroupsCollapsed(
  rows: readonly ReportDataRow[],
  { isAllGroupsArrowCollapsed = false } = {},
) {
  const groups = rows.flatMap((row) => row._groupInfo ?? []);
  return (
    groups.every(({ isCollapsed }) => isCollapsed === true) ||
    (isAllGroupsArrowCollapsed && groups.some(({ isCollapsed }) => isCollapsed === true))
  );
}
