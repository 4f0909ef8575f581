/*
 * Edits times through the two time masks, then checks which value or clock text they stand for.
 * Values are on a 24-hour clock, such as "13:30", whatever the field shows. The configuration is
 * set to a 24-hour clock before each test, and tests of the 12-hour clock ask for it with isAmPm.
 * The timesheet mask also takes digits without a colon and decimal hours, and can settle the half
 * of the day from the start of a shift.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { TimeMask2 } from './TimeMask2';
import { TimesheetTimeMask } from './TimesheetTimeMask';
import { typeInto, typeText } from './typeInto';

beforeEach(() => {
  User.set({ locale: { decimal_separator: '.' } });
  Config.set({ ampm: false });
});

// A digit typed inside a time is inserted, or else replaces the next digit, or else gets a leading
// 0. In "1|2:34" a 5 replaces the 2, while in "|12:34" a 9 can't begin the hours, so "09" takes
// the place of "12". At the end, "2:40" and a 0 are split anew into "24:00".
test.each([
  ['|', '9', '9|'],
  ['9|', '3', '9:3|'],
  ['12|', '3', '12:3|'],
  ['2|', '5', '2:5|'],
  ['9|', '9', '9:09|'],
  ['12:|', '7', '12:07|'],
  ['1|2:34', '5', '15|:34'],
  ['|12:34', '9', '09|:34'],
  ['12|:34', '7', '12:07|'],
  ['1|:30', '2', '12|:30'],
  ['12:34|', '5', null],
  ['9:30|', '5', null],
  ['2:40|', '0', '24:00|'],
  ['9:3|', ':', null],
  ['|', ':', null],
  ['9|', 'a', null],
  ['12:34|', '<', '12:3|'],
  ['12|:34', '<', null],
  ['[12:34]', '<', '|'],
  ['[12]:34', '9', '9|:34'],
  ['9:|', '30', '9:30|'],
  ['08:|15', '2:15 pm', '14:15|'],
  ['|', '2024-03-05 14:15', '14:15|'],
  ['|', 'Lunch', null],
])('%s, then "%s": %s', (marked, input, expected) => {
  expect(typeInto(new TimeMask2(), marked, input)).toBe(expected);
});

test.each([
  ['9:5', '09:50', '09:50'],
  ['9', '09:00', '09:00'],
  ['13:30', '13:30', '01:30'],
  ['0:15', '00:15', '12:15'],
  ['24:00', '00:00', '12:00'],
  ['', '', ''],
])('%s is %s, or %s on a 12-hour clock', (text, value, onClock) => {
  // A single minute digit counts as tens, so "9:5" is 09:50, and the end of a day is read as its
  // beginning.
  expect(new TimeMask2().read(text)).toBe(value);
  expect(new TimeMask2({ isAmPm: true }).complete(text)).toBe(onClock);
});

test('on a 12-hour clock the half of the day comes from the text, or else from before', () => {
  const mask = new TimeMask2({ isAmPm: true });
  // The given half applies to hours from 1 to 12. "13:30" and "0:30" are clear without it, so "pm"
  // leaves them alone.
  expect(['1:30', '13:30', '0:30', '12:00'].map((text) => mask.read(text, 'pm'))).toEqual([
    '13:30',
    '13:30',
    '00:30',
    '12:00',
  ]);
  expect(['7:05', '14:15', '2:15 p.m.'].map((text) => typeInto(mask, '|', text))).toEqual([
    '07:05 am|',
    '02:15 pm|',
    '02:15 pm|',
  ]);
  expect(mask.read('02:15 pm')).toBe('14:15');
});

// Digits without a colon are split where a time results: "130" is 1:30, and "197" is 19:07, as
// minutes can't begin with 7. Decimals are parts of an hour, so .25 is 15 minutes, and 8.333 comes
// to 19 minutes because the rest is cut off, not rounded.
test.each([
  ['8', '08:00'],
  ['930', '09:30'],
  ['0930', '09:30'],
  ['1230', '12:30'],
  ['1730', '17:30'],
  ['130', '01:30'],
  ['197', '19:07'],
  ['2400', '00:00'],
  ['24:00', '00:00'],
  ['1.5', '01:30'],
  ['1.25', '01:15'],
  ['8.333', '08:19'],
  ['9a', '09:00'],
])('a timesheet takes %s as %s', (keys, value) => {
  const mask = new TimesheetTimeMask();
  // The caret mark has to go before the text is read.
  expect(mask.read(typeText(mask, keys).replace('|', ''))).toBe(value);
});

// A letter decides the half, also after decimal hours: "5.5p" is 17:30. Without a letter or a
// start time, "8" is in the morning and "12" is noon.
test.each([
  ['930a', '09:30'],
  ['530p', '17:30'],
  ['5:30p', '17:30'],
  ['5.5p', '17:30'],
  ['9p', '21:00'],
  ['13', '13:00'],
  ['12', '12:00'],
  ['00', '00:00'],
  ['8', '08:00'],
])('on a 12-hour clock it takes %s as %s', (keys, value) => {
  const mask = new TimesheetTimeMask({ isAmPm: true });
  expect(mask.read(typeText(mask, keys).replace('|', ''))).toBe(value);
});

test('a shift that began in the morning ends after that', () => {
  const mask = new TimesheetTimeMask({ isAmPm: true, startTime: '07:55' });
  // "4:30" would lie before 07:55, so it moves to the afternoon, while "7:55" equals the start and
  // stays. A typed "a" outweighs the start time.
  const ends = ['4:30', '7:55', '10', '12:10', '4:30a', '17:30'].map((end) => mask.read(end));
  expect(ends).toEqual(['16:30', '07:55', '10:00', '12:10', '04:30', '17:30']);
});

test('a shift that began in the afternoon may end at midnight', () => {
  const mask = new TimesheetTimeMask({ isAmPm: true, startTime: '04:00 pm' });
  // Noon lies before 16:00, so "12" becomes midnight, unless "pm" is passed along. "13" has only
  // one meaning and stays, although it is before the start.
  expect([mask.read('12'), mask.read('12', 'pm'), mask.read('13')]).toEqual([
    '00:00',
    '12:00',
    '13:00',
  ]);
});
