import { localize } from '@tovu/i18n';
import { ServerDataType } from '../../../services/reports/reportTypes';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import '../texts';

/** The alignments that a user can choose. NONE stands for the column's default alignment. */
export const ColumnAlignment = {
  NONE: createChoice('none', 'reports.systemDefault'),
  LEFT: createChoice('left', 'reports.left'),
  CENTER: createChoice('center', 'reports.center'),
  RIGHT: createChoice('right', 'reports.right'),
};

function createChoice(value: string, key: string) {
  return {
    value,
    get label() {
      return localize(key);
    },
  };
}

const { LEFT, CENTER, RIGHT } = ColumnAlignment;
const T = ServerDataType;
const TEXTS = [T.char, T.varchar, T.enum, T.string, T.String, T.ss, T.id];
const DAYS = [T.date, T.smalldatetime, T.smalldate];
const NUMBERS = [T.zmoney, T.int, T.double, T.float, T.long, T.time, T.time_ms, T.timeOfDay];

const DEFAULT_ALIGNMENTS = new Map<unknown, string>([
  ...[...TEXTS, ...DAYS].map((type) => [type, LEFT.value] as const),
  [T.boolean, CENTER.value],
  ...NUMBERS.map((type) => [type, RIGHT.value] as const),
]);

export function defaultColumnAlignment(dataType?: string) {
  const alignment = DEFAULT_ALIGNMENTS.get(dataType);
  if (!alignment) {
    console.warn(
      `Unable to find column alignment for next server data type: ${dataType}. It is aligned ${LEFT.value}.`,
    );
  }
  return alignment ?? LEFT.value;
}

const FIGURES = new Set<unknown>([...DAYS, ...NUMBERS, T.Date, T.timestamp, T.ss, T.id]);

type TypedColumn = Pick<ServerColumn, 'format'> & { data_type?: string; server_data_type?: string };

const getDataType = ({ format, server_data_type, data_type }: TypedColumn) =>
  format?.custom_column?.data_type ?? server_data_type ?? data_type;

/** Whether the column has numbers, times or dates, which would mislead the user when they are cut off. */
export const hasFigures = (column: TypedColumn) => FIGURES.has(getDataType(column));

type AlignedColumn = Pick<ServerColumn, 'alignment' | 'format'>;

/** Sets the default alignment of the data type if the column has none. */
export function normalizeColumnAlignment<Column extends AlignedColumn & TypedColumn>(
  column: Column,
): Column {
  if (column.alignment) return column;
  return { ...column, alignment: defaultColumnAlignment(getDataType(column)) };
}

/** The alignment of a column's cells: the user's choice, or else the column's default. */
export function columnAlignment({ format, alignment }: AlignedColumn) {
  const own = format?.alignment?.toLowerCase();
  return own && own !== ColumnAlignment.NONE.value ? own : alignment;
}
