/*
 * Checks the day, label and time derived from message ids, with the clock held at 13:05 in New
 * York on 5 March 2027. Ids that aren't times fall back to that moment.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { setDateLocale } from '../../../../core/dates/datePatterns';
import {
  formatMessageDateLabel,
  formatMessageTime,
  getMessageDateKey,
  getMessageDateTimeISO,
} from './messageDates';

beforeEach(() => {
  // Both mocks name one moment, 18:05 UTC being 13:05 in New York: this one replaces unreadable
  // ids, the next gives the current year for labels.
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from('2027-03-05T18:05:00Z'));
  vi.spyOn(Temporal.Now, 'zonedDateTimeISO').mockReturnValue(
    Temporal.ZonedDateTime.from('2027-03-05T13:05:00[America/New_York]'),
  );
  // Set before each test, since the last one changes the user.
  User.set({ timezone: { name: 'America/New_York' }, locale: { time_of_day_am_pm: false } });
});
afterEach(() => vi.restoreAllMocks());

test.each([
  ['2027-03-05T19:05:00.000Z', '2027-03-05', 'MAR 05', '14:05'],
  // In New York, this is still the day before, which belongs to another year.
  ['2027-01-01T02:00:00Z', '2026-12-31', '2026 DEC 31', '21:00'],
  ['2023-03-05T12:00:00+01:00', '2023-03-05', '2023 MAR 05', '06:00'],
  ['suggestion-4', '2027-03-05', 'MAR 05', '13:05'],
  ['', '2027-03-05', 'MAR 05', '13:05'],
])('a message of %s', (id, key, label, time) => {
  expect([getMessageDateKey(id), formatMessageDateLabel(id), formatMessageTime({ id })]).toEqual([
    key,
    label,
    time,
  ]);
});

test('in German the day stands before the month', () => {
  setDateLocale('de-DE');
  // Registered before the expectation, so the locale is reset even if that fails.
  onTestFinished(() => setDateLocale('en-US'));
  expect(formatMessageDateLabel('2023-03-05T12:00:00Z')).toBe('5. MÄRZ 2023');
});

test('the user’s clock and time zone count, and machines read UTC', () => {
  const message = { id: '2027-03-05T14:05:00+01:00' };
  expect(getMessageDateTimeISO(message)).toBe('2027-03-05T13:05:00.000Z');
  // Without a time zone the time is shown in UTC: 14:05+01:00 becomes 13:05, or 01:05 PM.
  User.set({ timezone: undefined, locale: { time_of_day_am_pm: true } });
  expect(formatMessageTime(message)).toBe('01:05 PM');
});
