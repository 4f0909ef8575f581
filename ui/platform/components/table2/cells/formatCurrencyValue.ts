import { User } from '@tovu/runtime';
import { addCurrency } from '../../../core/numbers/currencyUtils';
import { isNumericText, toPlainText } from '../../../core/numbers/numberUtils';

export interface CurrencyValueSettings {
  /** Where the symbol stands, by default as in the user's language; none is shown for other words. */
  currencyPosition?: 'left' | 'right' | (string & {});
  decimalLength?: number;
  /** The user's own where they are missing. */
  currencySymbol?: string;
  decimalSeparator?: string;
  groupSeparator?: string;
}

/** Money in a table: cut to its decimals, and "-" for nothing. A text can have either decimal mark. */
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

/** The last sign in a text is the decimal one, unless it occurs twice. */
function toPointNotation(text: string) {
  const place = Math.max(text.lastIndexOf('.'), text.lastIndexOf(','));
  const sign = text[place];
  const isDecimal = sign !== undefined && text.indexOf(sign) === place;
  const withoutSigns = (part: string) => part.replace(/[.,\s]/g, '');
  if (!isDecimal) return withoutSigns(text);
  return `${withoutSigns(text.slice(0, place))}.${withoutSigns(text.slice(place + 1))}`;
}
