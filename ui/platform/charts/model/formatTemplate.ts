import { formatPattern } from '../../core/dates/datePatterns';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { isNumber, roundToText } from '../../core/numbers/numberUtils';
import { escapeText } from '../../core/text/escapeText';
import type { ChartOptions } from '../ChartOptions';
import { isRecord } from './values';

/** The number format of a chart. It stays the same when the user's format changes. */
export type NumberSigns = ChartOptions['lang'];

/** Uses the given `decimals`, or as many as the value has, without rounding errors of sums. */
export function writeNumber(value: number, signs: NumberSigns, decimals?: number) {
  const text =
    decimals === undefined ? Number(value.toPrecision(14)) : roundToText(value, decimals);
  return formatNumber(text, {
    groupSeparator: signs?.thousandsSep,
    decimalSeparator: signs?.decimalPoint,
  });
}

/**
 * Fills in a template such as "{point.y:,.1f} h". The template is markup, the values are escaped. Unknown
 * names are replaced by nothing.
 */
export const formatTemplate = (template: string, values: object, signs: NumberSigns) =>
  template.replace(/\{([\w.]+)(?::([^{}]*))?\}/g, (_, path: string, format = '') =>
    escapeText(writeValue(readPath(values, path), format, signs)),
  );

function readPath(values: object, path: string) {
  let value: unknown = values;
  for (const name of path.split('.')) {
    value = isRecord(value) ? value[name] : undefined;
  }
  return value;
}

function writeValue(value: unknown, format: string, signs: NumberSigns) {
  if (typeof value === 'string') return value;
  if (!isNumber(value)) return '';
  if (format.includes('%')) return writeTime(value, format);
  const [, group, decimals] = /^(,?)(?:\.(\d{1,2}))?f?$/.exec(format) ?? [];
  // A format without a comma has no thousands separator.
  const ownSigns = format && !group ? { ...signs, thousandsSep: '' } : signs;
  return writeNumber(value, ownSigns, decimals === undefined ? undefined : Number(decimals));
}

const TIME_CODES: Record<string, string> = {
  Y: 'YYYY',
  y: 'YY',
  B: 'MMMM',
  b: 'MMM',
  m: 'MM',
  d: 'DD',
  e: 'D',
  A: 'dddd',
  a: 'ddd',
  H: 'HH',
  I: 'hh',
  M: 'mm',
  S: 'ss',
  p: 'A',
};

function writeTime(time: number, format: string) {
  const moment = toMoment(time);
  return moment
    ? format.replace(/%([a-zA-Z])/g, (_, code: string) =>
        TIME_CODES[code] ? formatPattern(moment, TIME_CODES[code]) : '',
      )
    : '';
}

/** Reads a time of chart options in UTC. In another time zone, it could be on another day. */
export function toMoment(time: number) {
  try {
    return Temporal.Instant.fromEpochMilliseconds(Math.round(time)).toZonedDateTimeISO('UTC');
  } catch {
    return undefined;
  }
}
