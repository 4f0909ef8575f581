import { type DateInput, readDateValue, toMoment } from './dateValues';
import { getFirstWeekdayNumber } from './weekdays';

/** The calendar day of a value, on this device. */
export function toDay(value: DateInput) {
  const date = readDateValue(value);
  return date instanceof Temporal.PlainDate ? date : date && toMoment(date).toPlainDate();
}

export function toDayOrToday(date?: string) {
  return date ? toDay(date) : Temporal.Now.plainDateISO();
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
