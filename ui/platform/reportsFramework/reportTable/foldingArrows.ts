import { useState } from 'react';
import { areAllRowsExpanded } from '../model/expandedRows';
import { areAllGroupsCollapsed } from '../model/groupRows';
import type { ReportDataRow } from '../model/reportRecords';

type Rows = readonly ReportDataRow[];

/** Turned while all groups are closed, until all are open again. */
export const useAllGroupsArrow = (data: Rows) => useArrow(data, areGroupsClosed);

/** Turned while all rows are open, until all are closed again. */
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
