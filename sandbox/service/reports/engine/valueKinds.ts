/*
 * Defines for each kind of data how a stored value becomes text and how typed text becomes a value
 * again. Days are stored as YYYY-MM-DD and times as minutes, whatever the locale shows. Kinds
 * build on each other: money reads its input like numbers, and times of day use the parser for
 * amounts of time. A type without a kind of its own is treated as text.
 */
import type { ServerDataType } from '../../../../ui/platform/services/reports/reportTypes';
import { languageOfLocale, text } from '../../data/languages';
import { type LocaleId, locales } from '../../data/locales';
import { fold } from '../../lists';
import type { Value } from './reportTypes';

/** Formats values of one kind for users, and reads what users type. */
interface ValueKind {
  show: (value: string | number | boolean, locale: LocaleId, currency?: string) => string;
  /** Reads a value that a user has typed. Returns `undefined` if the text is of another kind. */
  parse: (text: string, locale: LocaleId) => string | number | undefined;
}

const texts: ValueKind = { show: String, parse: fold };

const numbers: ValueKind = {
  show: (value, locale) => Number(value).toLocaleString(locale),
  parse: (text, locale) => {
    const { decimal_separator, group_separator } = locales[locale];
    // In plain notation, such as "1.50", the point is a decimal point whatever the locale.
    const isPlain = /^-?\d+(\.\d{1,2})?$/.test(text.trim());
    // Group separators have to go before the decimal separator becomes a point. With a decimal
    // comma, "1.234,5" turns into "1234,5" and then "1234.5".
    const plain = isPlain
      ? text
      : text.replaceAll(group_separator, '').replace(decimal_separator, '.');
    // An empty text needs its own check, since `Number('')` is 0.
    return plain.trim() === '' ? undefined : toNumber(plain);
  },
};

const money: ValueKind = {
  ...numbers,
  show: (value, locale, currency = 'USD') => getMoneyFormat(locale, currency).format(Number(value)),
};

const days: ValueKind = {
  show: (value, locale) => {
    const [year = '', month = '', day = ''] = String(value).split('-');
    return locales[locale].date_format
      .replace('YYYY', year)
      .replace('MM', month)
      .replace('DD', day);
  },
  parse: (text, locale) => {
    const parts = text.trim().split(/\D/);
    if (parts.length !== 3) return undefined;
    const order = /^\d{4}-/.test(text.trim()) ? 'YYYY-MM-DD' : locales[locale].date_format;
    // Pairs the parts of the locale's format with the typed ones: for DD.MM.YYYY, "5.3.2027" gives
    // "2027-03-05". A year isn't padded, so one with two digits is rejected.
    const byName = Object.fromEntries(order.split(/\W/).map((name, index) => [name, parts[index]]));
    const day = `${byName.YYYY}-${byName.MM?.padStart(2, '0')}-${byName.DD?.padStart(2, '0')}`;
    return isDay(day) ? day : undefined;
  },
};

function isDay(text: string) {
  const date = new Date(`${text}T00:00Z`);
  // A date such as February 31 can roll over into March, so the result has to match the text. The
  // check for NaN comes first because `toISOString` throws on invalid dates.
  return !Number.isNaN(date.valueOf()) && date.toISOString().startsWith(text);
}

export function showHoursAndMinutes(value: string | number | boolean) {
  // Rounds before splitting, so that 59.6 becomes "1:00" and not "0:60". The sign is added
  // separately, as rounding down -90 / 60 would give -2 hours.
  const minutes = Math.round(Math.abs(Number(value)));
  const sign = Number(value) < 0 ? '-' : '';
  return `${sign}${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}

export const showDecimalHours = (minutes: string | number | boolean, locale: LocaleId) =>
  (Number(minutes) / 60).toLocaleString(locale, {
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
  });

/** Minutes, as "7:30" or "7.50". People type both. */
const amountsOfTime: ValueKind = {
  show: (value, locale) =>
    locales[locale].total_time_decimal
      ? showDecimalHours(value, locale)
      : showHoursAndMinutes(value),
  parse: (text, locale) => {
    const [, hours, minutes] = /^(\d+):([0-5]\d)$/.exec(text.trim()) ?? [];
    if (hours) return Number(hours) * 60 + Number(minutes);
    // A number without a colon means hours, not minutes: "8" gives 480, and "7.5" gives 450.
    const typed = numbers.parse(text, locale);
    return typed === undefined ? undefined : Math.round(Number(typed) * 60);
  },
};

const timesOfDay: ValueKind = {
  ...amountsOfTime,
  show: (value, locale) => {
    const [hours, minutes] = [Math.floor(Number(value) / 60) % 24, Number(value) % 60];
    const end = `:${String(minutes).padStart(2, '0')}`;
    if (!locales[locale].time_of_day_am_pm) return String(hours).padStart(2, '0') + end;
    // Hours 0 and 12 both show as 12: 5 minutes are "12:05 am", and 725 are "12:05 pm".
    return `${hours % 12 || 12}${end} ${hours < 12 ? 'am' : 'pm'}`;
  },
  parse: (text, locale) => {
    const [, clock = text, half] = /^(.*?)\s*([ap])\.?m\.?$/i.exec(text.trim()) ?? [];
    const minutes = amountsOfTime.parse(clock, locale);
    if (!half || minutes === undefined) return minutes;
    // The remainder turns 12 o'clock into 0 before the half of the day is added: "12:30 am" is 750
    // % 720 = 30, and "12:30 pm" is 30 + 720 = 750.
    return (Number(minutes) % 720) + (half.toLowerCase() === 'p' ? 720 : 0);
  },
};

const YES = text('Yes', 'Ja', 'Oui');
const NO = text('No', 'Nein', 'Non');

const flags: ValueKind = {
  ...texts,
  show: (value, locale) => (value ? YES : NO)[languageOfLocale(locale)],
};

const KINDS: Partial<Record<ServerDataType, ValueKind>> = {
  boolean: flags,
  int: numbers,
  long: numbers,
  double: numbers,
  float: numbers,
  zmoney: money,
  date: days,
  'time(ms)': amountsOfTime,
  timeOfDay: timesOfDay,
};

/**
 * Kinds are compared by identity, so `getKind` has to return these very objects and not copies.
 */
const COUNTED: readonly ValueKind[] = [numbers, money, amountsOfTime];

/** Splits a text with several values. In locales with a decimal comma, commas don't separate numbers. */
export function splitValues(
  text: string,
  { type, isRange, locale }: { type?: ServerDataType; isRange: boolean; locale: LocaleId },
) {
  // With a decimal comma, "1,5;2" contains the two values "1,5" and "2". Texts and days are still
  // split at commas.
  const hasComma = COUNTED.includes(getKind(type)) && locales[locale].decimal_separator === ',';
  if (isRange) return text.split(hasComma ? /;| and /i : /[,;]| and /i);
  return text.split(hasComma ? ';' : ',');
}

export const getKind = (type: ServerDataType = 'varchar') => KINDS[type] ?? texts;

/**
 * Zero and `false` are values, not gaps, and show as "0" and "No".
 */
export const isEmpty = (value: Value) => value === null || value === undefined || value === '';

function toNumber(text: string) {
  const number = Number(text);
  return Number.isNaN(number) ? undefined : number;
}

const moneyFormats = new Map<string, Intl.NumberFormat>();

/**
 * Keeps one formatter for each pair of locale and currency, since creating them is slow compared
 * to using them.
 */
export function getMoneyFormat(locale: LocaleId, currency: string) {
  const key = `${locale} ${currency}`;
  const format =
    moneyFormats.get(key) ?? new Intl.NumberFormat(locale, { style: 'currency', currency });
  moneyFormats.set(key, format);
  return format;
}
