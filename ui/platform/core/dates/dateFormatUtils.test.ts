/*
 * Checks how dates, moments and times of day are written for a user whose pattern, clock and time
 * zone are set through `Config` and `User`. Each test starts as a New Yorker with a twelve-hour
 * clock, and some switch midway. The settings are cleared afterwards, because they are shared.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import * as dateFormatUtils from './dateFormatUtils';

/**
 * Sets the clock in both places: `formatTime` reads `Config.ampm`, while `formatDateTime` takes
 * its pattern from the user's locale.
 */
function setUser(isTwelveHours: boolean, zone = 'America/New_York') {
  Config.set({ dateFormat: 'MM/DD/YYYY', ampm: isTwelveHours });
  User.set({ locale: { time_of_day_am_pm: isTwelveHours }, timezone: { name: zone } });
}
beforeEach(() => setUser(true));
afterEach(() => {
  Config.set({ dateFormat: undefined, ampm: undefined });
  User.set({ locale: undefined, timezone: undefined });
});

// Days are written as they stand in UTC: 23:30 at -02:00 is already 01:30 on 1 February. Null and
// undefined come back unchanged, while unreadable values give an empty text.
test.each([
  ['2024-01-31', '01/31/2024'],
  ['2024-01-31T23:30:00Z', '01/31/2024'],
  ['2024-01-31T23:30:00.000+0000', '01/31/2024'],
  ['2024-01-31T23:30:00-02:00', '02/01/2024'],
  ['2024-01-31 23:30:00', '01/31/2024'],
  [Date.UTC(2024, 0, 31, 23, 30), '01/31/2024'],
  [new Date(Date.UTC(2024, 0, 31, 23, 30)), '01/31/2024'],
  [Temporal.PlainDate.from('2024-01-31'), '01/31/2024'],
  ['no date', ''],
  [Number.NaN, ''],
  [null, null],
  [undefined, undefined],
])('writes the day of %s as %s', (value, text) => {
  expect(dateFormatUtils.formatDate(value)).toBe(text);
});

test('writes an amount of time with a pattern, and ISO dates for who has no pattern', () => {
  // The number counts milliseconds from midnight UTC, so 3,723 seconds read as 1 hour, 2 minutes
  // and 3 seconds.
  expect(dateFormatUtils.formatDate(3_723_000, 'HH:mm:ss')).toBe('01:02:03');
  Config.set({ dateFormat: undefined });
  expect(dateFormatUtils.formatDate('2024-01-31')).toBe('2024-01-31');
});

test('moves a moment into the time zone of the user, but not a day', () => {
  const { formatDateTime } = dateFormatUtils;
  // New York is five hours behind UTC in winter, which moves 03:30 to the evening before.
  expect(formatDateTime('2024-02-01T03:30:00Z')).toBe('01/31/2024 10:30 pm');
  expect(formatDateTime('2024-02-01 03:30')).toBe('01/31/2024 10:30 pm');
  const inBerlin = Temporal.ZonedDateTime.from('2024-02-01T04:30[Europe/Berlin]');
  expect(formatDateTime(inBerlin)).toBe('01/31/2024 10:30 pm');
  expect(formatDateTime(String(inBerlin))).toBe('01/31/2024 10:30 pm');
  expect(formatDateTime('2024-02-01', 'MM/DD/YYYY')).toBe('02/01/2024');
  // Pattern and zone are part of the cache key, so a change of user never brings back text written
  // for the previous one. Berlin is two hours ahead of UTC in July.
  setUser(false, 'Europe/Berlin');
  expect(formatDateTime('2024-07-01T03:30:00Z')).toBe('07/01/2024 05:30');
  expect(formatDateTime('later')).toBe('');
  // A zone name that doesn't exist falls back to the device's zone.
  setUser(false, 'Nowhere/At all');
  const here = Temporal.Instant.from('2024-07-01T03:30:00Z').toZonedDateTimeISO(
    Temporal.Now.timeZoneId(),
  );
  expect(formatDateTime('2024-07-01T03:30:00Z', 'YYYY-MM-DDTHH:mm:ssZ')).toBe(
    here.toString({ timeZoneName: 'never' }),
  );
});

test.each([
  ['1:05 pm', '13:05', '01:05 pm'],
  ['01:05P', '13:05', '01:05 pm'],
  ['13:05', '13:05', '01:05 pm'],
  ['00:05:59', '00:05', '12:05 am'],
  ['soon', '', ''],
  [undefined, '', ''],
])('writes the time %s as %s or %s', (text, on24hours, on12hours) => {
  expect(dateFormatUtils.formatTime(text)).toBe(on12hours);
  setUser(false);
  expect(dateFormatUtils.formatTime(text)).toBe(on24hours);
});

// For example, 08:20 is 500 minutes, or 30,000 seconds. Hours may pass 24, and the sign applies to
// the whole amount.
test.each([
  ['00:00', 0],
  ['08:20', 30_000_000],
  ['25:00', 90_000_000],
  ['-01:30', -5_400_000],
])('%s is %i milliseconds, both ways', (text, milliseconds) => {
  expect(dateFormatUtils.parseTime24hourToMilliseconds(text)).toBe(milliseconds);
  expect(dateFormatUtils.formatMillisecondsTo24hourTime(milliseconds)).toBe(text);
});

test('half a time is none', () => {
  expect(['', '8', '08:', 'x', null].map(dateFormatUtils.parseTime24hourToMilliseconds)).toEqual(
    Array(5).fill(undefined),
  );
});
