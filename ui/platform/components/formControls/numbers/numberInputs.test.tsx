import { Config, User } from '@tovu/runtime';
import { type ComponentType, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { compose, endComposing } from '../../../core/dom/fakeInputMethod';
import { ERROR_CODE } from '../../LibraryConstants';
import { CurrencyInput } from './CurrencyInput';
import { CurrencyInputControl } from './CurrencyInputControl';
import { DecimalInput } from './DecimalInput';
import { NumInput } from './NumInput';

const onChange = vi.fn();
afterEach(() => void vi.clearAllMocks());

const ENGLISH = { decimal_separator: '.', group_separator: ',' };
beforeEach(() => {
  User.set({ locale: ENGLISH });
  Config.set({ separator: '.' });
});

/** An input whose owner keeps what it reports, and another field to go to. */
async function renderInput<Props extends { value?: unknown }>(
  Input: ComponentType<Props>,
  { value: first = null, ...props }: Partial<Props>,
) {
  const AnyInput = Input as ComponentType<object>;
  function Owner() {
    const [value, setValue] = useState(first);
    const change = (next: typeof first, name?: string) => {
      onChange(next, name);
      setValue(next);
    };
    return (
      <form
        onSubmit={(event) => {
          event.preventDefault();
          onChange('submitted');
        }}
      >
        <AnyInput label="Rate" name="rate" {...props} value={value} onChange={change} />
        <input aria-label="Note" defaultValue="55" />
        <button type="submit">Save</button>
      </form>
    );
  }
  await render(<Owner />);
  const field = page.getByLabelText('Rate').element() as HTMLInputElement;
  return {
    field,
    /** Goes to the field with the caret at a place, its end if it isn't told. */
    enter(caret = field.value.length) {
      field.focus();
      field.setSelectionRange(caret, caret);
    },
    leave: () => userEvent.click(page.getByLabelText('Note')),
  };
}

const undo = () => userEvent.keyboard('{Control>}z{/Control}');

test.each([
  ['English', ENGLISH],
  ['German', { decimal_separator: ',', group_separator: '.' }],
  ['French', { decimal_separator: ',', group_separator: '\u202f' }],
])('money groups itself under the caret: %s', async (_, locale) => {
  User.set({ locale });
  const write = (text: string) =>
    text.replace(/[.,]/g, (sign) =>
      sign === '.' ? locale.decimal_separator : locale.group_separator,
    );
  const { field, enter, leave } = await renderInput(CurrencyInput, { value: 1234.5 });
  await leave();
  await userEvent.keyboard('{Control>}ac{/Control}');
  expect(field.value).toBe(write('1,234.50'));
  enter(3);
  await userEvent.keyboard('9');
  expect([field.value, field.selectionStart]).toEqual([write('12,934.50'), 4]);
  await userEvent.keyboard('{Control>}v{/Control}');
  expect([field.value, field.selectionStart]).toEqual([write('1,295,534.50'), 7]);
  expect(onChange.mock.calls).toEqual([
    [12934.5, 'rate'],
    [1295534.5, 'rate'],
  ]);
  await undo();
  await undo();
  expect([field.value, field.selectionStart, field.selectionEnd]).toEqual([
    write('1,234.50'),
    3,
    3,
  ]);
  expect(onChange).toHaveBeenLastCalledWith(1234.5, 'rate');
});

test('an input method gives plain digits, and its letters change nothing', async () => {
  const { field, enter, leave } = await renderInput(CurrencyInput, { value: 1234.5 });
  enter(3);
  await compose('９');
  await compose('９０');
  expect(field.value).toBe('1,2９０34.50');
  await endComposing('９０');
  await vi.waitFor(() => expect(field.value).toBe('129,034.50'));
  expect(field.selectionStart).toBe(5);
  await compose('か');
  await endComposing('か');
  await vi.waitFor(() => expect(field.value).toBe('129,034.50'));
  await compose('7');
  await leave();
  expect(field.value).toBe('1,290,734.50');
  expect(onChange.mock.calls).toEqual([
    [129034.5, 'rate'],
    [1290734.5, 'rate'],
  ]);
});

test('a field that one only passes through changes nothing', async () => {
  const { field, enter, leave } = await renderInput(NumInput, { value: 1.005, min: 5 });
  enter();
  await leave();
  expect(field.value).toBe('1.01');
  expect(onChange).not.toHaveBeenCalled();
});

test('a number is as it was typed until the field is left, and its bounds count then', async () => {
  const { field, enter, leave } = await renderInput(NumInput, { min: 10, max: 50 });
  enter();
  await userEvent.keyboard('12,5');
  expect(field.value).toBe('12,5');
  await leave();
  expect(field.value).toBe('12.50');
  expect(onChange.mock.calls.map(([value]) => value)).toEqual([1, 12, 12.5]);

  // Emptied, it jumps to the nearest bound.
  enter();
  await userEvent.keyboard('{Control>}a{/Control}{Backspace}');
  await leave();
  expect(field.value).toBe('10.00');
  expect(onChange.mock.calls.slice(3)).toEqual([
    [null, 'rate'],
    [10, 'rate'],
  ]);
});

test('a form that is submitted by key has the number that waits for its field to be left', async () => {
  const { field, enter, leave } = await renderInput(NumInput, {
    value: 20,
    max: 50,
    isApplyChangeOnBlur: true,
    isDisablePaste: true,
  });
  enter(2);
  await userEvent.keyboard('{Backspace}{Control>}v{/Control}4');
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.keyboard('{Enter}');
  await leave();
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
  expect(onChange.mock.calls.map(([value]) => value)).toEqual([2.5, '0', '0.', '']);
});

test('an amount has to lie between its bounds', () => {
  const validate = (value: unknown, props = {}) => CurrencyInputControl.validate({ value, props });
  expect([9.1e12, -9.1e12, 5, null].map((value) => validate(value, { min: 6 }))).toEqual([
    [ERROR_CODE.MAX_VALUE_VIOLATION],
    [ERROR_CODE.MIN_VALUE_VIOLATION],
    [ERROR_CODE.MIN_VALUE_VIOLATION],
    null,
  ]);
});
