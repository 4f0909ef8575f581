/*
 * Gives a host page the report's selection, either as values read from the selected keys or as a
 * `KeySet`. Values exist while rows are selected one by one. Once all pages are selected, the set
 * has to be loaded, which makes that path asynchronous.
 */
import type { BasicRowSelection } from '../../../components/lookupsReportBased/common/reportContract';
import { KeySet } from '../../../core/navigation/keySets/KeySet';
import {
  type Key,
  type KeySetSource,
  parseKey,
} from '../../../core/navigation/keySets/KeySetSource';
import { getByPath, isDefined } from '../../../runtime/objects/objectUtils';
import type { RowSelectionKey } from '../reportRecords';

interface SelectedRows {
  selectedRows: readonly RowSelectionKey[];
  isAllPagesSelected: boolean;
  getAllRecordsKeySet: () => Promise<KeySetSource>;
}

/** The selected rows of a report, for the page around it. */
export class ReportRowSelection implements BasicRowSelection {
  constructor(private readonly selection: SelectedRows) {}

  /** Returns the value at `keyPath` of each selected key, or the keys themselves if the path is empty. */
  getSelectedRows(keyPath = 'value') {
    const { selectedRows, isAllPagesSelected } = this.selection;
    if (isAllPagesSelected) {
      throw new Error(
        'An attempt to invoke getSelectedRows when all report rows are selected. Use getSelectedRowsKeySet instead.',
      );
    }
    // A row with several checkboxes has a list as its key, so `[[a, b]]` becomes `[a, b]` before
    // the path is read.
    const keys = selectedRows.flat();
    return keyPath ? keys.map((key) => readKey(key, keyPath)) : keys;
  }

  async getSelectedRowsKeySet(keyPath?: string) {
    const { isAllPagesSelected, getAllRecordsKeySet } = this.selection;
    if (!isAllPagesSelected) return KeySet.fromArray(this.getSelectedRows(keyPath) as Key[]);
    try {
      // Awaited inside the `try`, so that a failed load is logged here and still reaches the
      // caller.
      return new KeySet(await getAllRecordsKeySet());
    } catch (error) {
      console.error('The set of all rows could not be loaded.', error);
      throw error;
    }
  }
}

function readKey(key: unknown, keyPath: string) {
  const value = getByPath<Key | object | null>(key, keyPath);
  // Objects and null give undefined, so the result keeps one entry per key.
  return isDefined(value) && typeof value !== 'object' ? parseKey(value) : undefined;
}
