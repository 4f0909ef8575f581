import { companyToday } from './companyNow';
import { type DateInput, getUserTimeZone, readDateValue, toMoment } from './dateValues';
import { getFirstWeekdayNumber } from './weekdays';

/** The calendar day of a date. For a point in time, it is the day in the user's time zone. */
export function toDay(value: DateInput) {
  const date = readDateValue(value);
  return date && toMoment(date, getUserTimeZone()).toPlainDate();
}

export function toDayOrToday(date?: string) {
  return date ? toDay(date) : companyToday();
}

export function startOfWeek(day: Temporal.PlainDate, firstWeekDayNumber?: number) {
  const first = getFirstWeekdayNumber({ firstWeekDayNumber });
  return day.subtract({ days: (day.dayOfWeek - first + 7) % 7 });
}

/** Every day from start to end, both included. */
export function listDays(start?: Temporal.PlainDate, end?: Temporal.PlainDate) {
  if (!start || !end) return [];
  const length = Math.max(0, start.until(end).days + 1);
  return Array.from({ length }, (_, days) => start.add({ days }));
}
