/*
 * Checks how amounts and currency names read under different user settings. The functions take
 * separators, language and the user's own currency from `User.locale` at each call, so a test
 * changes `User` and calls again. `locale` has no language id; tests that depend on the language
 * add one.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { CURRENCIES } from './currencies';
import {
  formatCurrency,
  formatEEMoney,
  formatMoney,
  getCurrenciesForSelect,
  getCurrencyCodeById,
  getCurrencyCodeOrSymbol,
  getCurrencyName,
} from './currencyUtils';
import { formatPercent } from './numberFormatUtils';

const locale = {
  decimal_separator: '.',
  group_separator: ',',
  currency_symbol: 'C$',
  currency_code: 'CAD',
  employee_currency_code: 'GBP',
};
// Tests replace the locale, so each one starts from the same settings.
beforeEach(() => User.set({ locale }));

test('amounts follow the settings of the user at that moment', () => {
  expect(formatMoney(1234.5, 'EUR')).toBe('€1,234.50');
  User.set({ locale: { ...locale, decimal_separator: ',', group_separator: '.' } });
  expect(formatMoney(1234.5, 'EUR')).toBe('€1.234,50');
  User.set({ locale: { ...User.locale, use_currency_code: true } });
  expect(formatMoney(1234.5, 'EUR')).toBe('EUR 1.234,50');
});

// A code that isn't known, or none, falls back to the user's own symbol. "constructor" is among
// them because a plain lookup would find the inherited member. XXX is known but has no symbol, so
// the bare amount remains.
test.each([
  [0, 'USD', '$0.00'],
  [-12.5, 'USD', '$-12.50'],
  [5, 'IRR', '﷼ 5.00'],
  [5, 'XXX', '5.00'],
  [5, undefined, 'C$5.00'],
  [5, 'constructor', 'C$5.00'],
  [null, 'USD', null],
  [undefined, 'USD', undefined],
])('%s in %s is %s', (value, code, text) => {
  expect(formatMoney(value, code)).toBe(text);
});

test.each([
  ['en-US', '€-12.50', '25%'],
  ['de-DE', '-12.50_€', '25_%'],
  ['fr-CA', '-12.50_€', '25_%'],
  ['pl-PL', '-12.50_€', '25%'],
  ['nl-NL', '€_-12.50', '25%'],
  ['tr-TR', '€-12.50', '%25'],
  ['ps-PS', '€-12.50', '25%'],
])('in %s amounts read %s and shares %s', (id, amount, share) => {
  User.set({ locale: { ...locale, id } });
  const texts = [formatMoney(-12.5, 'EUR'), formatPercent(25)];
  // Makes the space visible as "_", whichever kind of space the pattern uses.
  expect(texts.map((text) => text.replace(/\s/, '_'))).toEqual([amount, share]);
});

test('the currency behind an amount is set off once, and nothing is where there is none', () => {
  User.set({ locale: { ...locale, id: 'de-DE', use_currency_code: true } });
  // A code carries a trailing space for use before an amount; behind the amount there is a single
  // no-break space instead.
  expect(formatMoney(5, 'EUR')).toBe('5.00\u00a0EUR');
  User.set({ locale: { ...locale, id: 'de-DE' } });
  expect(['IRR', 'XXX'].map((code) => formatMoney(5, code))).toEqual(['5.00\u00a0﷼', '5.00']);
});

test("the user's own currency has the sign that the service gives it", () => {
  // The symbol sent for the user's own currency replaces the one in the currency table.
  User.set({ locale: { id: 'da-DK', currency_code: 'DKK', currency_symbol: 'kr.' } });
  expect(formatMoney(5, 'DKK')).toBe('5.00\u00a0kr.');
  expect(getCurrencyCodeOrSymbol('DKK')).toBe('kr.');
});

test('an employee is paid in a currency of their own', () => {
  // Uses the employee's GBP rather than the user's CAD, with no decimals and no grouping.
  expect(formatEEMoney(1000, 0, false)).toBe('£1000');
});

test('currencies are known by name, code and id', () => {
  expect(getCurrencyName('USD')).toBe('US dollar ($)');
  const options = getCurrenciesForSelect();
  expect(options.map(({ value }) => value)).toEqual(CURRENCIES.map(({ code }) => code));
  expect(options.filter(({ label }) => label.startsWith('Lang.'))).toEqual([]);
  // Without a symbol the name has no parentheses.
  expect(options[18]).toEqual({ value: 'XXX', label: 'No currency' });

  expect([getCurrencyCodeOrSymbol('EUR'), getCurrencyCodeOrSymbol('?')]).toEqual(['€', 'C$']);
  // The id is a position in `CURRENCIES`: 112 finds ZWD, 113 finds nothing and gives the user's
  // own code.
  expect([getCurrencyCodeById(112), getCurrencyCodeById(113)]).toEqual(['ZWD', 'CAD']);
  User.set({ locale: { ...locale, use_currency_code: true } });
  expect(getCurrencyName('USD')).toBe('US dollar (USD)');
  expect(getCurrencyCodeOrSymbol('EUR')).toBe('EUR');
  // Without a code the user's symbol is used, even when codes are preferred.
  expect(formatCurrency('5')).toBe('C$5');
});
