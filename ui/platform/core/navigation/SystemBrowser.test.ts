/*
 * Checks where `SystemBrowser.open` sends an address: to a browser window, to the phone shell's
 * browser or to the portal, or nowhere if it is refused. Each test replaces the function that
 * would open the window and looks at the call and the answer.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { readEnv } from '../shell/env';
import type { ShellBridge } from '../shell/ShellBridge';
import { embeddingPortal } from './portal/embeddingPortal';
import { SystemBrowser } from './SystemBrowser';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  window.shellBridge = undefined;
});

test('in a browser each address gets a window of its own, within the click', async () => {
  const opened = { closed: false, opener: window } as unknown as Window;
  const open = vi.spyOn(window, 'open').mockReturnValue(opened);
  const answer = SystemBrowser.open('https://example.com');
  // Checked before the answer is awaited, so the window must open in the same call as the click.
  // The default target "_system" has become "_blank".
  expect(open).toHaveBeenCalledWith('https://example.com', '_blank', undefined);
  expect(await answer).toBe(true);
  // Without an opener, the page in the new window can't navigate the client.
  expect(opened.opener).toBeNull();
  // `window.open` returns null when the browser blocks the window.
  open.mockReturnValue(null);
  expect(await SystemBrowser.open('/help')).toBe(false);
});

test('in the phone shell its browser opens the address once the shell is ready', async () => {
  vi.stubGlobal('env', readEnv('hybrid/ios'));
  const open = vi.fn(() => ({ closed: false }));
  const answer = SystemBrowser.open('https://example.com');
  // The bridge appears only after the call, so `open` has to wait for "shell-ready" before it
  // looks for the shell's browser.
  window.shellBridge = { browser: { open } } as Partial<ShellBridge> as ShellBridge;
  document.dispatchEvent(new Event('shell-ready'));
  expect(await answer).toBe(true);
  expect(open).toHaveBeenCalledWith('https://example.com', '_system', undefined);
});

test('what the portal takes, and what nobody may open, opens no window', async () => {
  const open = vi.spyOn(window, 'open');
  vi.spyOn(console, 'error').mockReturnValue();
  const take = vi.spyOn(embeddingPortal, 'takeAddress').mockReturnValue(true);
  expect(await SystemBrowser.open('https://example.com')).toBeUndefined();
  expect(await SystemBrowser.open('javascript:alert(1)')).toBe(false);
  // One call for two addresses: the refused one never reaches the portal.
  expect(take).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
});
