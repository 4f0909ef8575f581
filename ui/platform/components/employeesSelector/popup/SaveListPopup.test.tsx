/*
 * Runs the popup in a real browser against a spied service whose first call fails and whose second
 * succeeds. It checks that the name sent, the name in the field and the name reported stay
 * consistent throughout.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SavedEmployeeListService } from '../../../services/selectorLists/SavedEmployeeListService';
import { SaveListPopup } from './SaveListPopup';

test('a list has the name that stands there while it is saved, and a failure keeps it', async () => {
  let fail = () => {};
  // The first call stays pending until fail() is called, which gives the test time to act during
  // saving. Before that call, fail does nothing.
  const create = vi.spyOn(SavedEmployeeListService, 'create').mockImplementationOnce(
    () =>
      new Promise((_, reject) => {
        fail = () => reject(new Error('No answer'));
      }),
  );
  const [onSaved, close] = [vi.fn(), vi.fn()];
  const screen = await render(
    <SaveListPopup selectionId={7} onSuccessSaveList={onSaved} close={close} />,
  );
  // The field sits in an inert container during saving, which hides it from role queries without
  // includeHidden.
  const name = screen.getByRole('textbox', { name: 'Name', includeHidden: true });
  const save = screen.getByRole('button', { name: 'Save', exact: true });
  await name.fill('Crew');
  await userEvent.keyboard('{Enter}');
  await expect.element(save).toHaveAttribute('aria-busy', 'true');
  // These keystrokes must be lost, so the field still holds "Crew" after the failure.
  await userEvent.keyboard(' of 2027');
  expect(close).not.toHaveBeenCalled();

  fail();
  await expect.element(screen.getByText(/may already be saved/)).toBeVisible();
  await expect.element(name).toHaveValue('Crew');
  create.mockResolvedValueOnce();
  await name.fill('Crew of 2027');
  await save.click();
  await expect.poll(() => close).toHaveBeenCalled();
  expect(create.mock.calls.map(([, { name }]) => name)).toEqual(['Crew', 'Crew of 2027']);
  expect(onSaved).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('Crew of 2027'));
});
