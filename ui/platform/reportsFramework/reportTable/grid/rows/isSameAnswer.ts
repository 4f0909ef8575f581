import type { ReportDataRow } from '../../../model/reportRecords';

/** What changes while the rows stay: ticks, and open groups. */
const OWN_KEYS = new Set(['__rowSelectionParams', '_groupInfo', '_rowInfo']);

/** Whether the rows are those of before, some of them ticked or folded, and no other page. */
export function isSameAnswer(before: readonly ReportDataRow[], after: readonly ReportDataRow[]) {
  if (before.length !== after.length) return false;
  return after.every((row, index) => {
    const known = before[index];
    if (row === known) return true;
    return Object.keys(row).every((key) => OWN_KEYS.has(key) || Object.is(row[key], known?.[key]));
  });
}
