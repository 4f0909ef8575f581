/*
 * Clicks the icon of a link input and checks whether the browser would follow the link or the
 * component handles the click itself.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeShell, leaveFrame } from '../../../core/device/fakeShell';
import { LinkInput, type LinkInputProps } from './LinkInput';

afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Resolves to whether the link would be followed, or to `undefined` if no click reached the
 * window.
 */
async function clickIcon(props: LinkInputProps) {
  // On the window, this runs after the handlers further down, so `defaultPrevented` shows what
  // they decided. The default is then prevented in any case, to keep the test page from navigating
  // away.
  const watch = vi.fn((event: Event) => {
    const isFollowed = !event.defaultPrevented;
    event.preventDefault();
    return isFollowed;
  });
  window.addEventListener('click', watch);
  await render(<LinkInput label="Contact" {...props} />);
  await page.getByRole('link').click();
  window.removeEventListener('click', watch);
  return watch.mock.results[0]?.value;
}

test('on Android the icon of an e-mail address opens the mail composer', async () => {
  leaveFrame();
  const compose = vi.fn();
  fakeShell('android', { email: { compose } });
  const address = 'zoe@halden-voss.example';
  const isFollowed = await clickIcon({ value: address, savedValue: address, inputType: 'EMAIL' });
  // `false` means that the component cancelled the link, so the composer doesn't open in addition
  // to a mail program.
  expect(isFollowed).toBe(false);
  await vi.waitFor(() => expect(compose).toHaveBeenCalledWith({ to: address }));
});

test('elsewhere the link itself leads to the mail program', async () => {
  const address = 'zoe@halden-voss.example';
  expect(await clickIcon({ value: address, savedValue: address, inputType: 'EMAIL' })).toBe(true);
});

test('an address that was never saved opens nothing', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  // Accepts `undefined` as well as `false`, so the click may be cancelled or never arrive.
  expect(await clickIcon({ value: 'halden-voss.example', savedValue: null })).toBeFalsy();
  expect(open).not.toHaveBeenCalled();
});
