import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { roundToText, toPlainText } from '../../core/numbers/numberUtils';
import { getSignPattern } from '../../core/numbers/signPatterns';
import type { MetricFormat } from '../contract/tableRecords';

/** Formats are stored with an escaped apostrophe, as some readers take a plain one for the end of a text. */
const STORED_APOSTROPHE = '&#39;';

export const toStoredSeparator = (separator?: string) =>
  separator?.replace(/['\u2032]/, STORED_APOSTROPHE);

/** NaN for everything that is no number, an empty text included. */
export function toNumber(value: unknown) {
  if (typeof value === 'number') return value;
  return typeof value === 'string' && value.trim() ? Number(value) : Number.NaN;
}

/** Rounds to `most` decimals. Very small and very large numbers keep their first digits instead. */
export function fixToMaxDecimals<Value>(value: Value, most = 0) {
  if (typeof value !== 'number' || !Number.isFinite(value)) return value;
  return String(value).includes('e')
    ? Number(value.toPrecision(Math.min(most + 1, 100)))
    : Number(roundToText(value, most));
}

/** If `decimals` is -1, the number keeps all its decimals. */
export function writeNumber(value: number, format: MetricFormat, decimals = -1) {
  if (!Number.isFinite(value)) return value < 0 ? '-∞' : '∞';
  const { decimalSeparator = '.', thousandsSeparator = '' } = format;
  return formatNumber(decimals < 0 ? toPlainText(value) : roundToText(value, decimals), {
    decimalSeparator,
    groupSeparator: thousandsSeparator.replace(STORED_APOSTROPHE, "'"),
  });
}

/** Without a fixed number of decimals, money is shown as 4.50 or 4, but never as 4.5. */
export function countMoneyDecimals(
  amount: number,
  { decimalPlaces = -1, maxDecimalPlaces = 0 }: MetricFormat,
) {
  if (decimalPlaces >= 0 || maxDecimalPlaces < 2) return decimalPlaces;
  const [, decimals] = toPlainText(Number(fixToMaxDecimals(amount, maxDecimalPlaces))).split('.');
  return decimals?.length === 1 ? 2 : decimalPlaces;
}

/** "(1)" puts the number into parentheses, in place of its minus. */
export const applyNegativeNumberPattern = (text: string, pattern = '-1') =>
  pattern.replace('1', () => text.replace('-', ''));

/** A number that is rounded to 0 isn't negative. */
const isWrittenNegative = (text: string) => text.startsWith('-') && /[1-9∞]/.test(text);

/** Applies the pattern for negative numbers. A number that is rounded to 0 loses its minus. */
export function applySign(text: string, pattern?: string) {
  return isWrittenNegative(text)
    ? applyNegativeNumberPattern(text, pattern)
    : text.replace(/^-/, '');
}

/** If a format follows the user's preferences, the user's language sets the position of the currency. */
export const orderCurrencyPattern = (
  pattern: string,
  { isUseCompDefaults = true }: MetricFormat,
) => (isUseCompDefaults ? pattern.replace('$1', () => getSignPattern('currency')) : pattern);

export function applyCurrencyPattern(text: string, format: MetricFormat) {
  const {
    positiveCurrencyFormat = '$1',
    negativeCurrencyFormat = '-$1',
    currencySymbol = '',
  } = format;
  const pattern = isWrittenNegative(text) ? negativeCurrencyFormat : positiveCurrencyFormat;
  return orderCurrencyPattern(pattern, format)
    .replace('1', () => text.replace('-', ''))
    .replace('$', () => currencySymbol);
}

/** Formats hours as 7.50 or 7:30. Incomplete minutes are cut off, as on a time card. */
export function formatTimeValue(value: unknown, format: MetricFormat) {
  const hours = toNumber(value);
  if (Number.isNaN(hours)) return format.nullValue ?? '';
  const { isTimeDecimal, decimalPlaces = -1, negativeNumberFormat } = format;
  if (isTimeDecimal || !Number.isFinite(hours)) {
    const text = writeNumber(hours, format, decimalPlaces < 0 ? 2 : decimalPlaces);
    return applySign(text, negativeNumberFormat);
  }
  // As a binary number, 8.2 hours are slightly less than 492 minutes. Rounding first keeps the last one.
  const minutes = Math.floor(Math.round(Math.abs(hours) * 360_000) / 6000);
  const text = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
  return applySign(hours < 0 ? `-${text}` : text, negativeNumberFormat);
}
