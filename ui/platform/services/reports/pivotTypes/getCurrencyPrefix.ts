import { User } from '@tovu/runtime';
import { getCurrencyByCode } from '../../../core/numbers/currencyUtils';

/** What stands before amounts of money in a chart: as the user has it, a code or a sign. */
export function getCurrencyPrefix(code?: string | null) {
  const { use_currency_code, currency_code, currency_symbol = '' } = User.locale ?? {};
  if (!use_currency_code) return getCurrencyByCode(code)?.symbol ?? currency_symbol;
  const shown = code || currency_code;
  return shown ? `${shown} ` : '';
}
