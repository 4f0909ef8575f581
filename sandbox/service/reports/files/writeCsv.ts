import {
  type CsvNotation,
  encodeWindows1252,
  toCsvFile,
  toCsvLine,
} from '../../../../ui/platform/core/text/csv';
import { locales } from '../../data/locales';
import type { ReportSheet, SheetCell, SheetColumn, SheetSettings } from './ReportSheet';

const PLAIN_NUMBERS = ['int', 'long', 'double', 'float', 'zmoney'];

interface CsvOptions extends Pick<CsvNotation, 'isQuoted'> {
  /** `false` for programs that can't read Unicode. */
  useUnicode: boolean;
}

/** Writes a CSV file in the notation that programs in the user's country expect. */
export function writeCsv(
  { columns, rows, totals, locale }: ReportSheet,
  settings: SheetSettings,
  { isQuoted, useUnicode }: CsvOptions,
) {
  const { csv_field_delimiter: delimiter, decimal_separator: decimalSeparator } = locales[locale];
  const dash = settings.default_dash ? '-' : (settings.export_dash_as ?? '');
  const write = (cells: readonly (string | number)[]) =>
    toCsvLine(cells, { delimiter, decimalSeparator, isQuoted });
  const writeCells = (cells: readonly SheetCell[], empty: string) =>
    write(columns.map((column, index) => toField(column, cells[index], empty)));
  const file = toCsvFile([
    ...(settings.column_names ? [write(columns.map(({ label }) => label))] : []),
    ...rows.map(({ cells }) => writeCells(cells, dash)),
    ...(settings.show_totals ? totals.map((cells) => writeCells(cells, '')) : []),
  ]);
  return useUnicode ? Buffer.from(file) : Buffer.from(encodeWindows1252(file));
}

/** Amounts in CSV files have no currency and no group separators, so that programs can add them up. */
function toField(
  { type, format, isRight }: SheetColumn,
  cell: SheetCell | undefined,
  empty: string,
) {
  const { text = '', value } = cell ?? {};
  if (!text) return empty;
  const limit = Number(format?.char_limit);
  if (!(limit > 0)) {
    return typeof value === 'number' && PLAIN_NUMBERS.includes(type ?? '') ? round(value) : text;
  }
  // Fields of a fixed length are filled up: numbers at the beginning, texts at the end.
  const filling = format?.padding || '';
  const field = text.slice(0, limit);
  return isRight ? field.padStart(limit, filling) : field.padEnd(limit, filling);
}

const round = (value: number) => Math.round(value * 10_000) / 10_000;
