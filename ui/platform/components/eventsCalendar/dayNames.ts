import { getDateLocale } from '../../core/dates/datePatterns';
import { toIntlLocale } from '../../core/i18n/toIntlLocale';

const formats = new Map<string, Intl.DateTimeFormat>();

/** The full date as text, for buttons that show only the number of the day. */
export function nameDay(date: string) {
  const locale = toIntlLocale(getDateLocale());
  const format =
    formats.get(locale) ??
    new Intl.DateTimeFormat(locale, { dateStyle: 'full', timeZone: 'UTC', calendar: 'gregory' });
  formats.set(locale, format);
  return format.format(Date.parse(date));
}
