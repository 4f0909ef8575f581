import { Config, User } from '@tovu/runtime';
import { DATE_FORMAT } from '../UiConstants';
import { companyNow } from './companyNow';
import { formatDate, formatDateTime, formatTime, getUserDatePattern } from './dateFormatUtils';
import { formatPattern, readDate, readTime } from './datePatterns';
import type { DateInput } from './dateValues';
import { getIsoWeekDayNumberById } from './weekdays';

type MaybeDate = DateInput | null | undefined;

/** The current date and time in the user's time zone; with a pattern, as text. */
export function now(): Temporal.ZonedDateTime;
export function now(pattern: string): string;
export function now(pattern?: string) {
  const value = companyNow();
  return pattern ? formatPattern(value, pattern) : value;
}

/** Writes a date, by default in the user's format; empty when there is none. */
export function fdate(date: MaybeDate, pattern = getUserDatePattern()) {
  // A date with a time zone keeps the day that it has there, not the one in UTC.
  if (date instanceof Temporal.ZonedDateTime) return formatPattern(date, pattern);
  return formatDate(date ?? '', pattern);
}

export function formatToUserDate(date: MaybeDate) {
  return fdate(date);
}

/** Writes the day that a UTC timestamp has in the user's time zone, in the user's format. */
export function fDateUtc(timestamp: string | null | undefined) {
  return formatDateTime(timestamp, getUserDatePattern());
}

/** The calendar day of a value as the service and date fields have it: "YYYY-MM-DD". */
export function getDate(date: MaybeDate) {
  if (typeof date === 'string') return /^\d{4}-\d\d-\d\d/.exec(date)?.[0] ?? '';
  return fdate(date, DATE_FORMAT);
}

export { getDate as getRawDate };

/** The first and the last day of the date's month, "YYYY-MM-DD". */
export function getStartEndOfMonth(date: MaybeDate): [string, string] {
  const day = readDate(getDate(date), DATE_FORMAT);
  if (!day) return ['', ''];
  return [day.with({ day: 1 }).toString(), day.with({ day: day.daysInMonth }).toString()];
}

/** Writes a range of dates in the user's format; within one year, the first date is written without it. */
export function getDisplayDateRange(from: MaybeDate, to?: MaybeDate, isShortInSameYear = true) {
  const start = getDate(from);
  const end = getDate(to) || start;
  if (!start || start === end) return fdate(end);
  const isShort = isShortInSameYear && start.slice(0, 4) === end.slice(0, 4);
  const pattern = getUserDatePattern();
  const withoutYear = pattern.replace(/^Y+[^A-Za-z]*|[^A-Za-z]*Y+/, '');
  return `${fdate(start, isShort ? withoutYear : pattern)} - ${fdate(end)}`;
}

/** A time such as "13:05" on the user's clock, "01:05 pm" on a 12-hour one. */
export function format24hrs(time: string | null | undefined) {
  return Config.ampm ? formatTime(time) : (time ?? '');
}

/** A stored time such as "1305" or "13:05", on the user's clock when it is for display. */
export function militaryToFHrs(time: string | number | null | undefined, isForDisplay = false) {
  const text = String(time ?? '').replace(/^(\d{1,2})(\d\d)$/, '$1:$2');
  return formatTime(text, isForDisplay ? undefined : 'HH:mm');
}

/** The formats in which users and the service write times: "9:30", "09:30a", "13:30:00.000000" etc. */
const TIME_PATTERNS = ['H:mm', 'H:mm:ss', 'H:mm:ss.SSSSSS', 'h:mm a', 'hh:mm a', 'h:mma', 'hh:mma'];

/** Whether a value is a time of day on either clock. */
export function isValidTime(value: unknown) {
  return typeof value === 'string' && Boolean(readTime(value, TIME_PATTERNS, { strict: true }));
}

/** The ISO number, 1 (Monday) to 7, of a day id such as "MON". */
export function getWeekDayNumber(id: string | null | undefined) {
  return id ? getIsoWeekDayNumberById(id) : undefined;
}

/** The city of the user's time zone, such as "New York". */
export function getLocation() {
  const { name = '', display_name = '' } = User.timezone ?? {};
  return name.split('/').pop()?.replaceAll('_', ' ') || display_name;
}
