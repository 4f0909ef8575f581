/*
 * Merges the row plan, three report settings and the cell plans into one object for the grid's
 * rows. The last fixed left column is found first, since the cell plans and the group column's
 * flags both build on its index.
 */
import { useReport, useReportFrame } from '../../api/useReport';
import { useStable } from '../../api/useStable';
import { type ReportColumn, RowSelectionMode } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { useRowPlan } from '../useRowPlan';
import { findEdgeIndent } from './cellIndent';
import { findLastFixedLeftColumn } from './fixedCells';
import { useCellPlans } from './rows/useCellPlans';

/** The columns and settings that a report's rows share. The object changes only if one of them does. */
export function useGridPlan(actionsColumn?: ReportColumn) {
  const { isEmbeddedReport } = useReportFrame();
  const rows = useRowPlan();
  const values = useReport(({ groupColumnWidth, groupable, sorting }) => ({
    groupColumnWidth,
    groupable,
    sorting,
  }));
  // Only an embedded report without the toggle leaves the group column unfixed.
  const isGroupColumnFixed = reportToggles.hasFrozenFormats() || !isEmbeddedReport;
  const lastFixedLeftColumnIndex = findLastFixedLeftColumn(rows);
  // Without a fixed left column, the group column is the last fixed one if it is fixed itself and
  // no grouped column is. Otherwise index 0 decides.
  return useStable({
    ...rows,
    ...values,
    ...useCellPlans({ ...rows, lastFixedLeftColumnIndex, actionsColumn }),
    hasWideRowSelectionColumn:
      rows.reportRowSelectionMode === RowSelectionMode.MULTI_SELECT_ALL_PAGES,
    isGroupColumnFixed,
    groupIndent: findEdgeIndent(rows.hasRowSelectionColumn),
    isGroupColumnLastFixed:
      lastFixedLeftColumnIndex === undefined
        ? isGroupColumnFixed && !rows.groupedColumns.some(({ isFixed }) => isFixed)
        : lastFixedLeftColumnIndex === 0,
    lastFixedLeftColumnIndex,
  });
}
export type GridPlan = ReturnType<typeof useGridPlan>;
