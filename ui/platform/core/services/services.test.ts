/*
 * Runs small services in a real browser and replaces what lies around them: window.open, the
 * shell's bridge, the env record and the portal. Services that keep state are made anew in each
 * test, while SystemBrowser is shared and is steered through those replacements. The hooks give
 * every test the same page and take the replacements back afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { readEnv } from '../shell/env';
import type { ShellBridge } from '../shell/ShellBridge';
import { BACK_BUTTON_VISIBLITY_STATE, VisibilityState } from './BreadcrumbBackButtonVisibility';
import { embeddingPortal } from './embeddingPortal';
import { FULL_SCREEN_EVENTS, FullscreenObserver } from './FullscreenService';
import { SystemBrowser } from './SystemBrowser';
import { WindowBlurNotifier } from './WindowBlurService';

beforeEach(() => {
  document.body.innerHTML = '<div id="_app"><button>Whole screen</button></div>';
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  // The bridge is assigned directly in a test, so neither of the calls above would remove it.
  window.shellBridge = undefined;
});

test('the back button is announced when it changes', () => {
  const visibility = new VisibilityState();
  const handler = vi.fn();
  visibility.subscribe(BACK_BUTTON_VISIBLITY_STATE, handler);
  visibility.subscribe('BACK_BUTTON_VISIBILITY_STATE', handler);
  // The state begins as true, so the first call is silent. The first false is announced and the
  // second is not; undefined takes the default, true, and is announced, which makes the last call
  // a repetition.
  for (const shown of [true, false, false, undefined, true])
    visibility.publishVisibilityState(shown);
  expect(handler.mock.calls).toEqual([[false], [true]]);
});

test('a blur reaches each subscriber once', () => {
  const service = new WindowBlurNotifier();
  const [handler, gone] = [vi.fn(), vi.fn()];
  for (const subscriber of [handler, handler, gone]) service.subscribe(subscriber);
  service.unsubscribe(gone);
  window.dispatchEvent(new FocusEvent('blur'));
  // One call is enough to remove the handler, although it was subscribed twice; the second blur
  // would otherwise raise its count.
  service.unsubscribe(handler);
  window.dispatchEvent(new FocusEvent('blur'));
  expect([handler.mock.calls.length, gone.mock.calls.length]).toEqual([1, 0]);
});

test('in a browser the window opens within the click', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue({ closed: false } as Window);
  const answer = SystemBrowser.open('https://example.com', '_blank');
  // Checked before the answer is awaited, because browsers allow a new window only while they
  // handle the user's click. An await before window.open would let them block it.
  expect(open).toHaveBeenCalledWith('https://example.com', '_blank', undefined);
  expect(await answer).toBe(true);
  // Browsers return null for a window that they block, and the answer is then false.
  open.mockReturnValue(null);
  expect(await SystemBrowser.open('/help')).toBe(false);
});

test('in the phone shell its browser opens the address once the shell is ready', async () => {
  vi.stubGlobal('env', readEnv('hybrid/ios'));
  const open = vi.fn(() => ({ closed: false }));
  const answer = SystemBrowser.open('https://example.com');
  // The bridge appears only after the call, so the call has to wait for the event instead of
  // giving up or using window.open.
  window.shellBridge = { browser: { open } } as Partial<ShellBridge> as ShellBridge;
  document.dispatchEvent(new Event('shell-ready'));
  expect(await answer).toBe(true);
  expect(open).toHaveBeenCalledWith('https://example.com', '_system', undefined);
});

test('what the portal takes, and what nobody may open, opens no window', async () => {
  const open = vi.spyOn(window, 'open');
  vi.spyOn(console, 'error').mockReturnValue();
  const take = vi.spyOn(embeddingPortal, 'takeAddress').mockReturnValue(true);
  // Undefined tells this case apart from true, for an opened window, and false, for a refused or
  // blocked one.
  expect(await SystemBrowser.open('https://example.com')).toBeUndefined();
  expect(await SystemBrowser.open('javascript:alert(1)')).toBe(false);
  // Two addresses but one call: the javascript address is refused without asking the portal.
  expect(take).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
});

test('the application goes to the whole screen and back', async () => {
  const service = new FullscreenObserver();
  const app = document.getElementById('_app');
  const events: string[] = [];
  for (const event of Object.values(FULL_SCREEN_EVENTS)) {
    service.subscribe(event, () => events.push(event));
  }
  document.querySelector('button')?.addEventListener('click', () => service.toggle());
  // A real click is needed, since browsers grant the whole screen only upon a user's gesture.
  await userEvent.click(document.querySelector('button') as Element);
  await vi.waitFor(() => expect(events).toEqual([FULL_SCREEN_EVENTS.OPEN]));
  expect([service.isApplied(), app?.className]).toEqual([true, 'm-fullscreen']);
  // Leaves through the browser and not through the service, as the Escape key would, so the
  // service has to notice it by itself.
  await document.exitFullscreen();
  // Relies on the order of FULL_SCREEN_EVENTS: its first two values have to be those for entering
  // and leaving.
  await vi.waitFor(() => expect(events).toEqual(Object.values(FULL_SCREEN_EVENTS).slice(0, 2)));
  expect([service.isApplied(), app?.className]).toEqual([false, '']);
});

test('without full-screen support nothing happens', async () => {
  const service = new FullscreenObserver();
  const app = document.getElementById('_app');
  // Own properties hide the methods of the prototype for this element only, and the next test gets
  // a new one.
  Object.assign(app ?? {}, { requestFullscreen: undefined, webkitRequestFullscreen: undefined });
  expect(service.isFullScreenSupported()).toBeUndefined();
  expect(await service.toggle()).toBeUndefined();
  expect(service.isApplied()).toBe(false);
});
