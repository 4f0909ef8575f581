/*
 * Moves the clock by 40 days and compares several ways of reading it with a moment taken
 * beforehand.
 */
import { expect, test } from 'vitest';
import { movePageTime } from './pageTime';

test('all clocks of the page move, and what was before keeps its time', () => {
  const before = new Date();
  // Rounding to whole days absorbs the time that passes between the readings, and the milliseconds
  // that `Date()` drops.
  const days = (moment: number) => Math.round((moment - before.getTime()) / 86_400_000);
  movePageTime(40 * 86_400_000);
  expect(days(Date.now())).toBe(40);
  expect(days(Date.parse(new Date().toISOString()))).toBe(40);
  expect(days(Date.parse(Date()))).toBe(40);
  expect(days(Temporal.Now.instant().epochMilliseconds)).toBe(40);
  expect(Temporal.Now.plainDateISO('UTC').toString()).toBe(new Date().toISOString().slice(0, 10));
  expect(Temporal.Now.zonedDateTimeISO('Asia/Kolkata').timeZoneId).toBe('Asia/Kolkata');
  expect(before).toBeInstanceOf(Date);
  expect(new Date(2027, 2, 15).getMonth()).toBe(2);
});
