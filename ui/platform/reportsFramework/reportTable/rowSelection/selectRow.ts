import type { OwnedReport } from '../../api/useReport';
import type { ReportDataRow } from '../../model/reportRecords';
import { collectSelectableKeyValuesForARow } from '../../model/selection/rowSelection';

/** Tells a report what a tick adds or removes: of the head of a group, all rows in it. */
export function selectRow({ getState, actions }: OwnedReport, row: ReportDataRow, isAdd: boolean) {
  const selectedRowsDelta = collectSelectableKeyValuesForARow({ row, data: getState().data });
  actions.onSelectedRowsAddOrRemove({ isAdd, selectedRowsDelta });
}
