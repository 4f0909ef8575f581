/*
 * Checks `fnum` and `pnum`, which write and read numbers in the user's notation. Both take the
 * separators from the locale at the time of the call, so a test can switch it midway.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { applyDecSep, fnum, isNumericString, pnum } from './userNumbers';

beforeEach(() => User.set({ locale: { decimal_separator: '.', group_separator: ',' } }));

test.each([
  [1_200_000.5, '1,200,000.50'],
  [-0.004, '-0.00'],
  [-0.5, '-0.50'],
  [999.999, '1,000.00'],
  [1.005, '1.01'],
  ['1,234.5', '1,234.50'],
  ['.', '0.00'],
  [null, '0.00'],
  [Number.NaN, '0.00'],
])('%s is written as %s', (value, text) => {
  expect(fnum(value)).toBe(text);
});

test('grouping and decimals can be left out', () => {
  expect(fnum(1234.5, false, 0)).toBe('1235');
  expect(fnum(1234.5, true, 0)).toBe('1,235');
});

test('numbers are read in the notation of the user', () => {
  User.set({ locale: { decimal_separator: ',', group_separator: '.' } });
  expect(fnum(1_200_000.5)).toBe('1.200.000,50');
  expect(pnum('1.234,5')).toBe(1234.5);
  expect(applyDecSep('1234.5')).toBe('1234,5');
  // In "1,2,3" only the first comma becomes a point, and the rest "1.2,3" is no number. An empty
  // text gives NaN here, while `formatStringAsNumber` gives 0.
  expect(['', 'abc', '1,2,3', '-'].map(pnum)).toEqual(Array(4).fill(Number.NaN));
});

test('what reads as a number', () => {
  expect(['012345678', '-1.5', 0].map(isNumericString)).toEqual([true, true, true]);
  expect(['', ' ', '0x1F', '1e5', null, Number.NaN].some(isNumericString)).toBe(false);
});
