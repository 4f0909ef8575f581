/*
 * Turns calendar days, periods and counts of days into text in the user's language with Intl. A
 * day becomes midnight UTC and is formatted in UTC too, so the server's time zone can't move it to
 * a neighbouring date.
 */
import type { Temporal } from 'temporal-polyfill';
import type { Language } from './data/languages';

type Day = Temporal.PlainDate;

export const formatDay = (
  day: Day,
  language: Language,
  options: Intl.DateTimeFormatOptions = { day: 'numeric', month: 'long' },
) => new Intl.DateTimeFormat(language, { ...options, timeZone: 'UTC' }).format(toDate(day));

/** "Wed, Dec 23" */
export const SHORT_DAY = { weekday: 'short', day: 'numeric', month: 'short' } as const;

export const formatPeriod = (
  { from, to }: { from: Day; to: Day },
  language: Language,
  month: 'long' | 'short' = 'long',
) =>
  new Intl.DateTimeFormat(language, {
    day: 'numeric',
    month,
    timeZone: 'UTC',
  }).formatRange(toDate(from), toDate(to));

/** "1 day", "1.5 days" */
export const formatDays = (count: number, language: Language) =>
  new Intl.NumberFormat(language, {
    style: 'unit',
    unit: 'day',
    unitDisplay: 'long',
  }).format(count);

/**
 * Temporal counts months from 1 but Date.UTC from 0, so December goes from 12 to 11.
 */
const toDate = ({ year, month, day }: Day) => Date.UTC(year, month - 1, day);
