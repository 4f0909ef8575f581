/*
 * Checks rounding, grouping and reading back of numbers. Rounding and grouping work on the digits
 * as text, so the expected values are exact strings. The user's locale supplies the separators
 * unless a test passes its own notation.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import {
  formatNumber,
  formatPercent,
  formatStringAsNumber,
  formatToPrecision,
} from './numberFormatUtils';
import { isInteger, toFixed } from './numberUtils';

beforeEach(() => User.set({ locale: { decimal_separator: ',', group_separator: '.' } }));

// For 0.0996 to 3 decimals, the kept digits "0099" become 100 and are padded back to "0100", which
// gives 0.100. Without the padding the point would land in the wrong place.
test.each([
  [2, 1, 3, '2.0'],
  [2.125, 1, 3, '2.125'],
  [2, 0, 2, '2'],
  [2.5, 0, 2, '2.5'],
  [100, 0, 0, '100'],
  [1.005, 2, undefined, '1.01'],
  [-0.995, 2, undefined, '-1.00'],
  [999.999, 2, undefined, '1000.00'],
  [0.0996, 3, undefined, '0.100'],
  [1e21, 1, undefined, '1000000000000000000000.0'],
  [1.5e-7, 2, undefined, '0.00'],
])('%s with %s to %s decimals is %s', (value, least, most, text) => {
  expect(toFixed(value, least, most)).toBe(text);
});

test('whole numbers', () => {
  expect(['0', 5, '+12', '-7'].map(isInteger)).toEqual([true, true, true, true]);
  expect(['-0', '007', '1.0', '', null].map(isInteger)).toEqual([
    false,
    false,
    false,
    false,
    false,
  ]);
});

test.each([
  [-123456.789, '-123.456,789'],
  [-123, '-123'],
  [1000, '1.000'],
  [0.5, '0,5'],
])('%s is written as %s, and read back', (value, text) => {
  expect(formatNumber(value)).toBe(text);
  expect(formatStringAsNumber(text)).toBe(value);
});

test('numbers in other notations', () => {
  // The group separator is a no-break space, yet the text below with an ordinary blank is read
  // too, since `findAlike` matches any white space.
  const options = { decimalSeparator: '.', groupSeparator: '\u00a0' };
  expect(formatNumber(1234.5, options)).toBe('1\u00a0234.5');
  expect(formatStringAsNumber('1 234.5', options)).toBe(1234.5);
  expect(formatStringAsNumber('')).toBe(0);
  expect(formatStringAsNumber('12 apples')).toBeNaN();
});

test('a fraction is cut, not rounded', () => {
  expect(formatToPrecision(1.239, 2)).toBe('1.23');
  expect(formatToPrecision(5, 2)).toBe('5.00');
  expect(formatToPrecision(5.9, 0)).toBe('5');
  // A percentage keeps the "." of `String`, even though the user's decimal separator here is a
  // comma.
  expect([formatPercent(12.5), formatPercent('12')]).toEqual(['12.5%', '%']);
});
