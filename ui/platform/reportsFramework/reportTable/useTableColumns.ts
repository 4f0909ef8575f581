import { useMemo } from 'react';
import { useReport, useReportFrame } from '../api/useReport';
import { splitVisibleAndGroupedColumns } from '../model/columns/reportColumnUtils';
import { listShownColumns } from './tableColumns';

/** The table's visible columns, up to their maximum number, and the columns that group the rows. */
export function useTableColumns() {
  const { isEmbeddedReport, visibleColumnLimit: limit } = useReportFrame();
  const columns = useReport((state) => listShownColumns(state, isEmbeddedReport));
  const groups = useReport((state) => state.groups);
  return useMemo(() => {
    const { visibleColumns, groupedColumns } = splitVisibleAndGroupedColumns(columns, groups);
    return {
      visibleColumns: limit ? visibleColumns.slice(0, limit) : visibleColumns,
      groupedColumns,
    };
  }, [columns, groups, limit]);
}
