import { toPlainText } from '../numbers/numberUtils';

/** How the user's programs read such a file. */
export interface CsvNotation {
  delimiter?: string;
  decimalSeparator?: string;
  /** Without quote marks, what would end a field becomes a blank. */
  isQuoted?: boolean;
}

/** What a spreadsheet would run. "-12,50" and "-7:30" are only numbers. */
const isFormula = (text: string) =>
  /^[=+\-@\t\r]./s.test(text) && !/^[+-][\d.,:'\s]+%?$/.test(text);

/** A row of a table as a line of a text file. Texts that begin like a formula are kept from running. */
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

/** The mark at the beginning tells spreadsheets that the text is UTF-8. */
export const toCsvFile = (lines: readonly string[]) =>
  `${BYTE_ORDER_MARK}${lines.join('\r\n')}\r\n`;

/** The signs of the bytes 0x80 to 0x9f, where this differs from Latin-1. */
const WINDOWS_SIGNS = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

/** For programs that know no Unicode: what this has no byte for becomes a question mark. */
export function encodeWindows1252(text: string) {
  const toByte = (sign: string) => {
    const code = sign.codePointAt(0) ?? 0;
    if (code < 0x80 || (code >= 0xa0 && code <= 0xff)) return code;
    const place = WINDOWS_SIGNS.indexOf(sign);
    return place < 0 ? '?'.charCodeAt(0) : 0x80 + place;
  };
  return Uint8Array.from(Array.from(text.replace(BYTE_ORDER_MARK, '').normalize('NFC'), toByte));
}
