/*
 * Checks the day selectors in two ways: the words of a pill are computed directly from its row,
 * and the editors are mounted in a browser through `editSample`, whose `last` gives the parameters
 * sent most recently. All of it depends on a fixed clock, time zone, date format and first
 * weekday, which are set before each test and taken back afterwards. The expected dates hold only
 * for that clock.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { loadEditors } from '../../editors/editorChunks';
import { editSample } from '../../editSample';
import type { SelectorRow } from '../../SelectorRow';
import { daysRows } from './daysRows';
import { samples } from './daysSamples';
import { getLastWeekEnd } from './weekRangeUtils';

beforeEach(async () => {
  // With weeks that begin on Monday, the last whole week before this Wednesday ended on Sunday,
  // 2025-01-12. The default ranges below count back from there.
  Config.set({ dateFormat: 'MM/DD/YYYY', ampm: false });
  User.set({ firstWeekDayNumber: 1, timezone: { name: 'Europe/Berlin' } });
  // Today is a Wednesday.
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from('2025-01-15T12:00Z'));
  // Awaited, so that no test starts while the editors are still loading.
  await loadEditors('calendar');
});
// `Config` and `User` are shared by the tests, so their values have to be cleared by hand;
// restoring the mocks only brings back the clock.
afterEach(() => {
  Config.set({ dateFormat: undefined, ampm: undefined });
  User.set({ firstWeekDayNumber: undefined, timezone: undefined });
  vi.restoreAllMocks();
});

// Empty parameters show the defaults. The 17 weeks up to 2025-01-12 are 119 days and begin on
// 2024-09-16; a count of 1.5 isn't whole and gives the same range. In the last row, "0" is a real
// time, midnight, and doesn't fall back to 08:00.
test.each<[keyof typeof daysRows, Record<string, unknown>, string]>([
  ['OneDay', { date: '2025-03-12' }, '03/12/2025'],
  ['OneDayExtended', {}, 'As of 01/15/2025'],
  ['WeekDay', {}, 'Monday'],
  ['WeekDay', { WeekDay: '7' }, 'Saturday'],
  ['WeekDateRange', {}, '09/16/2024 - 01/12/2025'],
  ['WeekDateRange', { CountWeeks: '1.5' }, '09/16/2024 - 01/12/2025'],
  ['WeekDateRange', { FromDate: '2025-01-06', CountWeeks: 4 }, '01/06/2025 - 02/02/2025'],
  ['WeekDateRange', { ToDate: '2025-02-02', CountWeeks: '4' }, '01/06/2025 - 02/02/2025'],
  ['TimeRange', {}, '2027-03-15 [08:00 - 17:00]'],
  ['TimeRange', { Date: '2025-01-02', TimeFrom: '0' }, '2025-01-02 [00:00 - 17:00]'],
])('the pill of %s with %o reads "%s"', (type, parameters, value) => {
  // The annotation widens the row, since `daysRows` keeps a separate exact type for each one and
  // not all of them need have the same members.
  const { pill }: SelectorRow = daysRows[type];
  const options = samples[type]?.options ?? {};
  const words = pill?.getWords({ name: type, label: 'Label', options, parameters });
  expect(words).toMatchObject({ value });
});

// The first weekday is numbered from 1 for Monday to 7 for Sunday, unlike the stored `WeekDay`,
// where 1 is Sunday and 7 is Saturday. In the third case the day is itself a Sunday: its week
// isn't over yet, so the one before counts.
test.each([
  ['2025-06-11', 1, '2025-06-08'],
  ['2025-06-09', 1, '2025-06-08'],
  ['2025-06-08', 1, '2025-06-01'],
  ['2025-06-11', 7, '2025-06-07'],
])('on %s the last whole week, which begins on weekday %s, has ended on %s', (day, first, end) => {
  expect(getLastWeekEnd(Temporal.PlainDate.from(day), first)).toBe(end);
});

/**
 * Day fields and selects both have this role. Without `exact`, a short name such as "To" would
 * also match longer labels that contain it.
 */
const field = (name: string) => page.getByRole('combobox', { name, exact: true });

test('what is wrong with a day stands below it, and half a day can’t be applied', async () => {
  const { last } = await editSample(samples, 'OneDay', { date: '2025-03-12' });
  const day = field('On');
  await userEvent.click(day);
  await userEvent.keyboard('{End}{Backspace}{Backspace}');
  // Two characters are gone from the year, so the last whole date stays stored and `hasErrors`
  // blocks it. Clearing the field lifts the block, although the message about the missing day is
  // shown.
  await expect.poll(last).toMatchObject({ date: '2025-03-12', hasErrors: true });
  await userEvent.clear(day);
  await expect.poll(last).toMatchObject({ date: '', hasErrors: false });
  await expect.element(page.getByText('Choose a day.')).toBeVisible();
});

test('a default doesn’t come back while somebody types another day', async () => {
  const { last } = await editSample(samples, 'OneDayExtended', { date: '2025-03-12' });
  const day = field('Calendar date');
  await userEvent.clear(day);
  await expect.poll(last).toMatchObject({ date: '' });
  await expect.element(day).toHaveValue('');
  await userEvent.fill(day, '02/03/2025');
  await expect.poll(last).toMatchObject({ date: '2025-02-03', hasErrors: false });

  await userEvent.selectOptions(field('Type'), 'Last month');
  // Changing the type also selects the first day of that month, here December, as today is in
  // January.
  expect(last()).toMatchObject({ selectedValue: 2, date: '2024-12-01' });
  await userEvent.selectOptions(field('Day'), 'Last');
  expect(last()).toMatchObject({ selectedValue: 2, date: '2024-12-31' });
});

test('a day of last month is still there when that is another month', async () => {
  // Today is in January 2025, so "last month" offers December, and the stored November day has to
  // be added to the list.
  await editSample(samples, 'OneDayExtended', { selectedValue: '2', date: '2024-11-05' });
  await expect.element(field('Day')).toHaveDisplayValue('11/05/2024');
});

test('weeks stay whole, whichever end or number changes', async () => {
  const { last } = await editSample(samples, 'WeekDateRange', {});
  await userEvent.fill(field('From'), '01/06/2025');
  // The default of 17 weeks still applies, so the end lies 118 days after the new start.
  await expect.poll(last).toMatchObject({ FromDate: '2025-01-06', ToDate: '2025-05-04' });
  await userEvent.selectOptions(field('Weeks'), '4');
  expect(last()).toMatchObject({ CountWeeks: '4', FromDate: '2025-01-06', ToDate: '2025-02-02' });
  await userEvent.fill(field('To'), '03/02/2025');
  // This time the end is given and the start follows, 27 days earlier for 4 weeks.
  await expect.poll(last).toMatchObject({ FromDate: '2025-02-03', ToDate: '2025-03-02' });
});

test('half a date blocks until it is whole or out of sight, whatever changes beside it', async () => {
  const weeks = { CountWeeks: '4', FromDate: '2025-01-06', ToDate: '2025-02-02' };
  const { last } = await editSample(samples, 'WeekDateRange', weeks);
  await userEvent.click(field('From'));
  await userEvent.keyboard('{End}{Backspace}');
  await expect.poll(last).toMatchObject({ ...weeks, hasErrors: true });
  await userEvent.selectOptions(field('Weeks'), '5');
  // Another number of weeks is validated and sent, but the half-typed "From" is still on screen
  // and must go on blocking.
  await expect.poll(last).toMatchObject({ CountWeeks: '5', hasErrors: true });

  // The stored block belongs to a half-typed date that is no longer visible. Mounting the editor
  // with a whole date lifts it without any input.
  const later = await editSample(samples, 'TimeRange', { Date: '2025-01-06', hasErrors: true });
  await expect.poll(later.last).toMatchObject({ Date: '2025-01-06', hasErrors: false });
});

test('a weekday is stored with its short name', async () => {
  const { last } = await editSample(samples, 'WeekDay', {});
  await userEvent.selectOptions(field('Day'), 'Sunday');
  // `toEqual` rather than `toMatchObject`, so an additional parameter would fail the test.
  expect(last()).toEqual({ WeekDay: '1', WeekDayShort: 'SUN' });
});

test('times are stored as milliseconds, and an emptied one stays empty', async () => {
  // 34,200,000 ms are 9.5 hours, stored here as text. A time typed by the user is sent as a
  // number.
  const { last } = await editSample(samples, 'TimeRange', { TimeFrom: '34200000' });
  const from = page.getByRole('textbox', { name: 'From' });
  await expect.element(from).toHaveValue('09:30');
  await userEvent.clear(from);
  await expect.element(from).toHaveValue('');
  await userEvent.fill(from, '10:15');
  await expect.poll(last).toMatchObject({ TimeFrom: 36_900_000 });
});
