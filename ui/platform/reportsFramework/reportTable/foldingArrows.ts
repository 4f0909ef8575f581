import { useState } from 'react';
import { areAllRowsExpanded } from '../model/expandedRows';
import { areAllGroupsCollapsed } from '../model/groupRows';
import type { ReportDataRow } from '../model/reportRecords';

type Rows = readonly ReportDataRow[];

/** Whether the arrow for all groups is turned: once all are collapsed, until all are expanded. */
export const useAllGroupsArrow = (data: Rows) => useArrow(data, areGroupsClosed);

/** Whether the arrow for all rows is turned: once all are expanded, until all are collapsed. */
export const useAllRowsArrow = (data: Rows) => useArrow(data, areRowsOpen);

const areGroupsClosed = (data: Rows, isAllGroupsArrowCollapsed?: boolean) =>
  areAllGroupsCollapsed(data, { isAllGroupsArrowCollapsed });
const areRowsOpen = (data: Rows, isAllRowsArrowExpanded?: boolean) =>
  areAllRowsExpanded(data, { isAllRowsArrowExpanded });

function useArrow(data: Rows, isTurned: (data: Rows, wasTurned?: boolean) => boolean) {
  const [known, setKnown] = useState(() => ({ data, isTurned: isTurned(data) }));
  if (known.data === data) return known.isTurned;
  const next = isTurned(data, known.isTurned);
  setKnown({ data, isTurned: next });
  return next;
}
