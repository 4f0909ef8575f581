import type { OwnedReport } from '../../api/useReport';
import type { ReportDataRow } from '../../model/reportRecords';
import { collectSelectableKeyValuesForARow } from '../../model/selection/rowSelection';

/** Selects or unselects a row. The header row of a group stands for all rows of the group. */
export function selectRow({ getState, actions }: OwnedReport, row: ReportDataRow, isAdd: boolean) {
  const selectedRowsDelta = collectSelectableKeyValuesForARow({ row, data: getState().data });
  actions.onSelectedRowsAddOrRemove({ isAdd, selectedRowsDelta });
}
