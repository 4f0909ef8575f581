/*
 * Checks in a browser what the list of password rules shows and what its live region announces,
 * first with one rule whose state changes and then without rules.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { PasswordMessages } from './PasswordMessages';
import { PasswordMessageStatus } from './passwordMessageStatus';

const { ERROR, SUCCESS } = PasswordMessageStatus;

test('each rule tells whether it is met, and its markup does no harm', async () => {
  // The bold tag has to survive, while the handler on the image must not reach the page.
  const text = '<b>8</b> characters<img src="" onerror="document.title=1">';
  const mount = (type: typeof ERROR | typeof SUCCESS) => (
    <PasswordMessages isInformationHidden messages={[{ type, text }]} />
  );
  const screen = await render(mount(ERROR));
  const item = screen.getByRole('listitem');
  await expect.element(item).toHaveClass('m-error');
  await expect.element(item.getByText('8')).toBeVisible();
  expect(item.element().querySelector('[onerror]')).toBeNull();
  // The element is looked up once, so the region has to stay in place when the rule changes.
  const spoken = screen.container.querySelector('[aria-live]');
  await expect.poll(() => spoken?.textContent).toBe('Not met: 8 characters');
  await screen.rerender(mount(SUCCESS));
  await expect.element(item).toHaveClass('m-success');
  await expect.poll(() => spoken?.textContent).toBe('Met: 8 characters');
});

test('what holds for every password can be left out', async () => {
  const screen = await render(<PasswordMessages />);
  // The hint is also in the live region, hence first().
  await expect.element(screen.getByText(/Your last 24 passwords/).first()).toBeVisible();
  await screen.rerender(<PasswordMessages isInformationHidden />);
  expect(screen.container.innerHTML).toBe('<span class="c-password-messages"></span>');
});
