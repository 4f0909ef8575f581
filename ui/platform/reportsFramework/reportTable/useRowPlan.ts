import { useOwnedReport, useReport, useReportFrame } from '../api/useReport';
import { useTableColumns } from './useTableColumns';

/** What the rows of both tables share. Rows don't subscribe to state, as a page may have thousands. */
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
