/*
 * Connects HeaderRowSelector to the report around it. The mode comes from the report's frame,
 * paging and selection from its state, and a choice goes back through its actions.
 */
import { useReport, useReportActions, useReportFrame } from '../../api/useReport';
import { hasSelectedRows } from '../../model/selection/rowSelection';
import { HeaderRowSelector } from './HeaderRowSelector';

/** Selects many rows at once in the report that contains this component. */
export function ReportRowsSelector() {
  const { reportRowSelectionMode } = useReportFrame();
  const { onSelectAllStateChange } = useReportActions();
  // A state without `selectAllState` counts as 'none'. Without `paging`, both row counts below are
  // undefined.
  const { paging, selectAllState = 'none' } = useReport(({ paging, selectAllState }) => ({
    paging,
    selectAllState,
  }));
  return (
    <HeaderRowSelector
      reportRowSelectionMode={reportRowSelectionMode}
      selectAllState={selectAllState}
      totalRows={paging?.totalRows}
      rowsOnCurrentPage={paging?.rowsOnCurrentPageCount}
      hasSelectedRows={useReport(hasSelectedRows)}
      onChange={(state) => onSelectAllStateChange({ selectAllState: state })}
    />
  );
}
