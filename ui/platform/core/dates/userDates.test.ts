/*
 * Checks how dates, ranges and times are written for a user, with the time zone and formats coming
 * from the shared `User` and `Config`. Both are set anew before each test, because some tests
 * change the date format or the clock on the way. Expected texts therefore depend on the last
 * `Config.set` before the call.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import {
  fDateUtc,
  fdate,
  format24hrs,
  getDate,
  getDisplayDateRange,
  getLocation,
  getStartEndOfMonth,
  isValidTime,
  militaryToFHrs,
  now,
} from './userDates';

beforeEach(() => {
  User.set({ timezone: { name: 'America/New_York' } });
  Config.set({ dateFormat: 'MM/DD/YYYY', ampm: true });
});

test('a date keeps its day, a moment in UTC is told in the time of the user', () => {
  // 22:00 in New York is already 03:00 of February 1 in UTC, so a conversion to UTC would show up
  // as the wrong day.
  const evening = Temporal.ZonedDateTime.from('2024-01-31T22:00[America/New_York]');
  expect(fdate(evening)).toBe('01/31/2024');
  expect(getDate(evening)).toBe('2024-01-31');
  expect(getDate('2024-01-31T22:00:00-05:00')).toBe('2024-01-31');
  expect(fDateUtc('2024-02-01T03:00:00Z')).toBe('01/31/2024');
  // A bare date has no time to convert; taken as midnight in UTC it would slip to January 31.
  expect(fDateUtc('2024-02-01')).toBe('02/01/2024');
  expect([fdate(null), fdate(''), getDate(undefined)]).toEqual(['', '', '']);
  expect(now('YYYY-MM-DD')).toBe(getDate(now()));
});

test('a month ends with its own last day', () => {
  // 2024 is a leap year, so the last day must come from the month itself.
  expect(getStartEndOfMonth('2024-02-15')).toEqual(['2024-02-01', '2024-02-29']);
});

test.each([
  ['2024-01-05', '2024-03-01', '01/05 - 03/01/2024'],
  ['2023-12-30', '2024-01-02', '12/30/2023 - 01/02/2024'],
  ['2024-01-05', '2024-01-05', '01/05/2024'],
  ['2024-01-05', undefined, '01/05/2024'],
  [null, '2024-01-05', '01/05/2024'],
  [null, null, ''],
])('the range from %s to %s is %s', (from, to, text) => {
  expect(getDisplayDateRange(from, to)).toBe(text);
});

test('a range leaves out the year wherever the pattern has it', () => {
  const show = (dateFormat: string) => {
    Config.set({ dateFormat });
    return getDisplayDateRange('2024-01-05', '2024-03-01');
  };
  // "YYYY-" is dropped from the front here, ".YYYY" from the end below, so no separator is left
  // over.
  expect(show('YYYY-MM-DD')).toBe('01-05 - 2024-03-01');
  expect(show('DD.MM.YYYY')).toBe('05.01 - 01.03.2024');
  // Still uses "DD.MM.YYYY", which the last call of `show` has set.
  expect(getDisplayDateRange('2024-01-05', '2024-03-01', false)).toBe('05.01.2024 - 01.03.2024');
});

test('times follow the clock of the user', () => {
  const show = () => [format24hrs('13:05'), militaryToFHrs('0930', true), militaryToFHrs(1305)];
  // The last call isn't for display, so it stays on the 24-hour clock whatever the user's setting.
  expect(show()).toEqual(['01:05 pm', '09:30 am', '13:05']);
  Config.set({ ampm: false });
  expect(show()).toEqual(['13:05', '09:30', '13:05']);
  expect(format24hrs(undefined)).toBe('');
});

test('which texts are times', () => {
  const stored = ['01:30p', '01:30pm', '13:30:00.000000'];
  const typed = ['00:00', '9:30', '23:59:59', '01:05 pm'];
  // Filters for the refused texts, so that a failure lists them.
  expect([...stored, ...typed].filter((text) => !isValidTime(text))).toEqual([]);
  // "13:05 pm" mixes both clocks: 13 is no hour of a 12-hour one.
  expect(['24:00', '12:60', '13:05 pm', '13:05p', 'noon', '', null, 5].some(isValidTime)).toBe(
    false,
  );
});

test('a place is named by the city of its time zone', () => {
  expect(getLocation()).toBe('New York');
});
