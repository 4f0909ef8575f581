import { sanitizeForRegExp } from '../text/stringUtils';
import { type DateNameKind, getDateNames } from './dateNames';

const NUMBER_FIELDS = {
  Y: 'year',
  M: 'month',
  D: 'day',
  H: 'hour',
  h: 'hour',
  m: 'minute',
  s: 'second',
  S: 'fraction',
} as const;
type Field = (typeof NUMBER_FIELDS)[keyof typeof NUMBER_FIELDS] | 'weekday' | 'marker';
export type ReadFields = Partial<Record<Field, number>>;

const MONTHS: DateNameKind[] = ['MMMM', 'D MMMM', 'MMM', 'D MMM'];
const WEEKDAYS: DateNameKind[] = ['dddd', 'ddd'];
const NAME_KINDS: Record<string, { strict: DateNameKind[]; lenient: DateNameKind[] }> = {
  MMMM: { strict: ['MMMM', 'D MMMM'], lenient: MONTHS },
  MMM: { strict: ['MMM', 'D MMM'], lenient: MONTHS },
  dddd: { strict: ['dddd'], lenient: WEEKDAYS },
  ddd: { strict: ['ddd'], lenient: WEEKDAYS },
};

/** One capture group of the regular expression that reads dates of a pattern. */
export interface Group {
  field: Field;
  source: string;
  read: (text: string) => number;
}

/** The capture group that reads a piece of a date pattern, such as "MM"; `undefined` for a "/". */
export function compileGroup(
  piece: string,
  locale: string,
  isStrict: boolean,
  isExact: boolean,
): Group | undefined {
  const kinds = NAME_KINDS[piece];
  if (kinds) {
    const numbers = numberNames(isStrict ? kinds.strict : kinds.lenient, locale);
    const names = [...numbers.keys()].sort((a, b) => b.length - a.length);
    return {
      field: piece.startsWith('M') ? 'month' : 'weekday',
      source: `(${names.map(sanitizeForRegExp).join('|')})\\.?`,
      read: (text) => numbers.get(text.toLowerCase()) ?? Number.NaN,
    };
  }
  if (piece === 'a' || piece === 'A') {
    return {
      field: 'marker',
      // Skips what the pattern doesn't name before "am" or "pm", such as seconds.
      source: isStrict ? '([ap]m?)' : '(?:[^\\p{L}]*([ap])\\.?(?:m\\.?)?(?!\\p{L}))?',
      read: (text) => (/^p/i.test(text) ? 12 : 0),
    };
  }
  const field = NUMBER_FIELDS[piece[0] as keyof typeof NUMBER_FIELDS];
  if (!field) return undefined;
  return {
    field,
    source: isExact ? `(${exactNumber(piece)})` : `(${looseNumber(field)})(?!\\d)`,
    read: (text) => readNumber(text, field),
  };
}

function exactNumber(piece: string) {
  if (piece === 'hh') return '0[1-9]|1[0-2]';
  if (piece === 'h') return '1[0-2]|[1-9]';
  return piece.length === 1 && piece !== 'S' ? '\\d{1,2}' : `\\d{${piece.length}}`;
}

function looseNumber(field: Field) {
  if (field === 'year') return '\\d{4}|\\d{2}';
  return field === 'fraction' ? '\\d+' : '\\d{1,2}';
}

function readNumber(text: string, field: Field) {
  if (field === 'fraction') return Number(text.slice(0, 9).padEnd(9, '0'));
  const value = Number(text);
  if (field === 'year' && text.length === 2) return value + (value > 68 ? 1900 : 2000);
  return value;
}

/** The numbers of months or weekdays by name, without the dot that some languages put after short names. */
function numberNames(kinds: DateNameKind[], locale: string) {
  return new Map(
    kinds.flatMap((kind) =>
      getDateNames(kind, locale).map(
        (name, i) => [name.toLowerCase().replace(/\.$/, ''), i + 1] as const,
      ),
    ),
  );
}
