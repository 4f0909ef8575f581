import { User } from '@tovu/runtime';
import { getCurrencyByCode } from '../../../core/numbers/currencyUtils';

/** The currency's code or symbol before amounts in a chart, depending on the user's settings. */
export function getCurrencyPrefix(code?: string | null) {
  const { use_currency_code, currency_code, currency_symbol = '' } = User.locale ?? {};
  if (!use_currency_code) return getCurrencyByCode(code)?.symbol ?? currency_symbol;
  const shown = code || currency_code;
  return shown ? `${shown} ` : '';
}
