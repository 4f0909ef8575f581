import { useOwnedReport, useReport, useReportFrame } from '../api/useReport';
import { useTableColumns } from './useTableColumns';

/** What rows share in the wide and the narrow table. Rows don't subscribe, as there may be thousands. */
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
