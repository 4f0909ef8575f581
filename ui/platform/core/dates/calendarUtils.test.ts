/*
 * Runs the calendar functions on fixed days whose weekdays and month lengths are known, so each
 * expected grid can be checked by hand. The user's settings and the date locale are shared by all
 * tests: they are set before or within a test and put back after it. Days go in and come out as
 * ISO text, and unreadable ones give empty results instead of errors.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import * as calendarUtils from './calendarUtils';
import { getDateLocale, setDateLocale } from './datePatterns';
import { toDay } from './days';

/**
 * Read before any test changes the locale, so that `afterEach` can restore it.
 */
const pageLocale = getDateLocale();
// Weeks begin on Monday unless a test passes its own `firstWeekDayNumber`.
beforeEach(() => User.set({ firstWeekDayNumber: 1 }));
afterEach(() => {
  User.set({ timezone: undefined });
  User.set({ firstWeekDayNumber: undefined });
  setDateLocale(pageLocale);
});

test('today is the user’s day, wherever the device is', () => {
  const [east, west] = ['Pacific/Kiritimati', 'Pacific/Pago_Pago'].map((name) => {
    User.set({ timezone: { name } });
    // At this moment it is 00:30 on 1 April in Kiritimati (UTC+14) and 23:30 on 30 March in Pago
    // Pago (UTC-11).
    expect(toDay('2027-03-31T10:30Z')?.day).toBe(name === 'Pacific/Pago_Pago' ? 30 : 1);
    const today = calendarUtils.getTodayDate();
    expect(calendarUtils.getWeekOnDate().some(({ date }) => date === today)).toBe(true);
    return today;
  });
  // The clocks of the two time zones are 25 hours apart, so their days always differ.
  expect(east).not.toBe(west);
});

// 2024-06-09 is a Sunday, so it ends a week that begins on Monday but starts one that begins on
// Sunday. With Wednesday (3) as the first day, the week reaches back four days to 2024-06-05.
test.each([
  ['2024-06-09', 1, '2024-06-03', '2024-06-09'],
  ['2024-06-09', 7, '2024-06-09', '2024-06-15'],
  ['2024-06-09', 3, '2024-06-05', '2024-06-11'],
  ['2024-01-01', 7, '2023-12-31', '2024-01-06'],
  ['not a day', 7, '', ''],
])('the week of %s that begins on day %i', (date, firstWeekDayNumber, start, end) => {
  expect(calendarUtils.getWeekStartDate({ date, firstWeekDayNumber })).toBe(start);
  expect(calendarUtils.getWeekEndDate({ date, firstWeekDayNumber })).toBe(end);
  // The listed week must agree with the two functions for its ends; for an unreadable day it is an
  // empty list, hence the fallback to ''.
  const week = calendarUtils.getWeekOnDate({ date, firstWeekDayNumber });
  expect(week.map((day) => day.date).at(0) ?? '').toBe(start);
  expect(week.map((day) => day.date).at(-1) ?? '').toBe(end);
});

test('weekdays begin on the chosen, the language’s or the user’s day, in the current language', () => {
  const labels = (options?: Parameters<typeof calendarUtils.getLocalizedWeekdays>[0]) =>
    calendarUtils.getLocalizedWeekdays(options).map((day) => day.labelShort);

  setDateLocale('en-US');
  // The user's Monday wins over the Sunday usual in American English, until `isForceLocale` asks
  // for the language's own first day.
  expect(labels()).toEqual(['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']);
  expect(labels({ isForceLocale: true })).toEqual([
    'Sun',
    'Mon',
    'Tue',
    'Wed',
    'Thu',
    'Fri',
    'Sat',
  ]);
  setDateLocale('de-DE');
  expect(labels({ firstWeekDayNumber: 6 })).toEqual(['Sa', 'So', 'Mo', 'Di', 'Mi', 'Do', 'Fr']);
  expect(calendarUtils.getWeekDayDetailsById({ id: 'WED' })?.label).toBe('Mittwoch');
});

test('days are known by id and by their number from Sunday', () => {
  // These numbers count from Sunday as 1, unlike `firstWeekDayNumber` and the ISO numbers below,
  // where Monday is 1 and Sunday 7. Digits in a string are accepted, and 8 names no day.
  expect([1, '2', 7, 8].map(calendarUtils.getWeekDayShortName)).toEqual([
    'SUN',
    'MON',
    'SAT',
    undefined,
  ]);
  expect(['SUN', 'MON', 'DAY'].map(calendarUtils.getIsoWeekDayNumberById)).toEqual([
    7,
    1,
    undefined,
  ]);
});

// The rows cover an overlap, a range within another, ranges that touch on one day, neighbours that
// share none, and a range with a missing start.
test.each([
  [
    ['2024-01-01', '2024-01-31'],
    ['2024-01-30', '2024-02-02'],
    ['2024-01-30', '2024-01-31'],
  ],
  [
    ['2024-01-05', '2024-01-06'],
    ['2024-01-01', '2024-02-01'],
    ['2024-01-05', '2024-01-06'],
  ],
  [['2024-01-01', '2024-01-05'], ['2024-01-05', '2024-01-09'], ['2024-01-05']],
  [['2024-01-01', '2024-01-05'], ['2024-01-06', '2024-01-09'], []],
  [['2024-01-01', '2024-01-05'], ['', '2024-01-09'], []],
])('the ranges %j and %j share %j', (first, second, shared) => {
  const [firstStart = '', firstEnd = ''] = first;
  const [secondStart = '', secondEnd = ''] = second;
  expect(
    calendarUtils.getRangeIntersection({ firstStart, firstEnd, secondStart, secondEnd }),
  ).toEqual(shared);
});

test('a range holds both its ends, over a clock change too', () => {
  // Clocks in much of Europe go forward on 2024-03-31, which makes that day 23 hours long there;
  // it must be neither skipped nor doubled.
  const days = calendarUtils.getDatesArrayInRange({ start: '2024-03-30', end: '2024-04-01' });
  expect(days).toEqual(['2024-03-30', '2024-03-31', '2024-04-01']);
  expect(calendarUtils.getDatesArrayInRange({ start: '2024-04-01', end: '2024-03-30' })).toEqual(
    [],
  );
  const range = { rangeStart: '2024-03-30', rangeEnd: '2024-04-01' };
  expect(calendarUtils.isDateInRange({ ...range, date: '2024-04-01' })).toBe(true);
  expect(calendarUtils.isDateInRange({ ...range, date: '2024-04-02' })).toBe(false);
});

test('a month comes in weeks, with or without the days around it', () => {
  // February 2021 begins on a Monday and has 28 days, so it fills exactly four weeks. With weeks
  // from Sunday it needs five, from 31 January to 6 March.
  const february = calendarUtils.getMonthOnDate({ date: '2021-02-14' });
  expect(february.map((week) => week.length)).toEqual([7, 7, 7, 7]);
  const fromSunday = calendarUtils.getMonthOnDate({ date: '2021-02-14', firstWeekDayNumber: 7 });
  expect(fromSunday.map((week) => week[0]?.date)).toEqual([
    '2021-01-31',
    '2021-02-07',
    '2021-02-14',
    '2021-02-21',
    '2021-02-28',
  ]);
  expect(fromSunday.flat().at(-1)?.date).toBe('2021-03-06');

  // June 2024 begins on a Saturday, so five days of May come first and are marked as out of range.
  const june = calendarUtils.getMonthOnDate({ date: '2024-06-09', todaysDate: '2024-06-09' });
  expect(june[0]?.map((day) => day.isInRange)).toEqual([
    false,
    false,
    false,
    false,
    false,
    true,
    true,
  ]);
  expect(june.flat().filter((day) => day.isToday)).toEqual([
    { date: '2024-06-09', isToday: true, isInRange: true, id: 'SUN' },
  ]);

  const days = calendarUtils.getMonthOnDate({
    date: '2024-06-09',
    isIncludeDaysOutside: false,
    isSplitByWeeks: false,
    onFilter: ({ date }) => date !== '2024-06-01',
    onAddParams: ({ id }) => (id === 'SUN' ? { isFree: true } : undefined),
  });
  // Thirty days less the filtered first make 29, and the list now starts on Sunday 2 June, which
  // gets the params.
  expect([days.length, days[0]?.date, days.at(-1)?.date]).toEqual([29, '2024-06-02', '2024-06-30']);
  expect(days[0]?.params).toEqual({ isFree: true });
  // When `onAddParams` returns undefined, the key is left out altogether, not set to undefined.
  expect(days[1]).not.toHaveProperty('params');
});

test('a year has twelve months of six weeks each, unless told otherwise', () => {
  setDateLocale('cs-CZ');
  // The 31st is chosen because shorter months lack it; each month must still be built from its own
  // first day.
  const year = calendarUtils.getYearOnDate({ date: '2021-05-31' });
  expect(year.map((month) => month.weeks.length)).toEqual(Array(12).fill(6));
  // Czech has another form for a month within a date, "února"; a heading needs this one.
  expect(year[1]?.name).toBe('únor');
  // Six weeks are 42 days: 1 February plus 41 days is 14 March.
  expect(year[1]?.weeks.flat().at(-1)?.date).toBe('2021-03-14');

  const short = calendarUtils.getYearOnDate({
    date: '2021-05-31',
    isFillMonthToSixWeeks: false,
    isSplitByWeeks: false,
  });
  expect(short[1]?.days.length).toBe(28);
});
