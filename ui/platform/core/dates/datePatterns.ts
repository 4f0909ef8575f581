import { PAGE_LOCALE } from '../i18n/localize';
import type { ReadFields } from './patternGroups';
import { compileReader, type PatternReader, toDate, toTime } from './patternReader';
import { compileWriter, type PatternWriter } from './patternWriter';

export type DateValue =
  Temporal.PlainDate | Temporal.PlainTime | Temporal.PlainDateTime | Temporal.ZonedDateTime;

interface ReadOptions {
  /** Whether a text has to look exactly as the date pattern would write it. */
  strict?: boolean;
  locale?: string;
}

/** What a date that can't be read looks like in data of the service and of classic pages. */
export const INVALID_DATE = 'Invalid date';

/** Compiled functions that write or read dates, by language and pattern. */
type Compiled<T> = Map<string, Map<string, T>>;
const writers: Compiled<PatternWriter> = new Map();
const strictReaders: Compiled<PatternReader> = new Map();
const lenientReaders: Compiled<PatternReader> = new Map();
let dateLocale = PAGE_LOCALE;

/** Sets the language of month and weekday names, which is the page's until a user signs in. */
export function setDateLocale(code: string) {
  dateLocale = code;
}

export function getDateLocale() {
  return dateLocale;
}

/**
 * Writes a date or time with a pattern such as "MM/DD/YYYY" or "hh:mm a". Texts in [brackets] and characters
 * without a meaning in patterns, such as "/", are written as they are.
 */
export function formatPattern(value: DateValue, pattern: string, locale = dateLocale) {
  return getCompiled(writers, pattern, locale, compileWriter)(value);
}

/** Reads a date and time with the first pattern that fits the text; leniently, unless told otherwise. */
export function readPattern(text: Text, patterns: Patterns, options?: ReadOptions) {
  return read(text, patterns, options, (fields) => toDate(fields).toPlainDateTime(toTime(fields)));
}

export function readDate(text: Text, patterns: Patterns, options?: ReadOptions) {
  return read(text, patterns, options, toDate);
}

export function readTime(text: Text, patterns: Patterns, options?: ReadOptions) {
  return read(text, patterns, options, (fields) => {
    const { hour, minute, second, fraction } = fields;
    // Reads 24:00 as 00:00, since a shift may end at 24:00.
    const isDayEnd = hour === 24 && !minute && !second && !fraction && !options?.strict;
    return toTime(isDayEnd ? {} : fields);
  });
}

type Text = string | null | undefined;
type Patterns = string | readonly string[];

function read<T>(
  text: Text,
  patterns: Patterns,
  { strict = false, locale = dateLocale }: ReadOptions = {},
  convert: (fields: ReadFields) => T,
): T | undefined {
  if (!text) return undefined;
  for (const pattern of typeof patterns === 'string' ? [patterns] : patterns) {
    const reader = strict
      ? getCompiled(strictReaders, pattern, locale, compileStrictReader)
      : getCompiled(lenientReaders, pattern, locale, compileReader);
    const fields = reader(text);
    try {
      if (fields) return convert(fields);
    } catch {
      // The text names a day or an hour that doesn't exist: the next pattern is tried.
    }
  }
  return undefined;
}

function compileStrictReader(pattern: string, locale: string) {
  return compileReader(pattern, locale, true);
}

function getCompiled<T>(
  known: Compiled<T>,
  pattern: string,
  locale: string,
  compile: (pattern: string, locale: string) => T,
) {
  let ofLocale = known.get(locale);
  if (!ofLocale) {
    ofLocale = new Map();
    known.set(locale, ofLocale);
  }
  let compiled = ofLocale.get(pattern);
  if (!compiled) {
    compiled = compile(pattern, locale);
    ofLocale.set(pattern, compiled);
  }
  return compiled;
}
