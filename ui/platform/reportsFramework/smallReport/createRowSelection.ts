import type {
  ReportLookupOption,
  ReportRowSelection,
} from '../../components/lookupsReportBased/common/reportContract';
import { ObjectPath } from '../../core/collections/ObjectPath';
import { KeySet } from '../../core/navigation/keySets/KeySet';
import { type Key, parseKey } from '../../core/navigation/keySets/KeySetSource';

interface ChosenRows {
  chosen: readonly ReportLookupOption[];
  /** All rows of the report are chosen. */
  isAll: boolean;
  /** The rows of this page that can be chosen, in order. */
  pageOptions: readonly ReportLookupOption[];
  loadKeySet: () => Promise<KeySet>;
}

/** What is chosen, as it is now. */
export function createRowSelection({
  chosen,
  isAll,
  pageOptions,
  loadKeySet,
}: ChosenRows): ReportRowSelection {
  const getSelectedRows = (path = 'value') => {
    if (isAll) {
      throw new Error(
        'An attempt to invoke getSelectedRows when all report rows are selected. Use getSelectedRowsKeySet instead.',
      );
    }
    const rows = sortLikePage(chosen, pageOptions);
    return path ? rows.map((row) => readKey(row, path)) : rows;
  };
  return {
    getSelectedRows,
    getSelectedRowsKeySet: async (path) =>
      isAll ? loadKeySet() : KeySet.fromArray(getSelectedRows(path) as Key[]),
  };
}

/** Rows of other pages go first, as they were chosen. */
function sortLikePage(
  chosen: readonly ReportLookupOption[],
  pageOptions: readonly ReportLookupOption[],
) {
  const places = new Map(pageOptions.map(({ value }, place) => [String(value), place]));
  const getPlace = ({ value }: ReportLookupOption) => places.get(String(value)) ?? -1;
  return chosen.toSorted((a, b) => getPlace(a) - getPlace(b));
}

function readKey(row: ReportLookupOption, path: string) {
  const value: unknown = path in row ? Reflect.get(row, path) : ObjectPath.get(row, path);
  return typeof value === 'string' || typeof value === 'number' ? parseKey(value) : undefined;
}
