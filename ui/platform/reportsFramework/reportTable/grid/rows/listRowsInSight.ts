import type { ReportDataRow } from '../../../model/reportRecords';
import { createGroupCellId } from '../gridIds';

export interface RowInSight {
  row: ReportDataRow;
  isLast: boolean;
  /** The ids of the header cells of all groups that contain the row, from the outermost. */
  groupIds: string;
}

const known = new WeakMap<ReportDataRow, RowInSight>();

/** The rows that aren't in a collapsed group, each with the groups around it. What stays is the same object. */
export function listRowsInSight(
  data: readonly ReportDataRow[],
  reportInstanceId: string,
): RowInSight[] {
  const heads: string[] = [];
  let closedLevel = Number.POSITIVE_INFINITY;
  return data.flatMap((row, index) => {
    const { _groupInfo: info } = row;
    if (info && info.level <= closedLevel) {
      closedLevel = info.isCollapsed ? info.level : Number.POSITIVE_INFINITY;
      heads.length = Math.min(heads.length, info.level);
    } else if (closedLevel < Number.POSITIVE_INFINITY) {
      return [];
    }
    const groupIds = heads.join(' ');
    if (info) heads.push(createGroupCellId(reportInstanceId, row));
    return keep({ row, groupIds, isLast: index === data.length - 1 });
  });
}

function keep(entry: RowInSight) {
  const before = known.get(entry.row);
  if (before?.groupIds === entry.groupIds && before.isLast === entry.isLast) return before;
  known.set(entry.row, entry);
  return entry;
}
