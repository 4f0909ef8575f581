import { setDateLocale } from '../dates/datePatterns';
import { PAGE_LOCALE } from '../i18n/localize';
import type { AccountTimezone } from './PunchConfig';
import type { UserConfig } from './UserConfig';

/** Adds calculated fields, such as the time zone's offset, to stored user records, in place. */
export const UserConfigTransform = {
  userConfig(record: UserConfig) {
    if (!record.timezone || !record.user) return record;
    UserConfigTransform.timezone(record.timezone);
    setDateLocale(record.user.locale?.id || PAGE_LOCALE);
    return record;
  },

  timezone(record: AccountTimezone) {
    if (typeof record.current_offset === 'number') {
      record.timestamp_offset = formatOffset(record.current_offset);
    }
    return record;
  },
};

/** Writes a time zone's offset in ms as a text: -28800000 becomes "-08:00". */
function formatOffset(offset: number) {
  const minutes = Math.abs(offset) / 60_000;
  const parts = [Math.floor(minutes / 60), minutes % 60];
  return (offset < 0 ? '-' : '+') + parts.map((part) => String(part).padStart(2, '0')).join(':');
}
