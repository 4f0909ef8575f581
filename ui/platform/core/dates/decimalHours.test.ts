/*
 * Checks that decimal hours and hours with minutes are read as numbers, turned into milliseconds
 * and written back in the format that Config sets.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { hrsToMs, msToFormattedHrs, toDecimal } from './decimalHours';

beforeEach(() => {
  User.set({ locale: { decimal_separator: ',' } });
  Config.set({ timeSep: ':', timeTotal: false, separator: ',' });
});

// Two decimals would not be enough here: 08:20 becomes 8.3333333 hours, which hrsToMs rounds to
// 30,000,000 ms, while 8.33 would give 08:19.
test('each minute of an hour survives the way through decimal hours', () => {
  const times = Array.from({ length: 60 }, (_, i) => `08:${String(i).padStart(2, '0')}`);
  expect(times.map((time) => msToFormattedHrs(hrsToMs(toDecimal(time))))).toEqual(times);
});

test.each([
  ['2,5', 2.5],
  ['7:45', 7.75],
  ['-1:30', -1.5],
  ['-0:30', -0.5],
  ['', 0],
  [3, 3],
  ['later', Number.NaN],
])('%s is %s hours', (text, hours) => {
  expect(toDecimal(text)).toBe(hours);
});

test('decimal hours are rounded to a precision', () => {
  expect(toDecimal('1.23456', ':', 3)).toBe(1.235);
});

// The value 5,459,999 is one millisecond short of 01:31: minutes are cut off, but decimals are
// rounded, from 1.5167 to 1,52.
test.each([
  [5_400_000, '01:30', '1,50'],
  ['5400000', '01:30', '1,50'],
  [5_459_999, '01:30', '1,52'],
  [-90_000_000, '-25:00', '-25,00'],
  [442_800_000, '123:00', '123,00'],
  [undefined, 0, 0],
])('%s ms are %s, or %s in decimals', (ms, time, decimal) => {
  expect(msToFormattedHrs(ms)).toBe(time);
  Config.set({ timeTotal: true });
  expect(msToFormattedHrs(ms)).toBe(decimal);
});
