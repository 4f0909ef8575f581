import { User } from '@tovu/runtime';
import { companyNow, companyToday } from '../../core/dates/companyNow';
import { getUserTimePattern } from '../../core/dates/dateFormatUtils';
import { formatPattern } from '../../core/dates/datePatterns';
import { getUserTimeZone } from '../../core/dates/dateValues';
import { localizePattern } from '../../core/dates/localizePattern';
import { getLocation } from '../../core/dates/userDates';

export { companyNow, companyToday };

/** When a report was made, and by which clock: "Friday, January 01 2027, 02:30 pm (New York)". */
export function reportTimestamp() {
  const day = localizePattern('dddd, MMMM DD YYYY');
  return `${formatPattern(getStampTime(), `${day}, ${getUserTimePattern()}`)} (${getLocation()})`;
}

/** The current time. In unknown time zones, it has the offset of the sign-in, which may be outdated. */
function getStampTime() {
  const { name, current_offset: offset } = User.timezone ?? {};
  if (getUserTimeZone() === name || typeof offset !== 'number') return companyNow();
  return Temporal.Now.instant().add({ milliseconds: offset }).toZonedDateTimeISO('UTC');
}
