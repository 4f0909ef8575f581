import { PAGE_LOCALE } from '../i18n/localize';
import type { ReadFields } from './patternGroups';
import { compileReader, type PatternReader, toDate, toTime } from './patternReader';
import { compileWriter, type PatternWriter } from './patternWriter';

export type DateValue =
  Temporal.PlainDate | Temporal.PlainTime | Temporal.PlainDateTime | Temporal.ZonedDateTime;

interface ReadOptions {
  /** The text has to look exactly as the pattern writes it. */
  strict?: boolean;
  locale?: string;
}

/** What a date that can't be read looks like in data of the service and of older pages. */
export const INVALID_DATE = 'Invalid date';

/** What has been compiled for each language and pattern. */
type Compiled<T> = Map<string, Map<string, T>>;
const writers: Compiled<PatternWriter> = new Map();
const strictReaders: Compiled<PatternReader> = new Map();
const lenientReaders: Compiled<PatternReader> = new Map();
let dateLocale = PAGE_LOCALE;

/** The language of month and weekday names: the signed-in user's, the page's before that. */
export function setDateLocale(code: string) {
  dateLocale = code;
}

export function getDateLocale() {
  return dateLocale;
}

/**
 * Writes a value with an upper-case pattern such as "MM/DD/YYYY" or "hh:mm a". Texts in [brackets]
 * and characters that are no token stand for themselves.
 */
export function formatPattern(value: DateValue, pattern: string, locale = dateLocale) {
  return getCompiled(writers, pattern, locale, compileWriter)(value);
}

/** Reads a text with the first of the patterns that fits; leniently, unless told otherwise. */
export function readPattern(text: Text, patterns: Patterns, options?: ReadOptions) {
  return read(text, patterns, options, (fields) => toDate(fields).toPlainDateTime(toTime(fields)));
}

export function readDate(text: Text, patterns: Patterns, options?: ReadOptions) {
  return read(text, patterns, options, toDate);
}

export function readTime(text: Text, patterns: Patterns, options?: ReadOptions) {
  return read(text, patterns, options, (fields) => {
    const { hour, minute, second, fraction } = fields;
    // A shift may end at 24:00, which a clock shows as 00:00.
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
      // A day or an hour that doesn't exist.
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
