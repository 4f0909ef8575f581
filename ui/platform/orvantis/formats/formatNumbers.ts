import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { roundToText, toPlainText } from '../../core/numbers/numberUtils';
import { getSignPattern } from '../../core/numbers/signPatterns';
import type { MetricFormat } from '../contract/tableRecords';

/** As formats are stored: some readers of the records take an apostrophe for the end of a text. */
const STORED_APOSTROPHE = '&#39;';

export const toStoredSeparator = (separator?: string) =>
  separator?.replace(/['\u2032]/, STORED_APOSTROPHE);

/** NaN for everything that is no number, an empty text included. */
export function toNumber(value: unknown) {
  if (typeof value === 'number') return value;
  return typeof value === 'string' && value.trim() ? Number(value) : Number.NaN;
}

/** Very small and very large numbers keep their first digits instead. */
export function fixToMaxDecimals<Value>(value: Value, most = 0) {
  if (typeof value !== 'number' || !Number.isFinite(value)) return value;
  return String(value).includes('e')
    ? Number(value.toPrecision(Math.min(most + 1, 100)))
    : Number(roundToText(value, most));
}

/** With -1 decimals, as many as the value has. */
export function writeNumber(value: number, format: MetricFormat, decimals = -1) {
  if (!Number.isFinite(value)) return value < 0 ? '-∞' : '∞';
  const { decimalSeparator = '.', thousandsSeparator = '' } = format;
  return formatNumber(decimals < 0 ? toPlainText(value) : roundToText(value, decimals), {
    decimalSeparator,
    groupSeparator: thousandsSeparator.replace(STORED_APOSTROPHE, "'"),
  });
}

/** Where an amount has as many decimals as it needs, it still has whole cents: 4.50, but 4. */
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

/** What is written as 0 isn't negative. */
const isWrittenNegative = (text: string) => text.startsWith('-') && /[1-9∞]/.test(text);

/** Also takes the minus off a number that is rounded to 0. */
export function applySign(text: string, pattern?: string) {
  return isWrittenNegative(text)
    ? applyNegativeNumberPattern(text, pattern)
    : text.replace(/^-/, '');
}

/** What follows the company has the currency where the user's language puts it. */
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

/** Hours, decimal or as 7:30. Minutes are cut, as on a time card. */
export function formatTimeValue(value: unknown, format: MetricFormat) {
  const hours = toNumber(value);
  if (Number.isNaN(hours)) return format.nullValue ?? '';
  const { isTimeDecimal, decimalPlaces = -1, negativeNumberFormat } = format;
  if (isTimeDecimal || !Number.isFinite(hours)) {
    const text = writeNumber(hours, format, decimalPlaces < 0 ? 2 : decimalPlaces);
    return applySign(text, negativeNumberFormat);
  }
  // 8.2 hours are a hair less than 492 minutes, and cutting would lose one.
  const minutes = Math.floor(Math.round(Math.abs(hours) * 360_000) / 6000);
  const text = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
  return applySign(hours < 0 ? `-${text}` : text, negativeNumberFormat);
}
