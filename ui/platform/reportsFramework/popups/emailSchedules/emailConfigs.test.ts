/*
 * Checks the rules for email schedules without rendering anything: conversion between the stored
 * and the edited form, times in the company's time zone, row limits, sorting, lookup of profiles
 * and saving. Most tests start from the `stored` schedule and change only the fields they are
 * about. The clock, the user's time zone and the service are replaced where a test depends on
 * them.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../../core/http/fakeService';
import { toFoundRows } from './DaysProfilesService';
import { EmailConfigsService } from './EmailConfigsService';
import { type EmailConfig, getRowLimit, withFormat } from './emailConfigs';
import {
  createDefaultEmailConfig,
  toEditorEmailConfig,
  toWireEmailConfig,
} from './emailConfigTransforms';
import { filterEmailConfigsByName, sortEmailConfigs } from './emailSchedulesListUtils';
import { isPast } from './scheduleTimes';

// The mocked clock and the user's time zone are shared by the tests, so both are reset after each
// one.
afterEach(() => {
  vi.restoreAllMocks();
  User.set({ timezone: undefined });
});

/**
 * Has the fields of all three schedule types at once, a group without an id, and a field that the
 * types don't know. The conversions have to drop the first two where they don't apply, and keep
 * the last.
 */
const stored: EmailConfig & { future: string } = {
  id: 7,
  name: 'Mondays',
  active: true,
  run_as: 'OWNER',
  rows_max_limit: 200,
  schedule: {
    type: 'WEEKDAYS',
    days: ['MONDAY'],
    time: '07:00',
    execute_date: '2027-03-01',
    days_profile: { id: 3 },
  },
  recipients: { emails: [], group: { id: '' }, me: true },
  expiration_date: '2027-06-30',
  expiration_type: 'EXPIRABLE',
  future: 'kept',
};

// Each row has the changes to the stored schedule, the schedule that is expected to be sent, and
// the expected expiration. MONTHLY is a type that the client doesn't know, so the fields of all
// types are expected.
test.each<[object, object, { date: string | null; type: string | null }]>([
  [{}, { type: 'WEEKDAYS', days: ['MONDAY'] }, { date: '2027-06-30', type: 'EXPIRABLE' }],
  [
    { type: 'DAYS_PROFILE' },
    { type: 'DAYS_PROFILE', days_profile: { id: 3 } },
    { date: '2027-06-30', type: 'EXPIRABLE' },
  ],
  [
    { type: 'RUN_ONCE' },
    { type: 'RUN_ONCE', execute_date: '2027-03-01' },
    { date: null, type: null },
  ],
  [
    { type: 'MONTHLY' },
    { ...stored.schedule, type: 'MONTHLY' },
    { date: '2027-06-30', type: 'EXPIRABLE' },
  ],
])('with %o, only what belongs to the type is stored', (changes, schedule, { date, type }) => {
  const edited = toEditorEmailConfig({ ...stored, schedule: { ...stored.schedule, ...changes } });
  // The editor needs at least one address field, so an empty list gets one blank address, which is
  // gone again after the conversion back.
  expect(edited.recipients.emails).toEqual(['']);
  expect(toWireEmailConfig(edited)).toEqual({
    ...stored,
    schedule: { time: '07:00', ...schedule },
    recipients: { emails: [], me: true },
    expiration_date: date,
    expiration_type: type,
  });
});

test('a schedule without an end has no date, and empty addresses between others go', () => {
  const edited = toEditorEmailConfig({
    ...stored,
    expiration_type: 'NEVER_EXPIRE',
    recipients: { emails: ['a@b.example', '', 'c@d.example'] },
  });
  expect(toWireEmailConfig(edited)).toMatchObject({
    expiration_date: null,
    expiration_type: 'NEVER_EXPIRE',
    recipients: { emails: ['a@b.example', 'c@d.example'] },
  });
});

test('days and minutes are those of the company, wherever the device is', () => {
  // In New York this is 22:30:40 on 15 March, four hours behind UTC, so the company's day differs
  // from the UTC day. The default expiration is 90 days after that: 13 June.
  const now = Temporal.Instant.from('2027-03-16T02:30:40Z');
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(now);
  User.set({ timezone: { name: 'America/New_York' } });
  const { schedule, expiration_date } = createDefaultEmailConfig();
  expect(String(schedule.execute_date)).toBe('2027-03-15');
  expect(String(expiration_date)).toBe('2027-06-13');
  const day = Temporal.PlainDate.from('2027-03-15');
  const times = ['22:29', '22:30', '10:29 pm', '10:30 pm'];
  // Seconds are cut off before comparing, so 22:30 hasn't passed yet at 22:30:40, but 22:29 has.
  expect(times.map((time) => isPast(day, time))).toEqual([true, false, true, false]);
  expect(isPast(day.add({ days: 1 }), '00:01')).toBe(false);
});

test.each([
  ['PDF', 25_000, 10_000, '10000 - A PDF'],
  ['Xlsx', 25_000, 20_000, '20000 - A PDF'],
  ['CSV', 25_000, 25_000, '25000'],
  ['PDF', 5000, 5000, '5000'],
])('%s files of who may send %i rows hold %i', (type, screenLimit, max, label) => {
  // The lower of both limits counts, and the label names the format only if its own limit is the
  // lower one. For a PDF, 10,000 is below 25,000 but not below 5000.
  expect(getRowLimit(screenLimit, { type, display_name: 'A PDF' })).toEqual({ max, label });
});

test('another format lowers the number of rows, and never raises it', () => {
  const config = { ...createDefaultEmailConfig(), rows_max_limit: 15_000 };
  const asPdf = withFormat(config, 'PDF');
  expect(asPdf.rows_max_limit).toBe(10_000);
  // CSV has no limit of its own, so the number stays at what PDF left: 15,000 isn't restored.
  expect(withFormat(asPdf, 'CSV').rows_max_limit).toBe(10_000);
});

test('equal schedules stay in the order in which they were made', () => {
  const create = (id: number, name: string, active: boolean, description?: string) => ({
    ...stored,
    id,
    name,
    active,
    description,
  });
  const configs = [
    create(3, 'Late', true, 'b'),
    create(2, 'early', false),
    create(1, 'Later', true, 'a'),
  ];
  const list = (name: string, isDescending = false) =>
    sortEmailConfigs(configs, [{ name, isDescending }]).map(({ id }) => id);
  // Schedules 1 and 3 are both active, so their ids decide. They keep that order when the
  // direction is reversed, and only schedule 2 changes sides.
  expect(list('active')).toEqual([2, 1, 3]);
  expect(list('active', true)).toEqual([1, 3, 2]);
  // A missing description counts as an empty text and comes first.
  expect(list('description')).toEqual([2, 1, 3]);
  expect(filterEmailConfigsByName(configs, 'LATE').map(({ id }) => id)).toEqual([3, 1]);
});

test('while somebody types, profiles are found by name, and in the table by what the service finds', () => {
  const rows = [{ name: 'Every Monday' }, { name: 'Stocktaking' }];
  // Without a page, the rows are filtered by name and the total is the number of matches. With a
  // page, the rows and the total of the service are used as they are.
  const find = (search: { q: string; page?: number }) =>
    toFoundRows(search, { rows, total: 12, getName: ({ name }) => name });
  expect(find({ q: 'mon' })).toEqual({ rows: [rows[0]], total: 1 });
  expect(find({ q: 'mon', page: 1 })).toEqual({ rows, total: 12 });
});

test('a changed schedule is saved once the service has it, whatever it answers', async () => {
  const view = { reportId: 'HOURS', settingsId: 7 };
  const changed = { ...stored, name: 'Tuesdays' };
  let kept: EmailConfig = stored;
  // The PUT gets an empty answer, and other requests get `kept`. The update can therefore only
  // tell from reading the schedule again whether it was stored: it fails while `kept` is the old
  // one, and succeeds after that.
  fakeService(({ method }) => Response.json(method === 'PUT' ? {} : kept));
  await expect(EmailConfigsService.updateEmailConfig(view, changed)).rejects.toThrow(/as it was/);
  kept = changed;
  await EmailConfigsService.updateEmailConfig(view, changed);
});
