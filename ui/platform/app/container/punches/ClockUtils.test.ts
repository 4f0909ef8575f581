/*
 * Checks how punches get their wall time and how the clock puts times and punches into words. The
 * current moment is fixed, so expected times follow from adding an offset to 13:05:09.120 UTC. The
 * date locale is shared by the whole module, so tests that change it set it back before they check
 * their results.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import startTexts from '../../../../../resources/lang/en-US.json';
import { setDateLocale } from '../../../core/dates/datePatterns';
import { addTexts } from '../../../core/i18n/addTexts';
import type { UserConfig } from '../../../core/user/UserConfig';
import * as ClockUtils from './ClockUtils';

addTexts(startTexts);

const HOUR = 3_600_000;
/**
 * Has no `name`, so `getOffset` uses the stored offset, in summer and winter alike.
 */
const PACIFIC = { current_offset: -8 * HOUR, display_name: 'Pacific' };

/**
 * `config` replaces whole entries and doesn't merge them: a test that passes a `user` with just a
 * locale has no `userId`.
 */
const userConfig = (config: Partial<UserConfig> = {}): UserConfig => ({
  user: { userId: 7, locale: { id: 'en-US', time_of_day_am_pm: true } },
  timezone: PACIFIC,
  punchConfig: { punch_offline: true, buttons: [{ type: 'PUNCH_IN', state: 'disabled' }] },
  ...config,
});

beforeEach(() => {
  // A Friday. The functions ask for the current instant at each call, so the mock reaches their
  // default parameters too.
  const now = Temporal.Instant.from('2024-03-01T13:05:09.120Z');
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(now);
});

afterEach(() => {
  vi.restoreAllMocks();
});

// 13:05 UTC less five hours gives 08:05. The offset 0 of Greenwich is a valid zone and must not
// fall through to the user's −8 hours, as a missing zone does.
test.each([
  [
    'the employer’s zone',
    { id: 3, _account_timezone: { current_offset: -5 * HOUR } },
    '08',
    '-05:00',
  ],
  ['an employer in Greenwich', { _account_timezone: { current_offset: 0 } }, '13', '+00:00'],
  ['an employer without a zone', { id: 3 }, '05', '-08:00'],
  ['no employer', undefined, '05', '-08:00'],
  ['half an hour more', { _account_timezone: { current_offset: 5.5 * HOUR } }, '18', '+05:30'],
])('a punch has the wall time of %s', (_name, ein, hours, offset) => {
  const punch = ClockUtils.createPunch('PUNCH_IN', userConfig(), ein, { latitude: 1 });
  // Only the zone with an extra half hour moves the minutes: 13:05 and 5:30 make 18:35.
  const minutes = offset.endsWith('30') ? '35' : '05';
  expect(punch).toEqual({
    raw_type: 'PUNCH_IN',
    timestamp: `2024-03-01T${hours}:${minutes}:09.120${offset}`,
    ...(ein && 'id' in ein && { ein_id: 3 }),
    latitude: 1,
  });
});

// New York is at −5 hours in March and −4 in July, so the name must win over the stored −5. The
// phone knows no `Halden/Voss`, so there the stored offset counts even in July.
test.each([
  ['2024-03-01T13:05:09.120Z', 'America/New_York', '2024-03-01T08:05:09.120-05:00'],
  ['2024-07-01T13:05:09.120Z', 'America/New_York', '2024-07-01T09:05:09.120-04:00'],
  ['2024-07-01T13:05:09.120Z', 'Halden/Voss', '2024-07-01T08:05:09.120-05:00'],
])('at %s the clocks of %s say %s', (moment, name, timestamp) => {
  const ein = { _account_timezone: { name, current_offset: -5 * HOUR } };
  const instant = Temporal.Instant.from(moment);
  expect(ClockUtils.createPunch('PUNCH_IN', userConfig(), ein, {}, instant)).toMatchObject({
    timestamp,
  });
  // The clock takes no moment of its own, so the current one is set to that of the punch. Both
  // must show the same hour.
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(instant);
  const hours = timestamp.slice(11, 13);
  expect(ClockUtils.userTime(false, ClockUtils.getOffset(ein._account_timezone)).hrs).toBe(hours);
});

test('without any zone a punch has the time of the phone', () => {
  const { timestamp } = ClockUtils.createPunch('PUNCH_IN', { user: {} });
  // The zone of the machine that runs the test is unknown, so the moment is compared and not the
  // text. `Temporal` drops the last zero of `.120`.
  expect(Temporal.Instant.from(timestamp).toString()).toBe('2024-03-01T13:05:09.12Z');
});

test('the clock shows 12 or 24 hours', () => {
  // Thirteen hours before 13:05 is 00:05, which a 12-hour clock shows as 12:05 AM.
  const midnight = ClockUtils.userTime(true, -13 * HOUR);
  expect(midnight).toEqual({ date: 'Friday, Mar 1', hrs: '12', mins: '05', ampm: 'AM' });
  setDateLocale('de-DE');
  const evening = ClockUtils.userTime(false, 5 * HOUR);
  setDateLocale('en-US');
  expect(evening).toEqual({ date: 'Freitag, 1. März', hrs: '18', mins: '05', ampm: '' });
});

test('a punch with a button of the company’s own is named like the button', () => {
  // Both buttons have the same `type`, so only the id tells them apart. No button has the id 33,
  // so that punch gets the general text.
  const buttons = [
    { type: 'OWN', label: 'Break', config: { custom_punch_button_id: 31 } },
    { type: 'OWN', label: 'Doctor', config: { custom_punch_button_id: 32 } },
  ];
  const punch = { raw_type: 'OWN', timestamp: '2024-03-01T17:30:00.000-05:00' };
  const describe = (custom_punch_button_id: number) =>
    ClockUtils.getStatusMessage({ ...punch, custom_punch_button_id }, { punchConfig: { buttons } });
  expect([32, 33].map(describe)).toEqual(['Doctor: 17:30 Friday', 'Punch saved at 17:30 Friday']);
});

test.each([
  ['PUNCH_OUT', true, 'You clocked out at 5:30 pm Friday'],
  ['PUNCH_IN', false, 'You clocked in at 17:30 Friday'],
  ['CHANGE_CCS', true, 'Cost center changed at 5:30 pm Friday'],
  ['MEAL', true, 'Punch saved at 5:30 pm Friday'],
])('what the user did last: %s', (raw_type, time_of_day_am_pm, text) => {
  const config = userConfig({ user: { locale: { time_of_day_am_pm } } });
  // The status describes the last punch in the list, so the first one must not show up. The time
  // comes from the timestamp's own text and isn't converted to another zone.
  const punches = [
    { raw_type: 'PUNCH_IN', timestamp: '2024-03-01T08:00:00.000-05:00' },
    { raw_type, timestamp: '2024-03-01T17:30:00.000-05:00' },
  ];
  expect(ClockUtils.attendanceStatus(config, punches, { status: 'old' })).toBe(text);
  expect(ClockUtils.attendanceStatus(config, [], { status: 'old' })).toBe('old');
  expect(ClockUtils.attendanceStatus(config, [], null)).toBe('');
  // Without the permission to punch offline there is neither a status nor a button, even if
  // punches are stored.
  const forbidden = { ...config, punchConfig: { ...config.punchConfig, punch_offline: false } };
  expect(ClockUtils.attendanceStatus(forbidden, punches)).toBe('');
  expect(ClockUtils.punchConfig(forbidden)).toEqual([]);
  expect(ClockUtils.punchConfig(config)).toEqual([{ type: 'PUNCH_IN', state: '' }]);
});

// `Uhr` belongs to the German 24-hour time alone. The sentence stays English because the locale of
// dates changes here, not the loaded texts.
test.each([
  ['de-DE', false, 'You clocked in at Freitag, 17:30 Uhr'],
  ['de-DE', true, 'You clocked in at Freitag, 5:30 pm'],
  ['fr-FR', false, 'You clocked in at vendredi, 17:30'],
])('in %s the day stands before the time', (locale, time_of_day_am_pm, text) => {
  setDateLocale(locale);
  const punch = { raw_type: 'PUNCH_IN', timestamp: '2024-03-01T17:30:00.000-05:00' };
  const config = userConfig({ user: { locale: { time_of_day_am_pm } } });
  const message = ClockUtils.getStatusMessage(punch, config);
  setDateLocale('en-US');
  expect(message).toBe(text);
});

// A meal doesn't tell whether somebody is at work, so the search goes back to the punch before it.
// A clock-out on the phone outweighs `clocked_in`, which is older. That value decides only if the
// phone has no telling punch, as in the last row.
test.each([
  ['nobody', [], false, undefined],
  ['somebody at work', ['PUNCH_OUT', 'PUNCH_IN'], false, 'PUNCH_OUT'],
  ['somebody on a break', ['PUNCH_IN', 'MEAL'], false, 'PUNCH_OUT'],
  ['somebody who has left', ['PUNCH_IN', 'PUNCH_OUT', 'MEAL'], true, undefined],
  ['somebody whom the site saw at work', ['MEAL'], true, 'PUNCH_OUT'],
])('the next punch of %s', (_name, kinds, clocked_in, next) => {
  const punches = kinds.map((raw_type) => ({ raw_type, timestamp: '2024-03-01T08:00:00.000' }));
  expect(ClockUtils.getNextKind(punches, { clocked_in })).toBe(next);
});
