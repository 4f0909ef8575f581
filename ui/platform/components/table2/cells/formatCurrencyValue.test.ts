/*
 * Checks the texts that amounts turn into, for numbers and for texts in either notation. The
 * user's locale is set first, because the formatter falls back on it wherever a case has no
 * settings.
 */
import { User } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { type CurrencyValueSettings, formatCurrencyValue } from './formatCurrencyValue';

test('money is written as the user has it, whatever mark its text has', () => {
  User.set({ locale: { currency_symbol: '$', decimal_separator: '.', group_separator: ',' } });
  const euro = {
    currencyPosition: 'right',
    currencySymbol: 'EUR',
    decimalSeparator: ',',
    groupSeparator: '.',
  };
  // In '1.234,50' the comma comes last and once, so it marks the decimals. Surplus decimals are
  // cut, not rounded: .899 becomes .89.
  const cases: [unknown, CurrencyValueSettings | undefined, string][] = [
    [1234.5, undefined, '$1,234.50'],
    [-1234567.899, undefined, '$-1,234,567.89'],
    ['1,234.50', undefined, '$1,234.50'],
    ['1.234,50', undefined, '$1,234.50'],
    ['1,234,567', undefined, '$1,234,567.00'],
    ['.5', undefined, '$0.50'],
    ['12,5', euro, '12,50 EUR'],
    [1234, { currencyPosition: 'none', decimalLength: 0 }, '1,234.'],
    [0, undefined, '-'],
    [null, undefined, '-'],
    ['on request', undefined, 'on request'],
  ];
  for (const [value, settings, text] of cases) {
    expect([value, formatCurrencyValue(value, settings)]).toEqual([value, text]);
  }
});
