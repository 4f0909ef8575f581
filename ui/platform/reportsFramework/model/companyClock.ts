import { User } from '@tovu/runtime';
import { formatPattern } from '../../core/dates/datePatterns';
import { getUserTimeZone } from '../../core/dates/dateValues';
import { getLocation } from '../../core/dates/userDates';

/** The date and time in the user's time zone, by which the service reckons, wherever the device is. */
export const companyNow = () => Temporal.Now.instant().toZonedDateTimeISO(getUserTimeZone());

/** The company's day. */
export const companyToday = () => companyNow().toPlainDate();

/** When a report was made, and by which clock: "Friday, January 01 2027, 02:30 pm (New York)". */
export function reportTimestamp() {
  const time = User.locale?.time_of_day_am_pm ? 'hh:mm a' : 'HH:mm';
  return `${formatPattern(getStampTime(), `dddd, MMMM DD YYYY, ${time}`)} (${getLocation()})`;
}

function getStampTime() {
  const offset = User.timezone?.current_offset;
  if (typeof offset !== 'number') return companyNow();
  return Temporal.Now.instant().add({ milliseconds: offset }).toZonedDateTimeISO('UTC');
}
