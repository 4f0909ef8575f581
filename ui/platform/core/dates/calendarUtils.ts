/*
 * Answers questions about days and ranges of days given as ISO text, and gathers the calendar
 * grids and weekday helpers under one import. Each function turns its text into
 * `Temporal.PlainDate` values, calculates with those, and writes text again, so no clock time or
 * time zone enters the arithmetic. A day that can't be read leads to an empty string, an empty
 * list or false.
 */
import { DATE_FORMAT } from '../UiConstants';
import type { WeekOptions } from './calendarGrids';
import { listDays, startOfWeek, toDay, toDayOrToday } from './days';

export { getMonthOnDate, getWeekOnDate, getYearOnDate } from './calendarGrids';
export { getTodayDate } from './companyNow';
export * from './weekdays';

/** The format in which the calendar functions take and return days. */
export const ISO_DATE_FORMAT = DATE_FORMAT;

/** The day of the month, without a leading zero. */
export function getDay(date: string) {
  return String(toDay(date)?.day ?? '');
}

export function getWeekStartDate({ date, firstWeekDayNumber }: WeekOptions = {}) {
  const day = toDayOrToday(date);
  return day ? startOfWeek(day, firstWeekDayNumber).toString() : '';
}

export function getWeekEndDate({ date, firstWeekDayNumber }: WeekOptions = {}) {
  const day = toDayOrToday(date);
  // Six days after the start, since the end belongs to the week: 2024-06-03 gives 2024-06-09.
  return day ? startOfWeek(day, firstWeekDayNumber).add({ days: 6 }).toString() : '';
}

/** Every day from start to end, both included. */
export function getDatesArrayInRange({ start, end }: { start: string; end: string }) {
  return listDays(toDay(start), toDay(end)).map(String);
}

interface TwoRanges {
  firstStart: string;
  firstEnd: string;
  secondStart: string;
  secondEnd: string;
}

/** The days that lie in both of two ranges of dates. */
export function getRangeIntersection(ranges: TwoRanges) {
  const [firstStart, firstEnd] = [toDay(ranges.firstStart), toDay(ranges.firstEnd)];
  const [secondStart, secondEnd] = [toDay(ranges.secondStart), toDay(ranges.secondEnd)];
  // `Temporal.PlainDate.compare` throws on undefined, so all four ends must be readable before
  // `isUpTo` sees them.
  if (!firstStart || !firstEnd || !secondStart || !secondEnd) return [];
  // The later start and the earlier end bound the shared days: 1 to 31 January and 30 January to 2
  // February share 30 and 31 January. For ranges that don't meet, the start falls after the end
  // and the list is empty.
  const start = isUpTo(firstStart, secondStart) ? secondStart : firstStart;
  const end = isUpTo(firstEnd, secondEnd) ? firstEnd : secondEnd;
  return listDays(start, end).map(String);
}

interface DateInRange {
  rangeStart: string;
  rangeEnd: string;
  date: string;
}

export function isDateInRange({ rangeStart, rangeEnd, date }: DateInRange) {
  const [start, end, day] = [toDay(rangeStart), toDay(rangeEnd), toDay(date)];
  return Boolean(start && end && day && isUpTo(start, day) && isUpTo(day, end));
}

function isUpTo(day: Temporal.PlainDate, limit: Temporal.PlainDate) {
  return Temporal.PlainDate.compare(day, limit) <= 0;
}
