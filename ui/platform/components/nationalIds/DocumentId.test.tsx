/*
 * Checks in a browser how a document's number is masked, revealed and replaced. `renderInput`
 * mounts the field and hands changes to a shared `onChange` mock, whose calls `listValues` reads.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { onChange, renderInput } from '../formControls/masked/renderInput';
import { DocumentId } from './DocumentId';

const listValues = () => onChange.mock.calls.map(([value]) => value);

test('a number is hidden but for its end, and an eye shows it', async () => {
  const { field } = await renderInput(DocumentId, { value: '123456789', isCanMask: true });
  expect(field.value).toBe('*****6789');
  const eye = page.getByRole('button', { name: 'Show Rate' });
  await eye.click();
  expect(field.value).toBe('123456789');
  await eye.click();
  expect(field.value).toBe('*****6789');
});

// The last column lists every value reported so far, so each case must begin with an empty mock.
// Even with the caret at the end, "6" replaces the whole number instead of extending it.
test.each([
  ['typing', 9, 9, '61', ['6', '61']],
  ['deleting a part', 0, 5, '{Delete}', ['']],
  ['typing over a part', 0, 5, '61', ['6', '61']],
])('no part of a hidden number can be changed: %s', async (_, start, end, keys, values) => {
  const { field, enter, leave } = await renderInput(DocumentId, { value: '123456789' });
  enter();
  field.setSelectionRange(start, end);
  await userEvent.keyboard(keys);
  expect([field.value, listValues()]).toEqual([values.at(-1), values]);
  // The mask drops the typed asterisk, which leaves seven digits.
  await userEvent.keyboard('{Control>}a{/Control}9876*543');
  expect(field.value).toBe('9876543');
  await leave();
  expect([field.value, listValues().at(-1)]).toEqual(['***6543', '9876543']);
  await expect.element(page.getByRole('button', { name: 'Show Rate' })).toBeDisabled();
});

// Mounts the field empty first, so the value arrives by a rerender. Of six characters, three stay
// visible, while the longer numbers above show four.
test('a number that comes later is hidden, too', async () => {
  const { rerender } = await render(<DocumentId label="Passport" maxLength={8} />);
  await rerender(<DocumentId label="Passport" maxLength={8} value="123456" />);
  await expect.element(page.getByLabelText('Passport', { exact: true })).toHaveValue('***456');
});
