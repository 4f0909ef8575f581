import { User } from '@tovu/runtime';
import { groupDigits, isNumber, isNumericText, toPlainText } from './numberUtils';
import { addSign, getSignPattern } from './signPatterns';

/** The separators of written numbers; by default those of the signed-in user. */
interface NumberNotation {
  decimalSeparator?: string;
  groupSeparator?: string;
}

/** Writes all the digits that the value has, without rounding. */
export function formatNumber(
  value: number | string | null | undefined,
  {
    decimalSeparator = User.locale?.decimal_separator || '.',
    groupSeparator = User.locale?.group_separator,
  }: NumberNotation = {},
) {
  const text = toPlainText(value ?? '');
  const point = text.indexOf('.');
  if (point < 0) return groupDigits(text, groupSeparator);
  return (
    groupDigits(text.slice(0, point), groupSeparator) + decimalSeparator + text.slice(point + 1)
  );
}

/** Reads a number in the given notation, by default the user's: 0 for an empty text, NaN for no number. */
export function formatStringAsNumber(text: string, notation?: NumberNotation) {
  if (!text) return 0;
  const plain = toPlainNotation(text.trim(), notation);
  return isNumericText(plain) ? Number(plain) : Number.NaN;
}

/** Rewrites a number's text with "." as its decimal point and without group separators. */
export function toPlainNotation(
  text: string,
  {
    decimalSeparator = User.locale?.decimal_separator || '.',
    groupSeparator = User.locale?.group_separator,
  }: NumberNotation = {},
) {
  const separator = groupSeparator ?? '';
  return text.replaceAll(findAlike(separator) ?? separator, '').replace(decimalSeparator, '.');
}

/** The pattern of a separator that users may type in several ways: a blank, or an apostrophe. */
export const findAlike = (separator: string) =>
  [/\s/g, /['’]/g].find((alike) => separator.search(alike) === 0);

/** Cuts the fraction, or fills it with zeros, to a number of digits. */
export function formatToPrecision(value: number | string, digits: number) {
  const [whole = '', fraction = ''] = toPlainText(value).split('.');
  return digits ? `${whole}.${fraction.slice(0, digits).padEnd(digits, '0')}` : whole;
}

export function formatPercent(value: unknown) {
  return isNumber(value) ? addPercentSign(String(value)) : '%';
}

/** Puts "%" to a number that is written already, where the user's language has it. */
export const addPercentSign = (text: string) => addSign(text, '%', getSignPattern('percent'));
