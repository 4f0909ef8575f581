import { User } from '@tovu/runtime';
import { companyNow, companyToday } from '../../core/dates/companyNow';
import { formatPattern } from '../../core/dates/datePatterns';
import { localizePattern } from '../../core/dates/localizePattern';
import { getLocation } from '../../core/dates/userDates';

export { companyNow, companyToday };

/** When a report was made, and by which clock: "Friday, January 01 2027, 02:30 pm (New York)". */
export function reportTimestamp() {
  const time = User.locale?.time_of_day_am_pm ? 'hh:mm a' : 'HH:mm';
  const day = localizePattern('dddd, MMMM DD YYYY');
  return `${formatPattern(getStampTime(), `${day}, ${time}`)} (${getLocation()})`;
}

function getStampTime() {
  const offset = User.timezone?.current_offset;
  if (typeof offset !== 'number') return companyNow();
  return Temporal.Now.instant().add({ milliseconds: offset }).toZonedDateTimeISO('UTC');
}
