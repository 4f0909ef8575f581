/*
 * Checks which prefix amounts of one currency get in charts and in the explorer, and which request
 * loads their formats. The tests share one registry and the global `User.locale`, which
 * `showCodes` replaces, so each test of prefixes calls it before reading one.
 */
import { User } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { fakeService } from '../../../core/http/fakeService';
import { getCurrencyPrefix } from './getCurrencyPrefix';
import { PivotTypeRegistry } from './PivotTypeRegistry';

const registry = PivotTypeRegistry.getInstance();

const showCodes = (use_currency_code: boolean) =>
  User.set({ locale: { use_currency_code, currency_code: 'USD', currency_symbol: '$' } });

// The code follows the last underscore: without one, `lastIndexOf` gives -1 and the slice from 0
// keeps all of "EUR".
test.each([
  ['Currency', 'EUR', 'EUR ', 'EUR', '€'],
  ['AssetTypeCurrency', 'EUR', 'EUR ', 'EUR', '€'],
  ['TACounterByCurrency', 'OT_EUR', 'EUR', 'EUR', '€'],
  ['PayCategoryByCurrency', 'EUR', 'EUR', 'EUR', '€'],
  ['Currency', 'constructor', null, null, null],
  ['TACounterByCurrency', 'OT_', null, null, null],
])('a column of the type %s for %s has its own currency', (name, id, inChart, inExplorer, sign) => {
  const type = registry.findByType(name);
  showCodes(true);
  expect(type?.getChartMetricPrefix(id, 'SUM')).toBe(inChart);
  // A count isn't an amount of money, so COUNT returns null before the currency is looked up.
  expect(type?.getChartMetricPrefix(id, 'COUNT')).toBeNull();
  expect(type?.getInsightsExplorerPrefix(id)).toBe(inExplorer);
  showCodes(false);
  expect(type?.getChartMetricPrefix(id, 'SUM')).toBe(sign);
  expect(type?.getInsightsExplorerPrefix(id)).toBe(sign);
});

test('only known types are found', () => {
  expect(registry.findByType('')).toBeNull();
  expect(registry.findByType()).toBeNull();
  expect(registry.findByType('Hours')).toBeUndefined();
  // A `Map` finds only its own entries, whereas a plain object would return its inherited
  // constructor.
  expect(registry.findByType('constructor')).toBeUndefined();
});

test('its formats are those of money in that currency', async () => {
  const item = { type: 'MONEY', value: '#,##0' };
  const requests = fakeService(() => Response.json({ items: [item] }));
  const type = registry.findByType('PayCategoryByCurrency');
  // In "REG_CAD" the underscore is at 3, so the slice from 4 requests CAD.
  expect(await type?.getAvailableColumnFormats('REG_CAD')).toEqual({
    items: [{ ...item, rowKey: 0 }],
  });
  const { searchParams } = new URL(requests[0]?.url ?? '');
  expect(Object.fromEntries(searchParams)).toMatchObject({ type: 'MONEY', currency_code: 'CAD' });
});

test('money without a type of its own has the usual prefix', () => {
  showCodes(true);
  expect([getCurrencyPrefix(), getCurrencyPrefix('EUR')]).toEqual(['USD ', 'EUR ']);
  showCodes(false);
  // `??` replaces only a missing symbol, so "nobody" gets the user's "$" but "XXX" keeps its own.
  expect(['', 'EUR', 'nobody', 'XXX'].map(getCurrencyPrefix)).toEqual(['$', '€', '$', '']);
});
