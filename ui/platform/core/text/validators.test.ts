/*
 * Checks the bound validators, the removal of repeated errors and the masking rule for phone
 * numbers. A bound validator either hands the value on to `next` or answers with its own error, so
 * a mock stands in for `next` to show which way was taken.
 */
import { expect, test, vi } from 'vitest';
import {
  distinctErrors,
  fetchIsCanMask,
  getValueExceedMaxValidator,
  getValueLessMinValidator,
} from './validators';

test.each([
  [getValueExceedMaxValidator(10), 10, 11],
  [getValueLessMinValidator(10), 10, 9],
])('a bound leaves what it allows to the next check', (validate, allowed, refused) => {
  const next = vi.fn(() => ['next']);
  expect(validate(allowed, { id: 1 }, next)).toEqual(['next']);
  expect(next).toHaveBeenCalledWith(allowed, { id: 1 });
  // The bound as a text is refused as well: `isNumber` has to accept the value before it is
  // compared.
  for (const value of [refused, String(allowed), null, Number.NaN]) {
    expect(validate(value, {}, next)).toEqual([expect.stringMatching(/than allowed/)]);
  }
});

test('repeated errors are dropped where code and field are known', () => {
  const error = { errorCode: 'a', fieldName: 'b' };
  const errors = [error, { ...error }, { errorCode: 'a' }, { errorCode: 'a' }, { fieldName: 'b' }];
  expect(distinctErrors(errors)).toEqual(errors.toSpliced(1, 1));
});

test('a number of a masked phone type can not be masked', () => {
  const types = [{ id: 1, _access: { masked: true } }, { id: 2 }];
  const canMask = (type?: number) => fetchIsCanMask(types, { primary_number: { type } });
  // Type 3 isn't in the list, so `find` returns undefined and the number counts as maskable.
  expect([canMask(1), canMask(2), canMask(3)]).toEqual([false, true, true]);
  expect(fetchIsCanMask(types, {})).toBe(true);
});
