/*
 * Checks how a field with a fixed pattern formats, hides and reveals its number. Most tests
 * compare the shown text with the values that onChange got, because stars may be on the screen
 * while the owner has the readable number. Others render the field again with another value, as
 * when a form moves on to the next record.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cleanup, render } from 'vitest-browser-react';
import { compose, endComposing } from '../../../core/dom/fakeInputMethod';
import { onChange, renderInput } from '../masked/renderInput';
import { PatternInput } from './PatternInput';

/**
 * Nine digits and two dashes, so a number is complete at 11 characters.
 */
const pattern = '000-00-0000';
const masking = { enabled: true, canMask: true };
const listValues = () => onChange.mock.calls.map(([value]) => value);

test('a number is hidden once it is complete, and an eye shows it', async () => {
  const { field, enter } = await renderInput(PatternInput, { pattern, masking });
  expect(field.inputMode).toBe('numeric');
  enter();
  await userEvent.keyboard('12345678');
  // These are 10 characters, one short of the pattern, so the text is still readable.
  expect(field.value).toBe('123-45-678');
  await userEvent.keyboard('9');
  // Seven stars and the last four digits replace the 11 characters, but onChange gets the readable
  // number.
  expect([field.value, listValues().at(-1)]).toEqual(['*******6789', '123-45-6789']);
  const eye = page.getByRole('button', { name: 'Show Rate' });
  await expect.element(eye).toHaveAttribute('aria-pressed', 'false');
  await eye.click();
  await expect.element(eye).toHaveAttribute('aria-pressed', 'true');
  expect(field.value).toBe('123-45-6789');
});

test.each([
  ['deleting empties it', '{Backspace}', ''],
  ['a digit begins another one', '1', '1'],
])('of a hidden number no part can be changed: %s', async (_, keys, expected) => {
  // The field itself hides the first value, while the second already comes with stars. Both must
  // behave alike.
  for (const value of ['123456789', '*****6789']) {
    const { field, enter, leave } = await renderInput(PatternInput, { pattern, masking, value });
    enter();
    await leave();
    // Entering and leaving alone must not replace the value with its stars.
    expect(onChange).not.toHaveBeenCalled();
    enter();
    await userEvent.keyboard(keys);
    expect([field.value, ...listValues()]).toEqual([expected, expected]);
    // The next value needs a mock without calls and a page without the previous field.
    onChange.mockClear();
    await cleanup();
  }
});

test.each(['123456789', '*****6789'])(
  'an undo brings a hidden %s back, also once its field was left',
  async (value) => {
    const { field, enter, leave } = await renderInput(PatternInput, { pattern, masking, value });
    const stars = field.value;
    enter();
    await userEvent.keyboard('{Backspace}');
    await leave();
    await userEvent.keyboard('{Control>}z{/Control}');
    await leave();
    // The undo only brings back the stars, so the field has to remember which value they covered.
    // That value returns exactly as it was given, without dashes.
    expect([field.value, ...listValues()]).toEqual([stars, '', value]);
  },
);

test('what an input method leaves in a hidden number is no part of it', async () => {
  const { field, enter, leave } = await renderInput(PatternInput, {
    pattern,
    masking,
    value: '123456789',
  });
  enter();
  await compose('か');
  await endComposing('か');
  await leave();
  // The composed character fits no digit of the pattern, so the number stays hidden and no change
  // is told.
  expect([field.value, ...listValues()]).toEqual(['*******6789']);
});

test('a number can stay readable until its field is left', async () => {
  const { field, enter, leave } = await renderInput(PatternInput, {
    pattern,
    masking: { ...masking, isMaskingEnabledOnBlur: true },
  });
  enter();
  await userEvent.keyboard('12345');
  expect(field.value).toBe('123-45');
  await leave();
  // An incomplete number is hidden too in this mode. The dash counts among the last four
  // characters, so 123-45 becomes **3-45.
  expect([field.value, listValues().at(-1)]).toEqual(['**3-45', '123-45']);
});

test('each number that comes is shown, hidden ones as they are', async () => {
  const { rerender } = await render(
    <PatternInput label="SSN" pattern={pattern} value="*****1111" />,
  );
  const field = page.getByLabelText('SSN');
  await expect.element(field).toHaveValue('*****1111');
  // A value with stars is shown without formatting, so it gets no dashes.
  await rerender(<PatternInput label="SSN" pattern={pattern} value="*****2222" />);
  await expect.element(field).toHaveValue('*****2222');
  await rerender(<PatternInput label="SSN" pattern={pattern} value="333333333" />);
  await expect.element(field).toHaveValue('333-33-3333');
  // Some records have a number instead of a text, which the field converts before it formats it.
  await rerender(<PatternInput label="SSN" pattern={pattern} value={444444444 as never} />);
  await expect.element(field).toHaveValue('444-44-4444');
});

test('the eye that shows one number doesn’t show the next person’s', async () => {
  const mount = (value: string) => (
    <PatternInput label="SSN" pattern={pattern} masking={masking} value={value} />
  );
  const { rerender } = await render(mount('123456789'));
  // The name of the eye, "Show SSN", contains the label too, so only an exact match finds the
  // field alone.
  const field = page.getByLabelText('SSN', { exact: true });
  await page.getByRole('button', { name: 'Show SSN' }).click();
  await expect.element(field).toHaveValue('123-45-6789');
  // The same field stays mounted, so the opened eye has to close because of the new value.
  await rerender(mount('222222222'));
  await expect.element(field).toHaveValue('*******2222');
});

test('without the right to it the eye is off', async () => {
  await render(
    <>
      <PatternInput label="One" pattern={pattern} masking={{ enabled: true }} />
      <PatternInput label="Two" pattern={pattern} masking={masking} disabled />
      <PatternInput
        label="Three"
        pattern={pattern}
        masking={{ ...masking, canUnmaskDisabled: true }}
        disabled
      />
    </>,
  );
  const eyes = page.getByRole('button').elements() as HTMLButtonElement[];
  // The first lacks canMask, the second is in a disabled field, and the third may be used in spite
  // of that.
  expect(eyes.map((eye) => eye.disabled)).toEqual([true, true, false]);
});
