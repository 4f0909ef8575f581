/*
 * Compares two ways of typing dates, and also covers the plain time input. `DateEditMask` shows a
 * template whose empty places are `_`, so text behind the caret keeps its position, while the text
 * of `DateMask` grows as digits arrive. In the tables, `<` deletes backward and `>` forward.
 */
import { Config } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { DateEditMask } from './DateEditMask';
import { DateMask } from './DateMask';
import { TimeMask } from './TimeMask';
import { typeInto, typeText } from './typeInto';

// Masks created without a pattern are expected to use this format.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));

// Deleting at a slash just moves the caret across it, and removing the last digit empties the
// whole field. A digit typed behind an unfinished date goes to its first empty place. An
// impossible date such as 02/30/2024 is kept while editing.
test.each([
  ['|', '1', '1|_/__/____'],
  ['1|_/__/____', '2', '12|/__/____'],
  ['12|/__/____', '3', '12/3|_/____'],
  ['12/3|_/____', '/', '12/03/|____'],
  ['12/3|_/____', '.', '12/03/|____'],
  ['12|/__/____', '/', '12/|__/____'],
  ['|12/__/____', '/', '|12/__/____'],
  ['12/03/|____', '2024', '12/03/2024|'],
  ['12/03/2024|', '5', '12/03/2024|'],
  ['12/03/202_|', '5', '12/03/2025|'],
  ['12/__/____|', '5', '12/5|_/____'],
  ['__|/03/2024', '5', '5|_/03/2024'],
  ['12/__/|2024', '5', '12/__/5|024'],
  ['12/03/2024|', '<', '12/03/202|_'],
  ['12/|03/2024', '<', '12|/03/2024'],
  ['12|/03/2024', '>', '12/|03/2024'],
  ['12/|03/2024', '>', '12/_|3/2024'],
  ['1|_/__/____', '<', '|'],
  ['[12/03/2024]', '<', '|'],
  ['12/[03/20]24', '<', '12/|__/__24'],
  ['12/[03]/2024', '5', '12/5|_/2024'],
  ['[12/03/2024]', '4', '4|_/__/____'],
  ['[12/03/2024]', 'a', null],
  ['|', 'a', '|'],
  ['|', '1/2/2024', '01/02/2024|'],
  ['1|_/__/____', '2024-03-05', '03/05/2024|'],
  ['|', 'March 5th, 24', '03/05/2024|'],
  ['|', '2/30/2024', '02/30/2024|'],
])('%s, then "%s": %s', (marked, input, expected) => {
  expect(typeInto(new DateEditMask(), marked, input)).toBe(expected);
});

// With 2027-01-14 given, the year 24 becomes 2024 but 45 becomes 1945. Texts that make no valid
// date stay as they are, such as February 29 in 2023.
test.each([
  ['03/05/24__', '03/05/2024'],
  ['03/05/45__', '1945'],
  ['02/29/23__', '02/29/23__'],
  ['03/05/2___', '03/05/2___'],
  ['03/__/2024', '03/__/2024'],
  ['3_/05/2024', '3_/05/2024'],
])('%s is left, and becomes %s', (text, expected) => {
  // `toContain` lets a row name just the part that matters, such as the year.
  expect(new DateEditMask('MM/DD/YYYY', '2027-01-14').complete(text)).toContain(expected);
});

test('a date without separators is typed without them', () => {
  expect(typeText(new DateEditMask('YYYYMMDD'), '20240305')).toBe('20240305|');
  // A typed separator completes a one-digit day or month with a leading zero.
  expect(typeText(new DateEditMask('DD.MM.YYYY'), '5.3.')).toBe('05.03.|____');
});

// A day is corrected once it proves impossible: `0431` gives `04/03`, as April has 30 days.
// February 29 stands until the year is typed, then becomes `02/02/2023` but stays in 2024.
test.each([
  ['4152', '04/15/2|'],
  ['13', '01|'],
  ['0431', '04/03|'],
  ['02292023', '02/02/2023|'],
  ['02292024', '02/29/2024|'],
  ['0000', '01/01|'],
  ['010100235', '01/01/0001|'],
])('in plain inputs %s becomes the date %s', (keys, expected) => {
  expect(typeText(new DateMask(), keys)).toBe(expected);
});

// In `1275`, the 7 already becomes `07`, so the 5 would be a fifth digit and is refused.
test.each([
  [false, '3', '03|'],
  [false, '930', '09:30|'],
  [false, '25', '02:5|'],
  [false, '1275', '12:07|'],
  [true, '13', '01:3|'],
])('in plain inputs (12-hour clock: %s) %s becomes the time %s', (isAmPm, keys, expected) => {
  expect(typeText(new TimeMask(isAmPm), keys)).toBe(expected);
});

// The caret lands behind the typed digit, or behind the colon when that digit completes the hours.
test('in plain inputs digits inside replace those that follow', () => {
  expect(typeInto(new DateMask(), '|04/15/2024', '1')).toBe('01|/15/2024');
  expect(typeInto(new TimeMask(false), '1|2:34', '5')).toBe('15:|34');
  expect(typeInto(new TimeMask(false), '12:|34', '5')).toBe('12:5|4');
});
