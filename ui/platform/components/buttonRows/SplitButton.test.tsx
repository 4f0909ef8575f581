/*
 * Runs one scenario against both looks of the split button: click the main action, open and close
 * the menu, pick an entry, then disable everything. The steps build on each other, as the menu has
 * to be closed again before the next click on its button opens it.
 */
import { User } from '@tovu/runtime';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StyledButton } from '../buttons/StyledButton';
import { SplitButton } from './SplitButton';

// The two looks add different endings to the same trackingId, so the ids also prove which of them
// was rendered.
test.each([
  ['modern', ['ENABLE_VISUAL_REFRESH_STYLES'], 'approve-main-btn', 'approve-popover-btn'],
  ['classic', [], 'approve-button', 'approve-popover'],
])('the menu of a %s split button opens, acts and closes', async (_, toggles, mainId, toggleId) => {
  // Must come before the render, which is when the look is chosen.
  User.set({ company: { toggles } });
  const [onApprove, onLock, onRowClick] = [vi.fn(), vi.fn(), vi.fn()];
  const mount = (isDisabled: boolean) => (
    // biome-ignore lint/a11y/useKeyWithClickEvents: stands for a table row that opens on a click.
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a table row that opens on a click.
    <div onClick={onRowClick}>
      <SplitButton label="Approve" trackingId="approve" onClick={onApprove} isDisabled={isDisabled}>
        <StyledButton label="Approve and lock" onClick={onLock} />
        <SplitButton.Separator />
        <StyledButton label="Send back" disabled />
      </SplitButton>
    </div>
  );
  const screen = await render(mount(false));
  const main = page.getByRole('button', { name: 'Approve' });
  const toggle = page.getByRole('button', { name: 'More actions' });
  await expect.element(main).toHaveAttribute('data-tracking-id', mainId);
  await expect.element(toggle).toHaveAttribute('data-tracking-id', toggleId);

  await main.click();
  expect(onApprove).toHaveBeenCalledOnce();
  // A locator is looked up anew at each use, so it can be made before the menu exists.
  const menu = page.getByRole('menu', { name: 'More actions' });
  await toggle.click();
  await expect.element(menu).toBeVisible();
  await toggle.click();
  await expect.element(menu).not.toBeInTheDocument();

  await toggle.click();
  await page.getByRole('menuitem', { name: 'Approve and lock' }).click();
  expect(onLock).toHaveBeenCalledOnce();
  await expect.element(menu).not.toBeInTheDocument();
  // By now the main button, the menu's button and a menu entry have been clicked, and none of
  // these clicks may reach the row.
  expect(onRowClick).not.toHaveBeenCalled();

  await screen.rerender(mount(true));
  await expect.element(main).toBeDisabled();
  await expect.element(toggle).toBeDisabled();
});
