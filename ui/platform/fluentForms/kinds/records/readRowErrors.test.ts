/*
 * Checks which keys `readRowErrors` makes from an error's code and field name in a field called
 * "rates".
 */
import { expect, test } from 'vitest';
import { readRowErrors } from './readRowErrors';

// An error that names two rows gives two keys. An unknown code, or a field name without a row,
// gives none.
test.each([
  ['field required', 'rates_amount__2', ['2_amount']],
  ['field required', 'rates_start_date__0', ['0_start_date']],
  ['config_field_duplication', 'rates_amount__0__3', ['0_amount', '3_amount']],
  ['something else', 'rates_amount__2', []],
  ['field required', 'rates', []],
])('%s at %s', (errorCode, fieldName, keys) => {
  const errors = [{ errorCode, fieldName, fieldLabel: 'Amount' }];
  const found = readRowErrors({ type: 'field', name: 'rates', _display: { errors } });
  expect(Object.keys(found)).toEqual(keys);
});
