import { User } from '@tovu/runtime';
import { addCurrency } from '../../../core/numbers/currencyUtils';
import { isNumericText, toPlainText } from '../../../core/numbers/numberUtils';

export interface CurrencyValueSettings {
  /** The side of the currency symbol, by default as in the user's language. Other texts hide the symbol. */
  currencyPosition?: 'left' | 'right' | (string & {});
  decimalLength?: number;
  /** By default, the currency symbol and the separators are those of the user's settings. */
  currencySymbol?: string;
  decimalSeparator?: string;
  groupSeparator?: string;
}

/** Formats an amount for a table, or "-" for 0 and no value. A text can have either decimal separator. */
export function formatCurrencyValue(
  value: unknown,
  {
    currencyPosition,
    decimalLength = 2,
    currencySymbol = User.locale?.currency_symbol ?? '',
    decimalSeparator = User.locale?.decimal_separator ?? '.',
    groupSeparator = User.locale?.group_separator ?? ',',
  }: CurrencyValueSettings = {},
) {
  if (!value) return '-';
  const text = typeof value === 'number' ? toPlainText(value) : toPointNotation(String(value));
  if (!isNumericText(text)) return String(value);
  const [whole = '', fraction = ''] = text.split('.');
  const grouped = (whole || '0').replace(/\B(?=(\d{3})+$)/g, () => groupSeparator);
  const amount =
    grouped + decimalSeparator + fraction.slice(0, decimalLength).padEnd(decimalLength, '0');
  if (!currencyPosition) return addCurrency(amount, currencySymbol);
  if (currencyPosition === 'left') return currencySymbol + amount;
  return currencyPosition === 'right' ? `${amount} ${currencySymbol}` : amount;
}

/** The last separator in a text is the decimal one, unless it occurs twice. */
function toPointNotation(text: string) {
  const place = Math.max(text.lastIndexOf('.'), text.lastIndexOf(','));
  const sign = text[place];
  const isDecimal = sign !== undefined && text.indexOf(sign) === place;
  const withoutSigns = (part: string) => part.replace(/[.,\s]/g, '');
  if (!isDecimal) return withoutSigns(text);
  return `${withoutSigns(text.slice(0, place))}.${withoutSigns(text.slice(place + 1))}`;
}
