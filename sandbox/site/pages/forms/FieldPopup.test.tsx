/*
 * Checks in a browser that FieldPopup keeps text typed during a save and stays open for it. The
 * test holds the first save open, types on, lets the save finish, and then saves again.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CUSTOM_FORM_FIELD_TYPE } from '../../../../ui/platform/forms/customForms/customFormTypes';
import { FieldPopup } from './FieldPopup';

test('what is typed while the value is being saved waits for the next save', async () => {
  const field = {
    id: 3,
    type: CUSTOM_FORM_FIELD_TYPE.CHAR,
    label: 'Full name',
    renderType: 'INPUT',
    disabled: false,
    size: { width: 200, height: 20 },
    position: { x: 0, y: 0 },
  };
  const close = vi.fn();
  const { promise: firstAnswer, resolve } = Promise.withResolvers<void>();
  // The first call waits for `resolve`. Later calls return undefined, so the second save finishes
  // at once.
  const onSave = vi.fn().mockReturnValueOnce(firstAnswer);
  await render(<FieldPopup field={field} onSave={onSave} close={close} />);
  const name = page.getByRole('textbox', { name: 'Full name' });
  const save = page.getByRole('button', { name: 'Save' });
  await userEvent.fill(name, 'Zoë');
  await save.click();
  // Makes sure that the first save has passed validation before more is typed; otherwise the new
  // text could be part of it.
  await expect.element(save).toHaveAttribute('aria-busy', 'true');
  await userEvent.fill(name, 'Zoë Novak');
  resolve();
  await expect.element(save).toHaveAttribute('aria-busy', 'false');
  await expect.element(name).toHaveValue('Zoë Novak');
  expect(close).not.toHaveBeenCalled();

  await save.click();
  await expect.poll(() => close.mock.calls.length).toBe(1);
  expect(onSave.mock.calls).toEqual([['Zoë'], ['Zoë Novak']]);
});
