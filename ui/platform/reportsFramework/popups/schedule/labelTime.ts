import { localize } from '@tovu/i18n';
import { getUserTimeZone } from '../../../core/dates/dateValues';
import { getLocation } from '../../../core/dates/userDates';

/** The label of a time field. It names the time zone if that isn't the device's. */
export function labelTime(key: string, suffix = '') {
  const label = localize(key) + suffix;
  const isElsewhere = getUserTimeZone() !== Temporal.Now.timeZoneId();
  return isElsewhere ? `${label} (${getLocation()})` : label;
}
