import { useOwnedReport, useReport, useReportFrame } from '../api/useReport';
import { useTableColumns } from './useTableColumns';

/** The columns and settings that a report's rows share, read once for all rows, as there may be many. */
export function useRowPlan() {
  const { reportContext } = useOwnedReport();
  const { convert, isCompactView, reportRowSelectionMode, uniqueReportInstanceId } =
    useReportFrame();
  const values = useReport(({ groups, __metadata }) => ({
    hasGroups: Boolean(groups?.length),
    hasRowSelectionColumn: __metadata.hasRowSelectionColumn === true,
  }));
  return {
    ...useTableColumns(),
    ...values,
    reportContext,
    convert,
    isCompactView,
    reportRowSelectionMode,
    uniqueReportInstanceId,
  };
}
export type RowPlan = ReturnType<typeof useRowPlan>;
