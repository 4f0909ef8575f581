/*
 * Checks how durations, decimal hours and milliseconds are written as total times, how such texts
 * are read back, and how far apart two dates are. The format depends on the shared User and Config
 * settings, which are set before each test, changed within some tests and cleared afterwards.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import * as durationUtils from './durationUtils';

/**
 * Sets both places together, since formatMillisecondsToHours reads Config while
 * formatDurationToUserFormat and formatTimeToDecimal read the user's locale.
 */
function setSeparators(decimal: string, group: string, isDecimal = true) {
  User.set({
    locale: {
      decimal_separator: decimal,
      group_separator: group,
      total_time_decimal: isDecimal,
    },
  });
  Config.set({ timeTotal: isDecimal, separator: decimal });
}
beforeEach(() => setSeparators('.', ','));
afterEach(() => {
  User.set({ locale: undefined });
  Config.set({ timeTotal: undefined, separator: undefined });
});

// Rounding can carry into the hour: 1:59:45 is 119 minutes and 45 seconds, so 120 minutes, or
// 2:00. Minus 20 seconds rounds to no minutes and therefore loses its sign.
test.each([
  [{ seconds: 29 }, '0:00'],
  [{ seconds: 30 }, '0:00'],
  [{ seconds: 31 }, '0:01'],
  [{ hours: 1, minutes: 59, seconds: 45 }, '2:00'],
  [{ days: 1, minutes: 5 }, '24:05'],
  [{ minutes: -90 }, '-1:30'],
  [{ minutes: -15 }, '-0:15'],
  [{ seconds: -20 }, '0:00'],
])('the duration %j is %s', (duration, text) => {
  expect(durationUtils.formatMomentDurationToBasic(Temporal.Duration.from(duration))).toBe(text);
});

test('every minute of an hour survives decimal hours', () => {
  for (let minute = 0; minute < 60; minute++) {
    const text = `8:${String(minute).padStart(2, '0')}`;
    expect(durationUtils.formatDurationToBasic(8 + minute / 60)).toBe(text);
  }
});

// In floating point 0.7 + 0.1 is 0.7999999999999999, which must not be cut to 0.79, while 1.239 is
// cut to 1.23.
test.each([
  [8, '8.00', '8,00'],
  [7.5, '7.50', '7,50'],
  [1.239, '1.23', '1,23'],
  [1234.5, '1,234.50', '1.234,50'],
  [-1.5, '-1.50', '-1,50'],
  [0.7 + 0.1, '0.80', '0,80'],
])('%d decimal hours are %s or %s', (hours, withPoint, withComma) => {
  expect(durationUtils.formatDurationToDecimalFormat(hours)).toBe(withPoint);
  setSeparators(',', '.');
  expect(durationUtils.formatDurationToDecimalFormat(hours)).toBe(withComma);
});

test('hours follow the user’s way to read total times', () => {
  const { formatDurationToUserFormat, formatMillisecondsToHours } = durationUtils;
  expect([7.5, '7.5', '', null].map(formatDurationToUserFormat)).toEqual([
    '7.50',
    '7.50',
    '0.00',
    '0.00',
  ]);
  setSeparators(',', '.');
  expect(formatMillisecondsToHours(5_400_000)).toBe('1,50');
  setSeparators('.', ',', false);
  expect([7.5, '7.5', ''].map(formatDurationToUserFormat)).toEqual(['7:30', '7:30', '0:00']);
  expect(formatMillisecondsToHours(5_400_000)).toBe('01:30');
});

test.each([
  ['.', ',', '1,234,567.50', '1234567.50'],
  [',', '.', '1.234,50', '1234.50'],
  [',', '.', '7,50', '7.50'],
  [',', ' ', '1\u00a0234,50', '1234.50'],
  [',', '', '7,50', '7.50'],
])('with "%s" and "%s" the text %s is %s hours', (decimal, group, text, hours) => {
  setSeparators(decimal, group);
  expect(durationUtils.formatTimeToDecimal(text)).toBe(hours);
});

// Without decimal totals the result is a number rounded to two decimals, so 8:20 gives 8.33, and a
// text that can't be read counts as 0.
test('hours and minutes are read as a number of hours', () => {
  setSeparators('.', ',', false);
  expect(['7:30', '8:20', '-1:30', 'x'].map(durationUtils.formatTimeToDecimal)).toEqual([
    7.5, 8.33, -1.5, 0,
  ]);
});

test('the difference of two dates', () => {
  const { getDateDiff, getDateDiffInDays } = durationUtils;
  // With its offset of one hour, the second time is 10:30 in UTC, half an hour after the first.
  expect(getDateDiff('2024-01-01T10:00Z', '2024-01-01T11:30:00+01:00')?.total('minutes')).toBe(30);
  // Days start at midnight in the device's zone. A clock change within March would make this 30
  // days and 23 hours, which still rounds to 31.
  expect(getDateDiffInDays('2024-03-01', '2024-04-01')).toBe(31);
  expect(getDateDiffInDays('2024-04-01', '2024-03-31')).toBe(-1);
  expect(getDateDiffInDays('2024-04-01', 'some day')).toBeUndefined();
});
