import { User } from '@tovu/runtime';
import { formatNumber, formatStringAsNumber } from './numberFormatUtils';
import { isNumber, isNumericText, roundToText } from './numberUtils';

/** Writes a number, or a text in the user's notation, with fixed decimals. What is no number becomes 0. */
export function fnum(value: number | string | null | undefined, grouped = true, precision = 2) {
  const number = pnum(value);
  const text = roundToText(isNumber(number) ? number : 0, precision);
  return formatNumber(text, grouped ? undefined : { groupSeparator: '' });
}

/** Reads a text in the user's notation; NaN when it is empty or no number. */
export function pnum(value: number | string | null | undefined) {
  if (typeof value === 'number') return value;
  return value ? formatStringAsNumber(value) : Number.NaN;
}

/** Replaces the "." in a number's text with the user's decimal separator. */
export function applyDecSep(text: string | number) {
  return String(text).replace('.', () => User.locale?.decimal_separator || '.');
}

export function isNumericString(value: unknown) {
  return isNumber(value) || (typeof value === 'string' && isNumericText(value));
}

/** The number in a CSS length such as "12px"; 0 for one that has none, such as "auto". */
export function pxToNumber(length: string) {
  return Number.parseFloat(length) || 0;
}
