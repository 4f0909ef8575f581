/*
 * Cuts a table's visible columns to the first ones within a limit. With a limit of 3, five columns
 * become the first three. A limit of 0 counts as none, and an uncut list keeps its identity.
 */
import { useMemo } from 'react';
import { pureWrapper } from '../../components/wrappers/pureWrapper';
import type { ReportColumn } from '../model/reportRecords';

interface LimitedTable {
  visibleColumns: readonly ReportColumn[];
  /** Without one, all are shown. */
  visibleColumnLimit?: number;
}

export const WithVisibleColumnsLimit = () =>
  pureWrapper('WithVisibleColumnsLimit', useLimitedColumns);

function useLimitedColumns({ visibleColumns: columns, visibleColumnLimit: limit }: LimitedTable) {
  const visibleColumns = useMemo(
    () => (limit && columns.length > limit ? columns.slice(0, limit) : columns),
    [columns, limit],
  );
  return { visibleColumns };
}
