/*
 * Turns a date pattern into a function that writes values by it. The pattern is split and resolved
 * once, each piece becoming either fixed text or a small writer, so that writing a value only
 * joins the results. Month and weekday names are looked up while compiling, whereas zone names
 * wait for the value, which carries its zone. Since the input fields are optional, a value without
 * a time can be written too, and its hours, minutes and seconds come out as zeros.
 */
import { toIntlLocale } from '../i18n/toIntlLocale';
import { getDateNames } from './dateNames';

type Fields = Partial<
  Pick<
    Temporal.ZonedDateTime,
    | 'year'
    | 'month'
    | 'day'
    | 'dayOfWeek'
    | 'hour'
    | 'minute'
    | 'second'
    | 'millisecond'
    | 'microsecond'
    | 'nanosecond'
    | 'offset'
    | 'timeZoneId'
    | 'epochMilliseconds'
  >
>;
export type PatternWriter = (value: Fields) => string;

/** Finds the pieces of a date pattern: texts in brackets, tokens such as "MM", and other characters. */
export const PATTERN_PIECES =
  /\[([^\]]*)\]|YYYY|YY|M{1,4}|DD?|d{3,4}|HH?|hh?|mm?|ss?|S+|[AaZz]|./gsu;

const WRITERS: Record<string, PatternWriter> = {
  YYYY: ({ year = 0 }) => String(year).padStart(4, '0'),
  // The remainder keeps the last two digits, so 2005 gives 5 and is written "05".
  YY: ({ year = 0 }) => twoDigits(year % 100),
  MM: ({ month }) => twoDigits(month),
  M: ({ month }) => String(month),
  DD: ({ day }) => twoDigits(day),
  D: ({ day }) => String(day),
  HH: ({ hour }) => twoDigits(hour),
  H: ({ hour = 0 }) => String(hour),
  // Hours 0 and 12 both leave the remainder 0, which a 12-hour clock shows as 12; 13 becomes "01".
  hh: ({ hour = 0 }) => twoDigits(hour % 12 || 12),
  h: ({ hour = 0 }) => String(hour % 12 || 12),
  mm: ({ minute }) => twoDigits(minute),
  m: ({ minute = 0 }) => String(minute),
  ss: ({ second }) => twoDigits(second),
  s: ({ second = 0 }) => String(second),
  // "am" and "pm" in every language, since screens and the service compare with these texts.
  a: ({ hour = 0 }) => (hour < 12 ? 'am' : 'pm'),
  A: ({ hour = 0 }) => (hour < 12 ? 'AM' : 'PM'),
  Z: ({ offset = '' }) => offset,
};

export function compileWriter(pattern: string, locale: string): PatternWriter {
  // Compares with `undefined` because empty brackets capture an empty text, which must be written
  // as nothing and not as "[]".
  const pieces = Array.from(pattern.matchAll(PATTERN_PIECES), ([piece, bracketed]) =>
    bracketed === undefined ? compilePiece(piece, pattern, locale) : bracketed,
  );
  return (value) => {
    let text = '';
    for (const piece of pieces) text += typeof piece === 'string' ? piece : piece(value);
    return text;
  };
}

function compilePiece(piece: string, pattern: string, locale: string): PatternWriter | string {
  switch (piece) {
    case 'MMMM':
    case 'MMM': {
      // Tells apart a month beside a day and one that stands alone, since some languages inflect
      // it: Polish has "5 maja" but "maj".
      const names = getDateNames(pattern.includes('D') ? `D ${piece}` : piece, locale);
      // Months count from 1 and the names from 0; a missing month looks up index -1 and gives an
      // empty text.
      return ({ month = 0 }) => names[month - 1] ?? '';
    }
    case 'dddd':
    case 'ddd': {
      const names = getDateNames(piece, locale);
      return ({ dayOfWeek = 0 }) => names[dayOfWeek - 1] ?? '';
    }
    case 'z':
      return compileZoneName(locale);
  }
  // Cuts the nine digits instead of rounding: 129 ms is "12" with "SS". More than nine letters
  // still give nine digits.
  if (piece.startsWith('S')) return (value) => writeFraction(value).slice(0, piece.length);
  return WRITERS[piece] ?? piece;
}

function compileZoneName(locale: string): PatternWriter {
  // Keeps one format per time zone, as creating an `Intl.DateTimeFormat` is slow.
  const formats = new Map<string, Intl.DateTimeFormat>();
  return ({ timeZoneId, epochMilliseconds }) => {
    if (!timeZoneId) return '';
    let format = formats.get(timeZoneId);
    if (!format) {
      format = new Intl.DateTimeFormat(toIntlLocale(locale), {
        timeZone: timeZoneId,
        timeZoneName: 'short',
      });
      formats.set(timeZoneId, format);
    }
    // The moment matters as well as the zone: New York is "EST" in January and "EDT" in July.
    const parts = format.formatToParts(epochMilliseconds);
    return parts.find(({ type }) => type === 'timeZoneName')?.value ?? '';
  };
}

function writeFraction({ millisecond = 0, microsecond = 0, nanosecond = 0 }: Fields) {
  // Padding keeps the leading zeros that give the digits their place: 5 ms is "005000000", so
  // "SSS" writes "005".
  return String(millisecond * 1e6 + microsecond * 1e3 + nanosecond).padStart(9, '0');
}

function twoDigits(value = 0) {
  return value < 10 ? `0${value}` : String(value);
}
