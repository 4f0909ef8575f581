/*
 * Runs the full-screen service in a real browser, once through a whole round trip and once with
 * the browser's functions hidden. Each test makes its own service, while the page's full-screen
 * state is shared by the document.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { FULL_SCREEN_EVENTS, FullscreenServiceClass } from './FullscreenService';

beforeEach(() => {
  document.body.innerHTML =
    '<div id="_app"><button>Whole screen</button></div><div id="_popup_portal"></div>';
});

test('the application goes to the whole screen and back', async () => {
  const service = new FullscreenServiceClass();
  const app = document.getElementById('_app');
  const events: string[] = [];
  for (const event of Object.values(FULL_SCREEN_EVENTS)) {
    service.subscribe(event, () => events.push(event));
  }
  document.querySelector('button')?.addEventListener('click', () => service.toggle());
  // A simulated user click rather than a direct call, since browsers grant full screen only in
  // response to a user's action.
  await userEvent.click(document.querySelector('button') as Element);
  await vi.waitFor(() => expect(events).toEqual([FULL_SCREEN_EVENTS.OPEN]));
  expect([service.isApplied(), app?.className]).toEqual([true, 'm-fullscreen']);
  const portal = document.getElementById('_popup_portal') as Element;
  expect(document.fullscreenElement?.contains(portal)).toBe(true);
  // Leaves without the service, as the Escape key would, so the close event and the class depend
  // on the browser's change event.
  await document.exitFullscreen();
  await vi.waitFor(() => expect(events).toEqual(Object.values(FULL_SCREEN_EVENTS).slice(0, 2)));
  expect([service.isApplied(), app?.className]).toEqual([false, '']);
});

test('without full-screen support nothing happens', async () => {
  const service = new FullscreenServiceClass();
  const root = document.documentElement;
  // Own properties hide the inherited methods of the element, so deleting them afterwards brings
  // the real ones back.
  Object.assign(root, { requestFullscreen: undefined, webkitRequestFullscreen: undefined });
  onTestFinished(() => {
    for (const name of ['requestFullscreen', 'webkitRequestFullscreen']) {
      Reflect.deleteProperty(root, name);
    }
  });
  expect(service.isFullScreenSupported()).toBeUndefined();
  expect(await service.toggle()).toBeUndefined();
  expect(service.isApplied()).toBe(false);
});
