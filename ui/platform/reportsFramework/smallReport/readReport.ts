import type {
  ReportCellValue,
  ReportLookupOption,
  ReportRowSelectionSettings,
  ReportTypedCell,
} from '../../components/lookupsReportBased/common/reportContract';
import { parseKey } from '../../core/navigation/keySets/KeySetSource';
import type { ReportAnswer, ReportServerRow } from './reportRequests';

/** A row as the table has it. */
export interface ReportRow {
  /** Tells the rows of a page apart; of a row that can be chosen it is the key's text. */
  key: string;
  /** Missing where the row can't be chosen. */
  option?: ReportLookupOption;
  isFixed: boolean;
  cells: Record<string, ReportCellValue>;
  _rowStyle?: object;
}

/** One of a column that repeats has its place in its name. */
export const getCellKey = ({ name, index }: { name: string; index?: number | string }) =>
  index === undefined ? name : `${name}_${index}`;

export function readRows(
  { header, body }: ReportAnswer,
  settings: ReportRowSelectionSettings,
): ReportRow[] {
  const keys = (header?.columns ?? []).map(getCellKey);
  return (body?.rows ?? []).map((row, place) => {
    const option = readOption(row, settings);
    return {
      key: option ? String(option.value) : `row ${place}`,
      option,
      isFixed: !option,
      cells: Object.fromEntries(keys.map((key, index) => [key, row.values?.[index]])),
      _rowStyle: row.style,
    };
  });
}

function readOption(
  row: ReportServerRow,
  { rowKeyType = 'number', rowKeyCompatibility }: ReportRowSelectionSettings,
): ReportLookupOption | undefined {
  const box = rowKeyCompatibility?.isEnabled && row.values?.find(isOpenBox);
  const { value, name } = box ? (box.properties ?? {}) : { value: row.row_id, name: row.row_desc };
  if (rowKeyCompatibility?.isEnabled && !box) return undefined;
  if (value === undefined || value === null || value === '') return undefined;
  return {
    // "007" is no number: as 7 it would be another record.
    value: rowKeyType === 'number' ? parseKey(String(value)) : String(value),
    name: String(name ?? row.row_desc ?? ''),
  };
}

export const isTypedCell = (value: ReportCellValue): value is ReportTypedCell =>
  typeof value === 'object' && value !== null;

export const isBox = (value: ReportCellValue): value is ReportTypedCell =>
  isTypedCell(value) && value.type === 'checkbox';

const isOpenBox = (value: ReportCellValue): value is ReportTypedCell =>
  isBox(value) && !value.properties?.disabled;
