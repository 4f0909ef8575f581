import type { ReportDataRow } from './reportRecords';

/** Whether all rows are expanded. This then stays `true` until the user has collapsed the last one. */
export function areAllRowsExpanded(
  rows: readonly ReportDataRow[],
  { isAllRowsArrowExpanded = false } = {},
) {
  const dataRows = rows.filter((row) => !row._groupInfo);
  const isExpanded = (row: ReportDataRow) => row._rowInfo?.isExpanded === true;
  return dataRows.every(isExpanded) || (isAllRowsArrowExpanded && dataRows.some(isExpanded));
}

interface RowsToggle {
  prevState: { data: ReportDataRow[] };
  /** The row to expand or collapse. Without a row, all rows change. */
  dataItem?: ReportDataRow | null;
  isExpanded?: boolean;
  keyProp?: string;
}

/** The rows after expanding or collapsing. Only rows that change are new objects. */
export const toggleRowsExpand = ({ prevState, dataItem, isExpanded, keyProp }: RowsToggle) =>
  dataItem
    ? toggleRowExpand(prevState.data, dataItem, keyProp)
    : toggleAllRowsExpand(prevState.data, Boolean(isExpanded));

export const toggleAllRowsExpand = (data: readonly ReportDataRow[], isExpanded: boolean) =>
  data.map((row) => (row._groupInfo ? row : setExpanded(row, isExpanded)));

export const toggleRowExpand = (
  data: readonly ReportDataRow[],
  dataItem: ReportDataRow,
  keyProp = 'rowKey',
) =>
  data.map((row) =>
    row[keyProp] === dataItem[keyProp] ? setExpanded(row, !row._rowInfo?.isExpanded) : row,
  );

const setExpanded = (row: ReportDataRow, isExpanded: boolean): ReportDataRow =>
  Boolean(row._rowInfo?.isExpanded) === isExpanded
    ? row
    : { ...row, _rowInfo: { ...row._rowInfo, isExpanded } };
