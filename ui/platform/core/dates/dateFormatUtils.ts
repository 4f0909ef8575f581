import { Config, User } from '@tovu/runtime';
import { DATE_FORMAT } from '../UiConstants';
import { formatPattern, getDateLocale, readTime } from './datePatterns';
import { type DateInput, getUserTimeZone, readDateValue, toMoment } from './dateValues';

/** How the user reads dates, such as "MM/DD/YYYY". */
export function getUserDatePattern() {
  return Config.dateFormat || DATE_FORMAT;
}

export const getUserTimePattern = (dayHalf: 'a' | 'A' = 'a') =>
  User.locale?.time_of_day_am_pm ? `hh:mm ${dayHalf}` : 'HH:mm';

/** Writes the date as it stands in UTC, so that no time zone turns it into another day. */
export function formatDate(value: DateInput, pattern?: string): string;
export function formatDate(
  value: DateInput | null | undefined,
  pattern?: string,
): string | null | undefined;
export function formatDate(value: DateInput | null | undefined, pattern = getUserDatePattern()) {
  if (value === null || value === undefined) return value;
  return writeOnce(value, pattern, 'UTC', () => {
    const date = readDateValue(value);
    if (!date) return '';
    return formatPattern(date instanceof Temporal.Instant ? toMoment(date, 'UTC') : date, pattern);
  });
}

/**
 * Writes a moment as the clocks in the user's time zone show it. A time without a zone is in UTC;
 * a day without a time stays that day.
 */
export function formatDateTime(
  value: DateInput | null | undefined,
  pattern = `${getUserDatePattern()} ${getUserTimePattern()}`,
) {
  if (value === null || value === undefined) return '';
  const zone = getUserTimeZone();
  return writeOnce(value, pattern, `in ${zone}`, () => {
    const date = readDateValue(value);
    if (!date) return '';
    if (date instanceof Temporal.PlainDate) return formatPattern(date, pattern);
    const moment = date instanceof Temporal.Instant ? date : toMoment(date, 'UTC').toInstant();
    return formatPattern(moment.toZonedDateTimeISO(zone), pattern);
  });
}

/** A cache of formatted dates, since a table formats the same dates at every rendering. */
const written = new Map<string, string>();
const MOST_WRITTEN = 5_000;

function writeOnce(value: DateInput, pattern: string, zone: string, write: () => string) {
  if (typeof value === 'object') return write();
  const key = `${typeof value}|${value}|${pattern}|${zone}|${getDateLocale()}`;
  let text = written.get(key);
  if (text === undefined) {
    text = write();
    if (written.size >= MOST_WRITTEN) written.clear();
    written.set(key, text);
  }
  return text;
}

/** Writes a time such as "1:05 pm" or "13:05" on the user's clock. */
export function formatTime(text: string | null | undefined, pattern?: string) {
  const time = readTime(text, text && /[ap]/i.test(text) ? 'hh:mm a' : 'HH:mm');
  return time ? formatPattern(time, pattern ?? (Config.ampm ? 'hh:mm a' : 'HH:mm')) : '';
}

/** Reads hours and minutes, which may go beyond a day. */
export function parseTime24hourToMilliseconds(text: string | null | undefined) {
  const [, sign, hours, minutes] = /^\s*(-?)(\d+):(\d{1,2})/.exec(text ?? '') ?? [];
  if (!hours) return undefined;
  const milliseconds = (Number(hours) * 3600 + Number(minutes) * 60) * 1000;
  return sign ? -milliseconds : milliseconds;
}

/** Whole hours and minutes, "25:00" for more than a day. */
export function formatMillisecondsTo24hourTime(milliseconds: number) {
  const minutes = Math.floor(Math.abs(milliseconds) / 60_000);
  const text = [Math.floor(minutes / 60), minutes % 60].map((n) => String(n).padStart(2, '0'));
  return (milliseconds < 0 && minutes > 0 ? '-' : '') + text.join(':');
}
