import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { CellObject } from 'write-excel-file/browser';
import { toPlainText } from '../../core/numbers/numberUtils';
import { toCsvFile, toCsvLine } from '../../core/text/csv';
import { toSheetName } from '../../core/text/toSheetName';
import { loadPart } from '../../runtime/loaders/loadPart';
import { saveFile } from '../../services/files/saveFile';
import type { MetricFormat } from '../contract/tableRecords';
import type { WriteTable, WrittenTable } from '../contract/writtenTable';
import type { ValueFormat } from '../formats/formatServices';
import { MetricFormatService } from '../formats/MetricFormatService';
import { getNumberWriter } from './excelNumbers';
import './texts';

/** The limits of a sheet. Spreadsheet programs report larger files as damaged. */
const SHEET_LIMITS = { rows: 1_048_576, columns: 16_384, letters: 32_767 };

/** Saves a table as a file in which numbers can be used for calculations. */
export const writeTable: WriteTable = async (type, table) =>
  type === 'CSV'
    ? saveFile(writeCsv(table), `${table.filename}.csv`)
    : saveFile(await writeWorkbook(table), `${table.filename}.xlsx`);

type Value = WrittenTable['rows'][number][number] | undefined;

/** Writes a value by the format of its column or, without one, of its row. */
function getCellWriter<Cell>(
  { columns, rowFormats }: WrittenTable,
  createWriter: (format?: MetricFormat) => (value: Value) => Cell,
) {
  const writers = new Map<MetricFormat | undefined, (value: Value) => Cell>();
  return (value: Value, row: number, column: number) => {
    const format = columns[column]?.format ?? (isText(value) ? undefined : rowFormats?.[row]);
    const write = writers.get(format) ?? createWriter(format);
    writers.set(format, write);
    return write(value);
  };
}

const isText = (value: Value) => typeof value === 'string';

export function writeCsv(table: WrittenTable) {
  const { columns, rows } = table;
  const notation = {
    delimiter: User.locale?.csv_field_delimiter,
    decimalSeparator: User.locale?.decimal_separator || '.',
  };
  const write = getCellWriter(table, (format) => {
    const whole = readFormat(format);
    return (value) => toCsvValue(value, whole, notation.decimalSeparator);
  });
  const toLine = (cells: (string | number)[]) => toCsvLine(cells, notation);
  const file = toCsvFile([
    toLine(columns.map(({ caption }) => caption)),
    ...rows.map((row, place) => toLine(columns.map((_, index) => write(row[index], place, index)))),
  ]);
  return new Blob([file], { type: 'text/csv;charset=utf-8' });
}

/** In CSV files, money is a plain number. Spreadsheets also read "7:30" and "25%" as numbers. */
function toCsvValue(value: Value, format: ValueFormat | undefined, decimalSeparator: string) {
  if (!isCounted(value)) return writeOther(value, format);
  if (format?.type === 'TIME' && !format.isTimeDecimal) {
    return MetricFormatService.applyFormatting(value, { ...format, negativeNumberFormat: '-1' });
  }
  if (format?.type !== 'PERCENT') return value;
  const percentage = format.isPercentAggregation ? value : Number((value * 100).toPrecision(15));
  return `${toPlainText(percentage).replace('.', decimalSeparator)}%`;
}

export async function writeWorkbook(table: WrittenTable) {
  const { filename, columns, rows } = table;
  if (rows.length >= SHEET_LIMITS.rows || columns.length > SHEET_LIMITS.columns) {
    const message = localize('insights_explorer.tooLargeForExcel');
    throw Object.assign(new Error(message), { errors: [{ message }] });
  }
  const { default: writeXlsxFile } = await loadPart(import('write-excel-file/browser'));
  const heads = columns.map(
    ({ caption, format }): CellObject => ({
      type: String,
      value: caption.slice(0, SHEET_LIMITS.letters),
      fontWeight: 'bold',
      wrap: true,
      align: readAlign(format),
    }),
  );
  const belowZero = findFormatsBelowZero(table);
  const write = getCellWriter(table, (format) => {
    const whole = readFormat(format);
    const align = readAlign(format);
    const writeNumber = getNumberWriter(whole, belowZero.has(format));
    return (value): CellObject | null => {
      if (isCounted(value)) return { ...writeNumber(value), align };
      const text = writeOther(value, whole);
      if (!text) return null;
      // Formats the cell as text, so that "007" stays a text even if the user edits the cell.
      return { type: String, value: text.slice(0, SHEET_LIMITS.letters), format: '@', align };
    };
  });
  const data = [
    heads,
    ...rows.map((row, place) => columns.map((_, index) => write(row[index], place, index))),
  ];
  return writeXlsxFile(data, {
    sheet: toSheetName(filename, 'Table'),
    columns: columns.map(({ caption }, index) => ({ width: getWidth(caption, rows, index) })),
    stickyRowsCount: 1,
  }).toBlob();
}

/** The formats of all rows and columns that contain negative numbers. */
function findFormatsBelowZero({ columns, rows, rowFormats }: WrittenTable) {
  const formats = new Set<MetricFormat | undefined>();
  for (const [place, row] of rows.entries()) {
    for (const [index, value] of row.entries()) {
      if (typeof value === 'number' && value < 0) {
        formats.add(columns[index]?.format ?? rowFormats?.[place]);
      }
    }
  }
  return formats;
}

const isCounted = (value: Value): value is number => Number.isFinite(value);

/** Returns texts as they are, and the format's replacement for missing numbers. */
function writeOther(value: Value, format?: ValueFormat) {
  if (typeof value === 'string') return value;
  return MetricFormatService.formatMetricValue(value ?? Number.NaN, {
    metricFormat: format ?? { type: 'NUMBER' },
  });
}

/** If a metric's format has no type, the metric is formatted as a number. */
function readFormat(format?: ValueFormat): ValueFormat | undefined {
  if (!format) return undefined;
  const { type = 'EMPTY' } = format;
  return MetricFormatService.incorporateDefaultSettings({
    ...format,
    type: type === 'EMPTY' ? 'NUMBER' : type,
  });
}

function readAlign(format?: ValueFormat): CellObject['align'] {
  const { textAlign } = format ?? {};
  if (textAlign === 'left' || textAlign === 'center') return textAlign;
  return format ? 'right' : undefined;
}

/** The column's width in characters. The first rows are enough for an estimate; numbers are short. */
function getWidth(caption: string, rows: WrittenTable['rows'], index: number) {
  const texts = rows.slice(0, 500).map((row) => row[index]);
  const lengths = texts.map((text) => (typeof text === 'string' ? text.length : 0));
  return Math.min(50, Math.max(10, caption.length, ...lengths) + 2);
}
