import { useCallback, useEffect, useMemo, useState } from 'react';
import { pickWidest } from '../../../../components/table/longTable/pickWidest';
import { useRowSections } from '../../../../components/table/longTable/useRowSections';
import { useOwnedReport } from '../../../api/useReport';
import { getRowKey } from '../../../model/groupRows';
import type { ReportDataRow } from '../../../model/reportRecords';
import type { RowPlan } from '../../useRowPlan';
import { useSameRowInSight } from '../../useSameRowInSight';
import { listRowsInSight, type RowInSight } from './listRowsInSight';

interface GridRows
  extends Pick<RowPlan, 'visibleColumns' | 'uniqueReportInstanceId' | 'isCompactView'> {
  data: readonly ReportDataRow[];
}

/** In px: the minimum height of the headers of the page and the table. */
const HEADS_HEIGHT = 160;
const countRowsInSight = (rowHeight: number) =>
  Math.ceil((window.innerHeight - HEADS_HEIGHT) / rowHeight);

/** The rows that aren't in a collapsed group. On a long page, they are rendered bit by bit. */
export function useGridRows({
  data,
  visibleColumns,
  uniqueReportInstanceId,
  isCompactView,
}: GridRows) {
  const { scrollPosition, dataTableScrollableRef } = useOwnedReport();
  const answer = useAnswerNumber(data);
  const rows = useMemo(
    () => listRowsInSight(data, uniqueReportInstanceId),
    [data, uniqueReportInstanceId],
  );
  // Keys contain the response's number, since the service numbers the rows of each response from 0.
  const getKey = useCallback(({ row }: RowInSight) => `${answer}_${getRowKey(row)}`, [answer]);
  const { sections, page } = useRowSections(rows, {
    getKey,
    screenful: countRowsInSight(isCompactView ? 32 : 40),
    findWidest: (all) =>
      pickWidest(all, visibleColumns, ({ row }, { name }) => reckonRoom(row, name)),
  });

  const isComplete = sections.every((section) => section.rows.length === section.size);
  useSameRowInSight(isComplete && data.length > 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls once for each response.
  useEffect(() => {
    // Scrolls only once all rows are rendered, so that each position can be reached.
    if (isComplete && data.length > 0) {
      scrollPosition.scroll(dataTableScrollableRef.current);
    }
  }, [answer, isComplete, data.length > 0]);
  return { sections, page, getKey };
}

/**
 * Counts the service's responses. Lists of the same rows, some of them selected or expanded, have one number.
 * Each list keeps its number, so that the table needn't render twice to remember it.
 */
function useAnswerNumber(data: readonly ReportDataRow[]) {
  const [known] = useState(() => ({ data, count: 1, answers: new WeakMap([[data, 1]]) }));
  let answer = known.answers.get(data);
  if (!answer) {
    const before = isSameAnswer(known.data, data) && known.answers.get(known.data);
    if (!before) known.count += 1;
    answer = before || known.count;
    known.answers.set(data, answer);
  }
  known.data = data;
  return answer;
}

/** The length of a row's text in a column. In the header row of a group, this is the longest total. */
const reckonRoom = (row: ReportDataRow, name: string) =>
  row.totals
    ? Math.max(0, ...(row.totals[name]?.map(({ value }) => reckonLength(value)) ?? []))
    : reckonLength(row[name]);

/** The length of a cell's text. An object has its text in `label`. */
function reckonLength(value: unknown): number {
  if (typeof value !== 'object' || !value) return String(value ?? '').length;
  const label = Object(Reflect.get(value, 'properties')).label;
  return typeof label === 'string' ? label.length : 0;
}

/** Fields that change while the row stays the same: whether it is selected or expanded. */
const OWN_KEYS = new Set(['__rowSelectionParams', '_groupInfo', '_rowInfo']);

/** Whether the rows are those of the same response, some of them selected, expanded or collapsed. */
function isSameAnswer(before: readonly ReportDataRow[], after: readonly ReportDataRow[]) {
  if (before.length !== after.length) return false;
  return after.every((row, index) => {
    const known = before[index];
    if (row === known) return true;
    return Object.keys(row).every((key) => OWN_KEYS.has(key) || Object.is(row[key], known?.[key]));
  });
}
