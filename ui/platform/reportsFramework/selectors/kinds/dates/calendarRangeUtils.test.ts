/*
 * Tests how calendar ranges get their days from a fixed today, which counts are accepted, and how
 * pay period profiles are listed and mapped. Each range case takes the full path: the type gives
 * the kind, the kind and the bounds give the first period, and the counts extend it.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { computeCalendarRange, formatRangeLabel, getRelativeRangeBase } from './calendarRanges';
import { calendarTypeKind, readCount } from './calendarRangeUtils';
import { payPeriodProfileUtils } from './payPeriodProfileUtils';

// The clock and the time zone are shared by the tests, so both are reset before the next one runs.
afterEach(() => {
  vi.restoreAllMocks();
  User.set({ timezone: undefined });
});

const isOn = '1';
/**
 * March 12 lies within `WEEK`, so its end moves back a week to March 8. `LAST_WEEK` already ends
 * there and stays. Two weeks up to March 8 begin on February 23 in both cases.
 */
const WEEK = { from: '2025-03-09', to: '2025-03-15' };
const LAST_WEEK = { from: '2025-03-02', to: '2025-03-08' };

// A row contains today, the calendar type, the counts, the bounds and the expected label. The last
// 7 days before March 12 end on March 11 and begin 6 days earlier, on March 5. Including today
// adds March 12 as an eighth day.
test.each<[string, string, object, object, string]>([
  ['2025-03-12', '40', { calendarNDays: '7' }, {}, 'Mar 05 - Mar 11, 2025'],
  [
    ...(['2025-03-12', '40'] as const),
    { calendarNDays: 7, calendarNDaysIncludeToday: isOn },
    ...([{}, 'Mar 05 - Mar 12, 2025'] as const),
  ],
  ['2025-03-12', '43', { calendarNDays: '1' }, {}, 'Mar 13, 2025'],
  [
    ...(['2025-03-12', '43'] as const),
    { calendarNDays: '3', calendarNDaysIncludeToday: isOn },
    ...([{}, 'Mar 12 - Mar 15, 2025'] as const),
  ],
  ['2025-03-12', '42', { calendarNMonths: '2' }, {}, 'Apr 01 - May 31, 2025'],
  [
    ...(['2025-03-12', '42'] as const),
    { calendarNMonths: '1', calendarNMonthsIncludeCurrent: isOn },
    ...([{}, 'Mar 01 - Mar 31, 2025'] as const),
  ],
  // The month after January 31 is February, although it is shorter.
  ['2027-01-31', '42', { calendarNMonths: '1' }, {}, 'Feb 01 - Feb 28, 2027'],
  ['2025-03-12', '45', { calendarNWeeks: '2' }, WEEK, 'Feb 23 - Mar 08, 2025'],
  ['2025-03-12', '45', { calendarNWeeks: '2' }, LAST_WEEK, 'Feb 23 - Mar 08, 2025'],
  [
    ...(['2025-03-12', '45'] as const),
    { calendarNWeeks: '2', calendarNWeeksIncludeCurrent: isOn },
    ...([WEEK, 'Mar 02 - Mar 15, 2025'] as const),
  ],
  ['2026-01-03', '40', { calendarNDays: '10' }, {}, 'Dec 24, 2025 - Jan 02, 2026'],
  ['2025-03-12', '4', {}, { from: '2025-03-09', to: '2025-03-09' }, 'Mar 09, 2025'],
])('on %s a range of type %s with %o is found', (day, type, counts, bounds, label) => {
  // In Honolulu, the tested day isn't over, even if the next one has begun on the test's device.
  User.set({ timezone: { name: 'Pacific/Honolulu' } });
  // 23:00 in Honolulu is 09:00 UTC on the next day, so a today taken in UTC would be one day late.
  const moment = Temporal.ZonedDateTime.from(`${day}T23:00[Pacific/Honolulu]`).toInstant();
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(moment);
  const kind = calendarTypeKind(type);
  const { from, to } = computeCalendarRange(kind, {
    ...getRelativeRangeBase(kind, bounds),
    ...counts,
  });
  expect(formatRangeLabel(from, to)).toBe(label);
});

test('a range needs a whole number that leaves it days', () => {
  // Both ends of the accepted range, 1 and 9999, are returned as numbers. The other six values,
  // with 10,000 just above the limit, result in `undefined`.
  expect(['1', 9999, '0', '', null, '-1', '1.5', 10_000].map(readCount)).toEqual([
    1,
    9999,
    ...Array(6).fill(undefined),
  ]);
});

test('profiles in use can be chosen, and one’s own first', () => {
  const create = (id: number, name: string, active: boolean, is_user_profile = false) => ({
    id,
    name,
    active,
    is_user_profile,
  });
  // "Mine" is offered although it is inactive, but "Old" isn't. "Ängste" comes after "Weekly"
  // here, and would stay there if names were compared by character codes.
  const profiles = [
    create(1, 'Weekly', true),
    create(2, 'Ängste', true),
    create(3, 'Old', false),
    create(4, 'Mine', false, true),
  ];
  expect(payPeriodProfileUtils.getPayPeriodProfiles(profiles)).toEqual([
    { label: 'My profile: Mine', value: '-3' },
    { label: 'Ängste', value: '2' },
    { label: 'Weekly', value: '1' },
  ]);
  // The map keeps the order of the profiles instead of sorting them, and has the user's own one
  // under "-3", not under its id 4.
  const ids = [...payPeriodProfileUtils.getPayPeriodProfilesMap(profiles)].map(([key, { id }]) => [
    key,
    id,
  ]);
  expect(ids).toEqual([
    ['1', 1],
    ['2', 2],
    ['-3', 4],
  ]);
});
