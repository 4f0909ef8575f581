import { toIntlLocale } from '../i18n/toIntlLocale';

/** Many languages inflect a month's name beside a day: "leden", but "1. ledna"; "Mär", but "1. März". */
const NAME_OPTIONS = {
  MMMM: { month: 'long' },
  'D MMMM': { month: 'long', day: 'numeric' },
  MMM: { month: 'short' },
  'D MMM': { month: 'short', day: 'numeric' },
  dddd: { weekday: 'long' },
  ddd: { weekday: 'short' },
} as const satisfies Record<string, Intl.DateTimeFormatOptions>;

export type DateNameKind = keyof typeof NAME_OPTIONS;

const known = new Map<string, readonly string[]>();

/** The names of the months or weekdays in a language, January or Monday first. */
export function getDateNames(kind: DateNameKind, locale: string) {
  const key = `${locale}|${kind}`;
  const names = known.get(key) ?? readNames(kind, locale);
  known.set(key, names);
  return names;
}

function readNames(kind: DateNameKind, locale: string): readonly string[] {
  const options = NAME_OPTIONS[kind];
  const part = 'month' in options ? 'month' : 'weekday';
  const format = new Intl.DateTimeFormat(toIntlLocale(locale), {
    ...options,
    timeZone: 'UTC',
    calendar: 'gregory',
    numberingSystem: 'latn',
  });
  const names = Array.from({ length: part === 'month' ? 12 : 7 }, (_, i) => {
    // The 5th of each month, or the seven days from 5 January 1970, which was a Monday.
    const time = part === 'month' ? Date.UTC(1970, i, 5) : Date.UTC(1970, 0, 5 + i);
    return format.formatToParts(time).find(({ type }) => type === part)?.value ?? '';
  });
  // Uses the month's name without a day if the language writes a month beside a day as a number.
  return kind === 'D MMM' && /\d/.test(names[0] ?? '') ? getDateNames('MMM', locale) : names;
}

/** The ISO weekday on which a week starts where the language is spoken. */
export function getLocaleFirstWeekday(code: string) {
  const locale = new Intl.Locale(toIntlLocale(code));
  if ('getWeekInfo' in locale) return locale.getWeekInfo().firstDay;
  return /-(US|CA|MX|BR|PH)$/.test(code) ? 7 : 1;
}
