/*
 * Drives the number fields in a real browser, as a user would, and checks both the text shown and
 * the calls of onChange. A typical test renders a field with renderInput, enters it, presses keys
 * and leaves it. Texts and calls are compared separately because a field may reformat its text
 * without telling a new value. The counts assume that the shared onChange has no calls when a test
 * begins.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { ERROR_CODE } from '../../LibraryConstants';
import { onChange, renderInput } from '../masked/renderInput';
import { CurrencyInputControl } from './CurrencyInputControl';
import { DecimalInput } from './DecimalInput';
import { NumInput, type NumInputProps } from './NumInput';

const ENGLISH = { decimal_separator: '.', group_separator: ',' };
// The expected texts, such as 12.50, depend on these settings.
beforeEach(() => {
  User.set({ locale: ENGLISH });
  Config.set({ separator: '.' });
});

test('a field that one only passes through changes nothing', async () => {
  // The value is below the minimum of 5 but stays, since nothing was typed. 1.005.toFixed(2) would
  // give 1.00, so 1.01 also shows that rounding follows the decimal digits.
  const { field, enter, leave } = await renderInput(NumInput, { value: 1.005, min: 5 });
  enter();
  await leave();
  expect(field.value).toBe('1.01');
  expect(onChange).not.toHaveBeenCalled();
});

test('a number is as it was typed until the field is left, and its bounds count then', async () => {
  const { field, enter, leave } = await renderInput(NumInput, { min: 10, max: 50 });
  enter();
  // The comma counts as a decimal separator although the locale uses a point.
  await userEvent.keyboard('12,5');
  expect(field.value).toBe('12,5');
  await leave();
  expect(field.value).toBe('12.50');
  // 1 is told although it is below the minimum. "12," adds no call, as the number is still 12, and
  // neither does leaving.
  expect(onChange.mock.calls.map(([value]) => value)).toEqual([1, 12, 12.5]);

  // An emptied field takes the allowed number that is nearest to 0, here the minimum of 10.
  enter();
  await userEvent.keyboard('{Control>}a{/Control}{Backspace}');
  await leave();
  expect(field.value).toBe('10.00');
  expect(onChange.mock.calls.slice(3)).toEqual([
    [null, 'rate'],
    [10, 'rate'],
  ]);
});

test('a number can be typed though its owner keeps it as text', async () => {
  const KeptAsText = ({ onChange: tell, ...props }: NumInputProps) => (
    <NumInput {...props} onChange={(value) => tell?.(String(value) as unknown as number)} />
  );
  const { field, enter, leave } = await renderInput(KeptAsText, {});
  enter();
  await userEvent.keyboard('12.5');
  await leave();
  expect(field.value).toBe('12.50');
  // "12." must survive as typed on the way to 12.5, and it causes no call.
  expect(onChange.mock.calls.map(([value]) => value)).toEqual(['1', '12', '12.5']);
});

test('a form that is submitted by key has the number that waits for its field to be left', async () => {
  const { field, enter, leave } = await renderInput(NumInput, {
    value: 20,
    max: 50,
    isApplyChangeOnBlur: true,
    isDisablePaste: true,
  });
  enter(2);
  // Backspace turns 20 into 2, the disabled paste adds nothing, and 4 makes it 24.
  await userEvent.keyboard('{Backspace}{Control>}v{/Control}4');
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  await leave();
  // The number has to arrive before the submit, and leaving afterwards must not tell it again.
  expect(onChange.mock.calls).toEqual([[24, 'rate'], ['submitted']]);
  expect(field.value).toBe('24.00');
});

test('a free decimal tells zero and half a number as texts', async () => {
  const { field, enter, leave } = await renderInput(DecimalInput, { value: 2 });
  enter();
  await userEvent.keyboard('.50{Control>}a{/Control}0.');
  await leave();
  expect(field.value).toBe('0.');
  await userEvent.clear(page.getByLabelText('Rate'));
  // 2.5 is told once, since the last 0 of 2.50 doesn't change the number.
  expect(onChange.mock.calls.map(([value]) => value)).toEqual([2.5, '0', '0.', '']);
});

test('an amount has to lie between its bounds', () => {
  const validate = (value: unknown, props = {}) => CurrencyInputControl.validate({ value, props });
  // No maximum is given, so 9.1e12 can only break a default one.
  expect([9.1e12, -9.1e12, 5, null].map((value) => validate(value, { min: 6 }))).toEqual([
    [ERROR_CODE.MAX_VALUE_VIOLATION],
    [ERROR_CODE.MIN_VALUE_VIOLATION],
    [ERROR_CODE.MIN_VALUE_VIOLATION],
    null,
  ]);
});
