/*
 * Types into plain inputs with "data-mask" and compares their text before and after they lose
 * focus, then checks how the registry creates masks and refuses unknown types.
 */
import { Config, User } from '@tovu/runtime';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { DataMaskListener } from './DataMaskListener';
import { FormatterRegistry } from './FormatterRegistry';

test('plain inputs are masked as their attributes tell', async () => {
  Config.set({ ampm: false, dateFormat: 'MM/DD/YYYY', separator: '.' });
  User.set({ locale: {} });
  DataMaskListener.start();
  // Waits for the code of the masks, which is loaded with the first input that needs it.
  await import('./markedInputs');
  const form = document.createElement('form');
  document.body.append(form);
  const type = async (markup: string, keys: string) => {
    form.innerHTML = markup;
    const [input] = form.getElementsByTagName('input');
    input?.focus();
    // The mask is attached asynchronously after the focus. Until then "x" appears in the input, so
    // this clears it and tries again until the letter is refused.
    await vi.waitFor(async () => {
      if (input) input.value = '';
      await userEvent.keyboard('x');
      expect(input?.value).toBe('');
    });
    await userEvent.keyboard(keys);
    const typed = input?.value;
    input?.blur();
    return [typed, input?.value];
  };
  // The "a" is refused, and so is the "0", since 120 exceeds 50. Leaving adds the second decimal.
  expect(await type('<input data-mask="numeric" data-mask-max="50">', '12a0.5')).toEqual([
    '12.5',
    '12.50',
  ]);
  // No month starts with 4, so it becomes "04". The unfinished year stays as typed.
  expect(await type('<input data-mask="date">', '4152')).toEqual(['04/15/2', '04/15/2']);
  expect(await type('<input data-mask="time">', '95')).toEqual(['09:5', '09:50']);
  expect(await type('<input data-mask="bulk">', '0130')).toEqual(['01:30', '01:30']);
  expect(await type('<input data-mask="pattern" data-mask-pattern="00-00">', '123')).toEqual([
    '12-3',
    '12-3',
  ]);
  form.remove();
});

test('masks are made by their kind', () => {
  expect(FormatterRegistry.create('CURRENCY').toGroupedString(1234.5, true)).toBe('1234.50');
  // The cast gets an unknown type past the compiler to reach the runtime check.
  expect(() => FormatterRegistry.create('COLOR' as 'TIME')).toThrow(
    "Formatter for type 'COLOR' not found",
  );
});
