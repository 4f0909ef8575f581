import { useCallback, useEffect, useMemo, useState } from 'react';
import { pickWidest } from '../../../../components/table/longTable/pickWidest';
import { useRowSections } from '../../../../components/table/longTable/useRowSections';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { getRowKey } from '../../../model/groupRows';
import type { ReportDataRow } from '../../../model/reportRecords';
import type { GridProps } from '../gridTypes';
import { isSameAnswer } from './isSameAnswer';
import { listRowsInSight, type RowInSight } from './listRowsInSight';

interface GridRows
  extends Pick<GridProps, 'data' | 'settings' | 'visibleColumns' | 'uniqueReportInstanceId'> {
  /** All rows of new data are in the page, so that one can scroll to each. */
  onComplete: () => void;
}

/** The rows in sight, of which a long page comes bit by bit. */
export function useGridRows({
  data,
  settings,
  visibleColumns,
  uniqueReportInstanceId,
  onComplete,
}: GridRows) {
  const answer = useAnswerNumber(data);
  const rows = useMemo(
    () => listRowsInSight(data, uniqueReportInstanceId),
    [data, uniqueReportInstanceId],
  );
  // The service numbers the rows of each answer from 0.
  const getKey = useCallback(
    ({ row }: RowInSight) => `${answer}_${getRowKey(row, settings)}`,
    [answer, settings],
  );
  const { sections, page } = useRowSections(rows, {
    getKey,
    findWidest: (all) =>
      pickWidest(all, visibleColumns, ({ row }, { name }) => reckonLength(row[name])),
  });

  const isComplete = sections.every((section) => section.rows.length === section.size);
  const finish = useEvent(onComplete);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer.
  useEffect(() => {
    if (isComplete && data.length > 0) finish();
  }, [answer, isComplete, data.length > 0]);
  return { sections, page, getKey };
}

function useAnswerNumber(data: readonly ReportDataRow[]) {
  const [known, setKnown] = useState({ data, answer: 1 });
  if (known.data === data) return known.answer;
  const answer = isSameAnswer(known.data, data) ? known.answer : known.answer + 1;
  setKnown({ data, answer });
  return answer;
}

/** Of a cell with a type, its label takes the room. */
function reckonLength(value: unknown): number {
  if (typeof value !== 'object' || !value) return String(value ?? '').length;
  const label = Object(Reflect.get(value, 'properties')).label;
  return typeof label === 'string' ? label.length : 0;
}
