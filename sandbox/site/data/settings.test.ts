/*
 * Checks that a new language replaces a usual or empty first weekday, while an unusual one, here
 * SAT, stays.
 */
import { expect, test } from 'vitest';
import { chooseLocale } from './settings';

test.each([
  ['SUN', 'MON'],
  ['SAT', 'SAT'],
  ['', 'MON'],
])('an American whose weeks begin on "%s" and who chooses Polish gets "%s"', (before, after) => {
  const settings = { locale: 'en-US', first_week_day: before };
  expect(chooseLocale(settings, 'pl-PL')).toEqual({ locale: 'pl-PL', first_week_day: after });
});
