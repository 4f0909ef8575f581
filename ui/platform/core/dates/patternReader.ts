import { sanitizeForRegExp } from '../text/stringUtils';
import { companyToday } from './companyNow';
import { compileGroup, type Group, type ReadFields } from './patternGroups';
import { PATTERN_PIECES } from './patternWriter';

export type PatternReader = (text: string) => ReadFields | undefined;

/**
 * A strict reader takes what the pattern would write. A lenient one also takes short and long
 * numbers and names, other separators, missing minutes and a text that goes on.
 */
export function compileReader(pattern: string, locale: string, isStrict = false): PatternReader {
  // Numbers without separators need their exact length, since nothing else tells them apart.
  const isExact = isStrict || /([YMDHhms])(?!\1)[YMDHhms]/.test(pattern);
  const groups: Group[] = [];
  let source = isStrict ? '^' : '^\\s*';
  let literal = '';

  for (const [piece, bracketed] of pattern.matchAll(PATTERN_PIECES)) {
    // A two-digit number in front could be a day or a month, so a year in front needs four digits.
    const isExactPiece = isExact || (piece === 'YYYY' && !groups.length);
    const group =
      bracketed === undefined ? compileGroup(piece, locale, isStrict, isExactPiece) : undefined;
    if (!group) {
      literal += bracketed ?? piece;
      continue;
    }
    const separator = compileLiteral(literal, isStrict);
    const isOptional = !isStrict && groups.length > 0 && /^([ms]|S+)\1?$/.test(piece);
    if (isOptional) source += `(?:${separator}${group.source})?`;
    else source += (group.field === 'marker' && !isStrict ? '' : separator) + group.source;
    groups.push(group);
    literal = '';
  }
  if (isStrict) source += `${compileLiteral(literal, true)}$`;
  const expression = new RegExp(source, 'iu');

  return (text) => {
    const match = expression.exec(text);
    if (!match || !groups.length) return undefined;
    const fields: ReadFields = {};
    groups.forEach(({ field, read }, i) => {
      const found = match[i + 1];
      if (found !== undefined) fields[field] = read(found);
    });
    return fields;
  };
}

function compileLiteral(text: string, isStrict: boolean) {
  if (!text) return '';
  return isStrict ? sanitizeForRegExp(text) : `(?:${sanitizeForRegExp(text)}|[^\\p{L}\\d]+)`;
}

/** Makes a date from its given parts. Missing larger parts are today's, missing smaller ones are 1. */
export function toDate({ year, month, day, weekday }: ReadFields) {
  const today = year === undefined ? companyToday() : undefined;
  const date = new Temporal.PlainDate(
    year ?? today?.year ?? 0,
    month ?? today?.month ?? 1,
    day ?? (month === undefined ? today?.day : undefined) ?? 1,
  );
  if (weekday && weekday !== date.dayOfWeek) throw new RangeError('Another day of the week');
  return date;
}

export function toTime({ hour = 0, minute, second, fraction = 0, marker }: ReadFields) {
  return new Temporal.PlainTime(
    // Hours such as 0 or 13 exist on the 24-hour clock only, so "am" or "pm" behind them is ignored.
    marker === undefined || hour < 1 || hour > 12 ? hour : (hour % 12) + marker,
    minute,
    second,
    Math.floor(fraction / 1e6),
    Math.floor(fraction / 1e3) % 1e3,
    fraction % 1e3,
  );
}
