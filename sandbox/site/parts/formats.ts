import { User } from '@tovu/runtime';
import {
  formatDateTime,
  formatTime,
  getUserDatePattern,
} from '../../../ui/platform/core/dates/dateFormatUtils';
import { getDateLocale } from '../../../ui/platform/core/dates/datePatterns';
import { getUserTimeZone } from '../../../ui/platform/core/dates/dateValues';
import { formatDurationToUserFormat } from '../../../ui/platform/core/dates/durationUtils';

/** "Thursday, January 14" */
export const formatLongDay = (day: Temporal.PlainDate | string) =>
  Temporal.PlainDate.from(day).toLocaleString(getDateLocale(), {
    weekday: 'long',
    month: 'long',
    day: 'numeric',
  });

/** "Thu, Jan 14" */
export const formatShortDay = (day: string) =>
  Temporal.PlainDate.from(day).toLocaleString(getDateLocale(), {
    weekday: 'short',
    month: 'short',
    day: 'numeric',
  });

/** "Jan 14" for a moment within half a year, "Jan 14, 2025" for others. */
export function formatNearDay(moment: string) {
  const day = Temporal.Instant.from(moment).toZonedDateTimeISO(getUserTimeZone()).toPlainDate();
  const distance = Temporal.Now.plainDateISO(getUserTimeZone()).since(day, { largestUnit: 'days' });
  return day.toLocaleString(getDateLocale(), {
    month: 'short',
    day: 'numeric',
    year: Math.abs(distance.days) > 182 ? 'numeric' : undefined,
  });
}

export const formatWeekday = (day: string) =>
  Temporal.PlainDate.from(day).toLocaleString(getDateLocale(), { weekday: 'short' });

/** "May 6 – 8, 2027", or "May 6, 2027" for a single day. */
export function formatPeriod(from: string, to: string) {
  const format = new Intl.DateTimeFormat(getDateLocale(), {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    timeZone: 'UTC',
  });
  const period = format.formatRange(toMoment(from), toMoment(to));
  // Keeps the period on one line. Without the joiner, the line could break after the dash.
  return period.replaceAll(/\s/g, '\u00a0').replace('–', '–\u2060');
}

/** Converts a day to a moment, since `Intl` can only format moments. */
const toMoment = (day: string) =>
  Temporal.PlainDate.from(day).toZonedDateTime('UTC').epochMilliseconds;

/** "01/14/2027 8:05 am" */
export const formatStamp = (moment: string) =>
  formatDateTime(moment, `${getUserDatePattern()} ${getTimePattern()}`);

/** A moment in the user's time zone and format: "8:05 am" or "08:05". */
export const formatMoment = (moment: string) => formatDateTime(moment, getTimePattern());

/** A time of day in the user's format, or an empty text if there is none. */
export const formatClock = (time: string | null) => formatTime(time, getTimePattern());

const getTimePattern = () => (User.locale?.time_of_day_am_pm ? 'h:mm a' : 'HH:mm');

/** "day" or "days", whichever follows the count. */
export const getDayUnit = (count: number) =>
  new Intl.NumberFormat(getDateLocale(), { style: 'unit', unit: 'day', unitDisplay: 'long' })
    .formatToParts(count)
    .find(({ type }) => type === 'unit')?.value;

/** Formats minutes as hours, rounded as in fields, where 10 minutes are 0.17 hours. */
export const formatMinutes = (minutes: number) =>
  formatDurationToUserFormat(
    User.locale?.total_time_decimal ? Math.round(minutes / 0.6) / 100 : minutes / 60,
  );
