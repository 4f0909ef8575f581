import { toIntlLocale } from '../i18n/toIntlLocale';
import { getDateLocale } from './datePatterns';

const TOKENS: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = {
  weekday: 'dddd',
  day: 'D',
  year: 'YYYY',
};
const known = new Map<string, string>();

/** An English pattern with the month in words, such as "MMM DD, YYYY", as other languages order it. */
export function localizePattern(pattern: string, code = getDateLocale()) {
  const locale = toIntlLocale(code);
  if (locale.startsWith('en')) return pattern;
  const key = `${locale}|${pattern}`;
  const localized = known.get(key) ?? arrange(pattern, locale);
  known.set(key, localized);
  return localized;
}

/** What a pattern with the month in words shows of a date. */
export const getPatternOptions = (pattern: string): Intl.DateTimeFormatOptions => ({
  weekday: pattern.includes('dddd') ? 'long' : undefined,
  day: pattern.includes('D') ? 'numeric' : undefined,
  month: pattern.includes('MMMM') ? 'long' : 'short',
  year: pattern.includes('YYYY') ? 'numeric' : undefined,
  calendar: 'gregory',
});

function arrange(pattern: string, locale: string) {
  const month = pattern.includes('MMMM') ? 'MMMM' : 'MMM';
  const format = new Intl.DateTimeFormat(locale, getPatternOptions(pattern));
  const write = ({ type, value }: Intl.DateTimeFormatPart) => {
    // Uses the month's number where a language writes short months as numbers.
    if (type === 'month') return /\d/.test(value) ? 'M' : month;
    return TOKENS[type] ?? `[${value}]`;
  };
  return format.formatToParts().map(write).join('');
}
