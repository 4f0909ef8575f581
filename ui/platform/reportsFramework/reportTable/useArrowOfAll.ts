import { useState } from 'react';
import type { ReportDataRow } from '../model/reportRecords';

/** Whether what folds all rows is turned, which also depends on how it stood before. */
export function useArrowOfAll(
  data: readonly ReportDataRow[],
  isTurned: (data: readonly ReportDataRow[], wasTurned?: boolean) => boolean,
) {
  const [known, setKnown] = useState(() => ({ data, isTurned: isTurned(data) }));
  if (known.data === data) return known.isTurned;
  const next = isTurned(data, known.isTurned);
  setKnown({ data, isTurned: next });
  return next;
}
