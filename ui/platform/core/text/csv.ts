import { toPlainText } from '../numbers/numberUtils';

/** The form of CSV files that the user's programs can read. */
export interface CsvNotation {
  delimiter?: string;
  decimalSeparator?: string;
  /** Whether texts are quoted. Without quotes, delimiters and line breaks within a text become blanks. */
  isQuoted?: boolean;
}

/** Whether a spreadsheet would run the text as a formula. "-12,50" and "-7:30" are only numbers. */
const isFormula = (text: string) =>
  /^[=+\-@\t\r]./s.test(text) && !/^[+-][\d.,:'\s]+%?$/.test(text);

/** Writes a table row as a line of a CSV file. An apostrophe keeps spreadsheets from running formulas. */
export function toCsvLine(
  cells: readonly (string | number)[],
  { delimiter = ',', decimalSeparator = '.', isQuoted = true }: CsvNotation = {},
) {
  const toCell = (value: string | number) => {
    if (typeof value === 'number') return toPlainText(value).replace('.', decimalSeparator);
    return isFormula(value) ? `'${value}` : value;
  };
  const quote = (text: string) => `"${text.replaceAll('"', '""')}"`;
  const bare = (text: string) => text.replaceAll(delimiter, ' ').replace(/[\r\n]+/g, ' ');
  return cells
    .map(toCell)
    .map(isQuoted ? quote : bare)
    .join(delimiter);
}

const BYTE_ORDER_MARK = '\uFEFF';

/** Joins lines to a CSV file. The byte order mark tells spreadsheets that the text is UTF-8. */
export const toCsvFile = (lines: readonly string[]) =>
  `${BYTE_ORDER_MARK}${lines.join('\r\n')}\r\n`;

/** The characters of the bytes 0x80 to 0x9f in Windows-1252, which differ from those in Latin-1. */
const WINDOWS_SIGNS = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

/** For programs that can't read Unicode: characters without a byte become question marks. */
export function encodeWindows1252(text: string) {
  const toByte = (sign: string) => {
    const code = sign.codePointAt(0) ?? 0;
    if (code < 0x80 || (code >= 0xa0 && code <= 0xff)) return code;
    const place = WINDOWS_SIGNS.indexOf(sign);
    return place < 0 ? '?'.charCodeAt(0) : 0x80 + place;
  };
  return Uint8Array.from(Array.from(text.replace(BYTE_ORDER_MARK, '').normalize('NFC'), toByte));
}
