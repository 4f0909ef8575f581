/*
 * Turns a report sheet into a named file with its MIME type and bytes. The requested type selects
 * an entry in a table, which pairs a file ending and MIME type with a function that writes the
 * content. That function gets the sheet, the settings and the whole order, and its result is put
 * into a buffer under a name made from the sheet's title.
 */
import type { ReportSheet, SheetSettings } from './ReportSheet';
import { writeCsv } from './writeCsv';
import { writePage } from './writePage';
import { writePdf } from './writePdf';
import { writeWorkbook } from './writeWorkbook';

export interface ReportFile {
  name: string;
  mimeType: string;
  content: Buffer;
}

export interface FileOrder {
  /** The type of the exported file: one of `FILE_TYPES`, such as "CSV". */
  type: string;
  /**
   * Read by the two CSV types only; a missing value counts as false.
   */
  useUnicode?: boolean;
  /** Protects PDF files. Other file types ignore the password. */
  password?: string;
}

interface FileType {
  ending: string;
  mimeType: string;
  write: (
    sheet: ReportSheet,
    settings: SheetSettings,
    order: FileOrder,
  ) => Buffer | string | Promise<Buffer>;
}

const CSV = { ending: 'csv', mimeType: 'text/csv' };
const WORKBOOK = {
  ending: 'xlsx',
  mimeType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};
const PAGE = { ending: 'html', mimeType: 'text/html; charset=utf-8' };

/**
 * Quoting is fixed when the table below is built, while `useUnicode` is read from each order, so
 * both CSV types share one writer.
 */
const writeText =
  (isQuoted: boolean): FileType['write'] =>
  (sheet, settings, { useUnicode = false }) =>
    writeCsv(sheet, settings, { isQuoted, useUnicode });

/** The types of exported files, by the names that clients send. */
const FILE_TYPES: Record<string, FileType> = {
  CSV: { ...CSV, write: writeText(true) },
  CSV_NoQuoteMarks: { ...CSV, write: writeText(false) },
  Xlsx: { ...WORKBOOK, write: (sheet, settings) => writeWorkbook(sheet, settings) },
  ExcelHoursDecimalXlsx: {
    ...WORKBOOK,
    write: (sheet, settings) => writeWorkbook(sheet, settings, { isHoursDecimal: true }),
  },
  PDF: {
    ending: 'pdf',
    mimeType: 'application/pdf',
    write: (sheet, settings, { password }) => writePdf(sheet, settings, password),
  },
  Html: { ...PAGE, write: (sheet, settings) => writePage(sheet, settings, false) },
  HtmlPaged: { ...PAGE, write: (sheet, settings) => writePage(sheet, settings, true) },
};

export async function writeFile(
  sheet: ReportSheet,
  settings: SheetSettings,
  order: FileOrder,
): Promise<ReportFile> {
  const { ending, mimeType, write } = findFileType(order.type);
  // Writers return text, bytes or a promise of bytes. `await` accepts all three, and `Buffer.from`
  // encodes text as UTF-8.
  return {
    name: `${toFileName(sheet.title)}.${ending}`,
    mimeType,
    content: Buffer.from(await write(sheet, settings, order)),
  };
}

const ALIASES: Record<string, string> = { HTML: 'Html', GoogleSheets: 'Xlsx' };

/**
 * Aliases apply first, so "HTML" finds `Html`. The check for own properties keeps inherited names
 * such as "constructor" from passing as types. A type that is still unknown isn't refused but
 * becomes a CSV with quote marks.
 */
function findFileType(type: string) {
  const name = ALIASES[type] ?? type;
  return (Object.hasOwn(FILE_TYPES, name) && FILE_TYPES[name]) || (FILE_TYPES.CSV as FileType);
}

/** Removes characters that file names can't contain on some systems. */
const toFileName = (title: string) =>
  title
    .replace(/[\\/:*?"<>|\p{Cc}]+/gu, ' ')
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, 100) || 'Report';
