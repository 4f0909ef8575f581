import { parseKey } from '../../../core/navigation/keySets/KeySetSource';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  ReportServerRow,
  ReportTypedCell,
} from '../../../services/reports/reportExecutionRecords';
import type { RowSelectionParams, RowSelectionSettings } from '../reportRecords';

/** The type of the cells with a checkbox that selects the row. */
export const CHECKBOX = 'checkbox';

/** How a row can be selected: by its identifier or its checkboxes. `undefined` if it can't be selected. */
export function getRowSelection(
  row: ReportServerRow,
  boxes: readonly ReportTypedCell[],
  settings: RowSelectionSettings,
): RowSelectionParams | undefined {
  const { isRowKeyBasedRowSelection, rowKeyCompatibility } = settings;
  const isKeyOfBox = Boolean(rowKeyCompatibility?.isEnabled);
  if (isRowKeyBasedRowSelection && !isKeyOfBox) return getOwnKey(row, settings);
  if (boxes.length === 0) return undefined;
  const open = boxes.filter(
    ({ properties }) => !properties?.disabled && (!isKeyOfBox || isGiven(properties?.value)),
  );
  const records = open.map(({ properties }) => properties).filter(isDefined);
  const keys = isKeyOfBox
    ? records.map((record) => ({
        name: row.row_desc ?? '',
        ...record,
        value: toKey(record.value, settings),
      }))
    : records;
  const [first, ...others] = keys;
  return {
    isRowSelectionEnabled: open.length > 0,
    ...(first && { rowSelectionKeyValue: others.length ? keys : first }),
  };
}

function getOwnKey({ row_id, row_desc = '' }: ReportServerRow, settings: RowSelectionSettings) {
  if (!isGiven(row_id)) return undefined;
  const rowSelectionKeyValue = { value: toKey(row_id, settings), name: row_desc };
  return { isRowSelectionEnabled: true, rowSelectionKeyValue };
}

const isGiven = (key: unknown) => isDefined(key) && key !== '';

/** A text like "007" is no number: as 7 it would be the key of another record. */
const toKey = (value: unknown, { rowKeyType }: RowSelectionSettings) =>
  rowKeyType === 'number' ? parseKey(String(value)) : String(value);
