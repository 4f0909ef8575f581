import type { ReportDataRow } from '../../model/reportRecords';

/** The heads of the groups in which a group stands, from the outermost, and its own. */
export function listGroupsAround(data: readonly ReportDataRow[], group: ReportDataRow) {
  const around = [group];
  let level = group._groupInfo?.level ?? 0;
  const place = data.findIndex(({ rowKey }) => rowKey === group.rowKey);
  for (const row of data.slice(0, Math.max(0, place)).reverse()) {
    if (!row._groupInfo || row._groupInfo.level >= level) continue;
    around.unshift(row);
    level = row._groupInfo.level;
  }
  return around;
}
