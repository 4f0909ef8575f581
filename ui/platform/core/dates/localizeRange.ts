import { toIntlLocale } from '../i18n/toIntlLocale';
import { formatPattern, getDateLocale } from './datePatterns';
import { getPatternOptions, localizePattern } from './localizePattern';

const toMoment = (day: Temporal.PlainDate) => day.toZonedDateTime('UTC').epochMilliseconds;

/**
 * A range of days or months as the user's language writes it, such as "1.–31. Dez. 2026" in German. English
 * keeps the pattern of single dates: "Dec 01 - Dec 31, 2026".
 */
export function localizeRange(
  from: Temporal.PlainDate,
  to: Temporal.PlainDate,
  pattern: string,
  code = getDateLocale(),
) {
  const write = (day: Temporal.PlainDate, part = pattern) =>
    formatPattern(day, localizePattern(part, code), code);
  if (from.equals(to)) return write(from);
  const locale = toIntlLocale(code);
  if (locale.startsWith('en')) {
    const withoutYear = pattern.replace(', YYYY', '');
    return `${write(from, from.year === to.year ? withoutYear : pattern)} - ${write(to)}`;
  }
  return new Intl.DateTimeFormat(locale, {
    ...getPatternOptions(pattern),
    timeZone: 'UTC',
  }).formatRange(toMoment(from), toMoment(to));
}
