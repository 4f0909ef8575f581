import { columnGroupName } from '../../model/columns/reportColumnUtils';
import type { ReportColumn, ReportDataRow } from '../../model/reportRecords';

export const GROUP_HEADER_CELL_ID = 'group_header_cell';

/** Contains the report's id, since another report on the page may have the same columns. */
export const createCellId = (reportInstanceId: string, name: string) =>
  `${reportInstanceId}_${name}`.replace(/\s/g, '');

export const getGroupCellId = (column: Pick<ReportColumn, 'group_name' | 'name'>) =>
  columnGroupName(column).replace(/\s/g, '');

export const createGroupCellId = (
  reportInstanceId: string,
  { _groupInfo, rowKey }: ReportDataRow,
) => createCellId(reportInstanceId, `${_groupInfo?.name}_${rowKey}`);
