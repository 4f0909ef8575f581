/*
 * Types into the identity number inputs in a browser and compares what the field shows with what
 * `onChange` was given. `renderInput` returns the field and helpers that move the focus, and the
 * calls gather in one shared mock. The last test lists every call, so it needs that mock to be
 * empty when a case begins.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { cleanup } from 'vitest-browser-react';
import { onChange, renderInput } from '../formControls/masked/renderInput';
import { CustomNationalIdNumberInput } from './CustomNationalIdNumberInput';
import { NINInput, SSNInput } from './nationalIdInputs';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';

/**
 * Keeps the first argument of each call, the value, in the order of the calls.
 */
const listValues = () => onChange.mock.calls.map(([value]) => value);

// Separators are only display. Lower-case letters turn into capitals in both the field and the
// value.
test.each([
  [SSNInput, '123456789', '123-45-6789', '123456789'],
  [NINInput, 'ab123456c', 'AB 12 34 56 C', 'AB123456C'],
])('a number is shown in groups and stored without them: %#', async (Input, keys, text, value) => {
  const { field, enter } = await renderInput(Input, {});
  enter();
  await userEvent.keyboard(keys);
  expect([field.value, listValues().at(-1)]).toEqual([text, value]);
});

test('a social security number that can’t be one brings a warning, but not while it is typed', async () => {
  const { field, enter, leave } = await renderInput(SSNInput, {});
  const isWarned = () => field.closest('.m-warning') !== null;
  enter();
  // Eight digits in a focused field count as unfinished. The ninth completes 123456789, which is
  // then judged; leaving the field judges eight digits too.
  await userEvent.keyboard('12345678');
  expect(isWarned()).toBe(false);
  await userEvent.keyboard('9');
  expect(isWarned()).toBe(true);
  await userEvent.keyboard('{Backspace}');
  expect(isWarned()).toBe(false);
  await leave();
  expect(isWarned()).toBe(true);
  await cleanup();
  // A plausible number passes as a string or as a number, and masked or empty values are not
  // judged at all.
  for (const value of ['219099998', 219099998 as never, '*****6789', '']) {
    const { field: other } = await renderInput(SSNInput, { value });
    expect(other.closest('.m-warning')).toBeNull();
    await cleanup();
  }
});

const config: NationalIdTypeConfig = {
  id: 'OTHER_1',
  display_name: 'Tax ID',
  _access: { view: true, edit: true },
  format: { type: 'NUMERIC', max_length: 5 },
};

test('a number of the company’s own kind takes its characters, up to its length', async () => {
  const { field, enter } = await renderInput(CustomNationalIdNumberInput, { config });
  expect(field.placeholder).toBe('00000');
  enter();
  await userEvent.keyboard('12ab3');
  // Continues after the first character: 9 makes 1923 and x is refused. Then 8 makes 19823, and 7
  // would exceed the five characters.
  enter(1);
  await userEvent.keyboard('9x');
  expect([field.value, field.selectionStart]).toEqual(['1923', 2]);
  await userEvent.keyboard('87');
  expect([field.value, listValues().at(-1)]).toEqual(['19823', '19823']);
});

test('a kind without a format takes any characters', async () => {
  const props = { config: { ...config, format: null } };
  const { field, enter } = await renderInput(CustomNationalIdNumberInput, props);
  enter();
  await userEvent.keyboard('G-22/31');
  expect(field.value).toBe('G-22/31');
});

test.each(['1234567890', '******7890'])(
  'a hidden %s stays so in its field, and any change begins another number',
  async (value) => {
    const { field, enter, leave } = await renderInput(CustomNationalIdNumberInput, {
      config,
      value,
      isMaskedControl: true,
    });
    enter();
    expect(field.value).toBe('******7890');
    await leave();
    expect(onChange).not.toHaveBeenCalled();
    enter();
    await userEvent.keyboard('{Backspace}12');
    // Backspace drops the whole hidden number, hence the empty value before 1 and 12.
    expect([field.value, ...listValues()]).toEqual(['12', '', '1', '12']);
    await userEvent.keyboard('345');
    await leave();
    expect([field.value, listValues().at(-1)]).toEqual(['*2345', '12345']);
  },
);
