/*
 * Checks how custom field values are prepared for inputs, for the service and for sorting. The
 * formatting table pairs a value and its type with the expected result, and `toBe` tells the
 * number 4711 from the text "4711".
 */
import { expect, test } from 'vitest';
import { CustomFieldValueHelper } from './CustomFieldValueHelper';

// Values that don't fit a numeric type or a time become "", while a "CHAR" text passes unescaped.
// A currency text loses its commas but keeps its last zero.
test.each([
  ['12', 'INT', '12'],
  [12, 'NUMERIC', '12'],
  [0, 'INT', '0'],
  ['abc', 'INT', ''],
  [null, 'INT', ''],
  ['1,234.50', 'CURRENCY', '1234.50'],
  [1234.5, 'CURRENCY', '1234.5'],
  ['none', 'CURRENCY', ''],
  [undefined, 'CURRENCY', ''],
  ['4711', 'ACCOUNT', ''],
  [4711, 'ACCOUNT', 4711],
  ['2024-01-31', 'DATE', '2024-01-31'],
  ['13:30', 'TIME', '13:30'],
  ['99:99', 'TIME', ''],
  ['<b>', 'CHAR', '<b>'],
])('an input shows %s of the type %s as %s', (value, type, shown) => {
  expect(CustomFieldValueHelper.formatInputValue(value, type)).toBe(shown);
});

test('a raw value is its text', () => {
  expect(CustomFieldValueHelper.formatInputValue(12, 'ACCOUNT', true)).toBe('12');
});

test('entries for the service name their type, unless told otherwise', () => {
  // The method is called detached from its object, so it must not rely on `this`.
  const { convertFieldToPayload } = CustomFieldValueHelper;
  expect(convertFieldToPayload('a', 'CHAR', 3)).toEqual({ index: 3, value: 'a', type: 'CHAR' });
  expect(convertFieldToPayload('a', 'CHAR', 3, true)).toEqual({ index: 3, value: 'a' });
});

test('options are sorted in place, greatest first or last', () => {
  const options = [2, 3, 1].map((value) => ({ value }));
  const values = () => options.map((option) => option.value);
  // `toBe` compares identity: the same array has to come back, which is why `values` sees the new
  // order.
  expect(CustomFieldValueHelper.getSortedOptions(options)).toBe(options);
  expect(values()).toEqual([3, 2, 1]);
  CustomFieldValueHelper.getSortedOptions(options, true);
  expect(values()).toEqual([1, 2, 3]);
});

// `toBe` treats NaN as equal to itself. An unreadable amount is NaN, whereas an empty one is
// undefined.
test.each([
  ['1,234,567.5', 1234567.5],
  ['abc', Number.NaN],
  [12, 12],
  ['', undefined],
  [null, undefined],
])('the amount %s is %s', (value, amount) => {
  expect(CustomFieldValueHelper.normalizeCurrencyValue(value)).toBe(amount);
});
