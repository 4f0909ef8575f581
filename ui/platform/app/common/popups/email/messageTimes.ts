import { readTime } from '../../../../core/dates/datePatterns';
import { getUserTimeZone } from '../../../../core/dates/dateValues';
import { getDate } from '../../../../core/dates/userDates';

/** The formats of times in time fields and in the service's records. */
const PATTERNS = ['HH:mm', 'hh:mm a'];

/** Combines a date and a time in the user's time zone. Returns `undefined` if either is missing. */
export function toMoment(date?: string | null, time?: string | null) {
  const day = getDate(date);
  const clock = readTime(time, PATTERNS);
  if (!day || !clock) return undefined;
  return Temporal.PlainDate.from(day).toZonedDateTime({
    timeZone: getUserTimeZone(),
    plainTime: clock,
  });
}

/** Formats a moment for the service, as in "2027-03-28T09:00:00+02:00". */
export const toServiceTime = (moment?: Temporal.ZonedDateTime) =>
  moment?.toString({ smallestUnit: 'second', timeZoneName: 'never' });

export const isBefore = (moment?: Temporal.ZonedDateTime, other?: Temporal.ZonedDateTime) =>
  Boolean(moment && other && Temporal.ZonedDateTime.compare(moment, other) < 0);
