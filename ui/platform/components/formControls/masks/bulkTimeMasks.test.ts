/*
 * Checks how amounts of time are typed, completed and read as milliseconds. Keys first pass
 * through a mask, and the resulting text, without its caret mark, is then given to `complete` or
 * `read`. The expected results depend on the global `Config.timeTotal`, which switches completed
 * amounts between `08:30` and `8.50`.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { msToFormattedHrs } from '../../../core/dates/decimalHours';
import { BulkTimeMask } from './BulkTimeMask';
import { MilitaryTimeMask } from './MilitaryTimeMask';
import { typeInto, typeText } from './typeInto';

// Some tests switch `timeTotal` themselves, so both globals are set anew before each test.
beforeEach(() => {
  User.set({ locale: { decimal_separator: '.', group_separator: ',' } });
  Config.set({ separator: '.', timeTotal: false });
});

// Hours can have up to six digits here, and the next digit goes behind the colon. A limit moves it
// earlier: with a maximum of 24, `245` can't be hours and becomes `24:5`. A minute digit above 5
// gets a leading zero.
test.each<[string, string, { min?: number; max?: number }?]>([
  ['0130', '01:30|'],
  ['1234563', '123456:3|'],
  ['1234567', '123456:07|'],
  ['245', '24:5|', { max: 24 }],
  ['-245', '-24:5|', { min: -24 }],
  ['-8', '-|', { min: 0 }],
  ['1:305', '1:30|'],
  ['1:7', '1:07|'],
  [':7', ':07|'],
  ['-:30', '-:30|'],
])('hours and minutes: %s is taken as %s', (keys, expected, settings) => {
  expect(typeText(new MilitaryTimeMask(settings), keys)).toBe(expected);
});

// An 8 can't be the tens of minutes, so it fills both places as `08`, whereas a 5 replaces just
// the 3.
test.each([
  ['1|2:34', '5', '15|2:34'],
  ['12:|34', '5', '12:5|4'],
  ['12:|34', '8', '12:08|'],
  ['1|2:34', '<', null],
  ['12:3|', '<', '12:|'],
])('hours and minutes: %s, then "%s": %s', (marked, input, expected) => {
  expect(typeInto(new MilitaryTimeMask(), marked, input)).toBe(expected);
});

// Without a separator, `130` means 130 hours. Decimals are converted to whole minutes: 0.33 hours
// are 19.8 minutes, shown as `00:20`.
test.each([
  ['8:3', '08:30', '8.50'],
  ['8.5', '08:30', '8.50'],
  ['8', '08:00', '8.00'],
  ['130', '130:00', '130.00'],
  ['1,25', '01:15', '1.25'],
  ['-1.5', '-01:30', '-1.50'],
  [':30', '00:30', '0.50'],
  ['-:30', '-00:30', '-0.50'],
  ['.5', '00:30', '0.50'],
  ['-.5', '-00:30', '-0.50'],
  [':', '', ''],
  ['0.33', '00:20', '0.33'],
  ['-', '', ''],
])('an amount of %s is %s, or %s where totals are decimal', (keys, time, decimal) => {
  // Types the keys again with a new mask at each call, so that the same input can be completed
  // under both settings.
  const complete = () => {
    const mask = new BulkTimeMask();
    return mask.complete(typeText(mask, keys).replace('|', ''));
  };
  expect(complete()).toBe(time);
  Config.set({ timeTotal: true });
  expect(complete()).toBe(decimal);
});

// `130` is read as 1:30, but `175` can't be 1:75 and counts as 175 minutes, or `02:55`. Likewise,
// `2500` is 2500 minutes, or `41:40`.
test.each([
  ['8', '08:00'],
  ['20', '20:00'],
  ['45', '00:45'],
  ['130', '01:30'],
  ['105', '01:05'],
  ['175', '02:55'],
  ['2500', '41:40'],
  ['-130', '-01:30'],
  ['1:5', '01:50'],
])('a large number can mean minutes: %s is %s', (text, expected) => {
  expect(new BulkTimeMask({ isConvertTimeOnComplete: true }).complete(text)).toBe(expected);
});

// Deleting inside a decimal number is allowed, but inside a text with a colon it is refused.
test('an amount is deleted and pasted as its sign tells', () => {
  const mask = new BulkTimeMask();
  expect(typeInto(mask, '1|2.5', '<')).toBe('|2.5');
  expect(typeInto(mask, '1|2:50', '<')).toBe(null);
  expect(typeInto(mask, '|', '7:45')).toBe('7:45|');
  expect(typeInto(mask, '08:00|', '7.5')).toBe('7.5|');
});

// Two decimals are too coarse for minutes: 0:01 rounded to 0.02 hours would be 72 seconds. The
// saved value must still be exactly 60,000 ms per minute.
test.each([false, true])('each minute of a break is kept (decimal totals: %s)', (timeTotal) => {
  Config.set({ timeTotal });
  const mask = new BulkTimeMask();
  const minutes = Array.from({ length: 59 }, (_, index) => index + 1);
  const breaks = minutes.map((minute) => `0:${String(minute).padStart(2, '0')}`);
  const saved = breaks.map((text) => mask.read(typeText(mask, text).replace('|', ''), true));
  expect(saved).toEqual(minutes.map((minute) => minute * 60_000));
  if (!timeTotal)
    expect(saved.map((ms) => msToFormattedHrs(ms))).toEqual(breaks.map((text) => `0${text}`));
});
