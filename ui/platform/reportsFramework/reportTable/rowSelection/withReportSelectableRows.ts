/*
 * Turns ticks into the changes that a report's owner receives. A row's tick is first resolved
 * against the table's rows into selection keys, so that a group's header can stand for its rows. A
 * choice for all rows is passed on as a state, without keys.
 */
import { pureWrapper } from '../../../components/wrappers/pureWrapper';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { SelectAllState } from '../../model/reportConstants';
import type { ReportDataRow, RowSelectionKey } from '../../model/reportRecords';
import { collectSelectableKeyValuesForARow } from '../../model/selection/rowSelection';

/**
 * A change of rows carries just the keys to add or remove, not the whole selection.
 */
interface SelectableTable {
  data?: readonly ReportDataRow[];
  onSelectedRowsAddOrRemove: (change: {
    isAdd: boolean;
    selectedRowsDelta: RowSelectionKey[];
  }) => void;
  onSelectAllStateChange: (change: { selectAllState: SelectAllState }) => void;
}

/** Tells the owner of a report what a tick adds or removes. */
export const withReportSelectableRows = () =>
  pureWrapper('withReportSelectableRows', (table: SelectableTable) => ({
    onRowCheck: useEvent((row: ReportDataRow, isAdd: boolean) => {
      const { data = [], onSelectedRowsAddOrRemove } = table;
      const selectedRowsDelta = collectSelectableKeyValuesForARow({ row, data });
      onSelectedRowsAddOrRemove({ isAdd, selectedRowsDelta });
    }),
    onAllRowsCheck: useEvent((selectAllState: SelectAllState) =>
      table.onSelectAllStateChange({ selectAllState }),
    ),
  }));
