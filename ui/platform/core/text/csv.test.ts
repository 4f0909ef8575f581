/*
 * Checks how cells become CSV lines and how a whole file becomes bytes.
 */
import { expect, test } from 'vitest';
import { encodeWindows1252, toCsvFile, toCsvLine } from './csv';

const german = { delimiter: ';', decimalSeparator: ',' };

// Numbers are never taken for formulas, so -12.5 gets no apostrophe. Without quotes, a line break
// becomes one blank.
test.each([
  [['007', 'Müller & Söhne', 'say "hi"'], {}, '"007","Müller & Söhne","say ""hi"""'],
  [[-12.5, 1e21, 0.1], german, '"-12,5";"1000000000000000000000";"0,1"'],
  // Only texts that a spreadsheet would run as a formula get an apostrophe.
  [
    ['=1+1', '@SUM(A1)', '-1+cmd|x', '+49 30 1', '-12,50', '-7:30', '-'],
    {},
    `"'=1+1","'@SUM(A1)","'-1+cmd|x","+49 30 1","-12,50","-7:30","-"`,
  ],
  [['a,b', 'c\r\nd', 'e"f'], { isQuoted: false }, 'a b,c d,e"f'],
])('%j becomes a line', (cells, notation, line) => {
  expect(toCsvLine(cells, notation)).toBe(line);
});

test('a file for older programs has a byte for each sign', () => {
  expect(toCsvFile(['a', 'b'])).toBe('\uFEFFa\r\nb\r\n');
  // The byte order mark is dropped, "王" becomes "?" (0x3f), and "u" with its combining mark joins
  // into "ü" (0xfc).
  const bytes = encodeWindows1252(toCsvFile(['é€ž 王', 'u\u0308']));
  expect([...bytes]).toEqual([0xe9, 0x80, 0x9e, 0x20, 0x3f, 13, 10, 0xfc, 13, 10]);
});
