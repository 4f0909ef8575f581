/*
 * Decides whether a schedule fires in a given minute. The minute is a local date and time without
 * a zone, so the caller must convert it to the owner's zone first. Times and dates are compared as
 * ISO text, which sorts in the order of time because its parts have fixed widths. As a time must
 * match to the minute, a schedule fires only if it's looked at during that minute.
 */
import type { Temporal } from 'temporal-polyfill';
import type { EmailConfig } from '../../../../ui/platform/reportsFramework/popups/emailSchedules/emailConfigs';
import type { StoredSchedule } from '../../../../ui/platform/reportsFramework/popups/schedule/scheduleRecords';
import { daysProfiles } from '../../data/daysProfiles';

type Minute = Temporal.PlainDateTime;

/**
 * Temporal counts weekdays from 1 for Monday to 7 for Sunday, so the order matters for the lookup
 * below.
 */
const WEEKDAYS = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
] as const;

const getWeekday = ({ dayOfWeek }: Minute) => WEEKDAYS[dayOfWeek - 1] as string;
const getTime = (minute: Minute) => minute.toPlainTime().toString({ smallestUnit: 'minute' });
const isInProfile = (minute: Minute, id?: number) =>
  daysProfiles.some((profile) => profile.id === id && profile.isOn(minute.toPlainDate()));
/**
 * The last day itself still counts, and a schedule without an end never expires.
 */
const isExpired = (minute: Minute, end?: string | null) =>
  Boolean(end) && minute.toPlainDate().toString() > String(end);

/** Whether a report's email goes out in this minute, by the clock of the user who scheduled it. */
export function isEmailDue({ active, schedule, expiration_date }: EmailConfig, minute: Minute) {
  const { type, days = [], days_profile, time, execute_date } = schedule;
  if (!active || !time || time !== getTime(minute)) return false;
  // Comes before the check of the expiration date, which thus has no effect on an email that is
  // sent once.
  if (type === 'RUN_ONCE') return execute_date === minute.toPlainDate().toString();
  if (isExpired(minute, expiration_date)) return false;
  return type === 'DAYS_PROFILE'
    ? isInProfile(minute, days_profile?.id)
    : days.includes(getWeekday(minute));
}

/** Whether a report's schedule starts it in the background in this minute. */
export function isRunDue(schedule: StoredSchedule, minute: Minute) {
  const { enabled, days, days_profile, times, interval, expiration_date } = schedule;
  if (!enabled || isExpired(minute, expiration_date)) return false;
  // A schedule with a delivery_config goes by its days profile, any other by its weekdays, in
  // upper or lower case.
  const isDay = schedule.delivery_config
    ? isInProfile(minute, days_profile?.id)
    : (days ?? []).some((day) => day.toUpperCase() === getWeekday(minute));
  if (!isDay) return false;
  if (!interval) return (times ?? []).includes(getTime(minute));
  const time = getTime(minute);
  if (time < interval.start || time > interval.end) return false;
  const [hour = 0, past = 0] = interval.start.split(':').map(Number);
  // The interval is in hours from the start, and both ends count. From 08:30 to 16:00 with an
  // interval of 2, reports start at 08:30, 10:30, 12:30 and 14:30.
  return past === minute.minute && (minute.hour - hour) % interval.interval === 0;
}

/** Whether the time of an email that is only sent once has passed. */
export const isOver = ({ type, execute_date, time }: EmailConfig['schedule'], minute: Minute) =>
  type === 'RUN_ONCE' &&
  `${execute_date}T${time}` < minute.toString({ smallestUnit: 'minute', roundingMode: 'floor' });
