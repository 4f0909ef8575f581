import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { CURRENCIES, CURRENCIES_BY_CODE, type Currency } from './currencies';
import { addSign, getSignPattern } from './signPatterns';
import { fnum } from './userNumbers';
import './texts';

/** The currency's name with its code or symbol in parentheses. */
export function translateCurrencyName({ code, symbol }: Currency, showCode?: boolean) {
  const name = localize(`currencies.currency_${code}`);
  const mark = showCode ? code : symbol.trim();
  return mark ? `${name} (${mark})` : name;
}

export function getCurrenciesForSelect() {
  return CURRENCIES.map((currency) => ({
    label: translateCurrencyName(currency, User.locale?.use_currency_code),
    value: currency.code,
  }));
}

/** Whether a text is the code or the symbol of a currency. */
export function isCurrencyMark(text: string) {
  const isKnown =
    text === User.locale?.currency_symbol ||
    CURRENCIES.some(({ code, symbol }) => text === code || text === symbol.trim());
  return isKnown || /\p{Sc}/u.test(text);
}

/** The currency with this code. The user's own currency has the symbol that the service has sent. */
export function getCurrencyByCode(code: string | null | undefined): Currency | undefined {
  const known =
    code && Object.hasOwn(CURRENCIES_BY_CODE, code) ? CURRENCIES_BY_CODE[code] : undefined;
  const { currency_code, currency_symbol } = User.locale ?? {};
  return known && code === currency_code && currency_symbol
    ? { ...known, symbol: currency_symbol }
    : known;
}

/** The currency's name as users read it; for a code that isn't known, the code. */
export function getCurrencyName(code: string) {
  const currency = getCurrencyByCode(code);
  return currency ? translateCurrencyName(currency, User.locale?.use_currency_code) : code;
}

/** Puts the currency to an amount; a minus sign stays at the amount. */
export function formatCurrency(amount: string, code?: string | null) {
  const { use_currency_code: usesCode, currency_symbol: ownSymbol = '' } = User.locale ?? {};
  const currency = getCurrencyByCode(code);
  if (!currency) return addCurrency(amount, ownSymbol);
  return addCurrency(amount, usesCode ? `${currency.code} ` : currency.symbol);
}

/** Puts a currency's sign where the user's language has it. */
export const addCurrency = (amount: string, sign: string) =>
  addSign(amount, sign, getSignPattern('currency'));

/** Money as the user reads it; a missing value stays missing. */
export function formatMoney<T extends number | string | null | undefined>(
  value: T,
  code?: string | null,
  precision = 2,
  grouped = true,
) {
  if (value === null || value === undefined) return value as T & (null | undefined);
  return formatCurrency(fnum(value, grouped, precision), code);
}

/** Money in the employee's own currency. */
export function formatEEMoney<T extends number | string | null | undefined>(
  value: T,
  precision?: number,
  grouped?: boolean,
) {
  return formatMoney(value, User.getEECurrencyCode(), precision, grouped);
}

export function getCurrencyCodeOrSymbol(code?: string | null) {
  const currency = getCurrencyByCode(code);
  if (!currency) return User.locale?.currency_symbol;
  return User.locale?.use_currency_code ? currency.code : currency.symbol;
}

export function getCurrencyCodeById(currencyId: number) {
  return CURRENCIES[currencyId]?.code ?? User.locale?.currency_code;
}
