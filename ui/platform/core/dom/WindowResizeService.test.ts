/*
 * Drives the service with real changes of the browser's viewport for the breakpoint listeners and
 * with hand-made resize events for the plain subscribers. Each test makes its own instance and
 * removes its handlers again, so that the exported instance and the other test stay unaffected.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { WindowResizeServiceClass } from './WindowResizeService';

const { innerWidth, innerHeight } = window;
afterAll(() => page.viewport(innerWidth, innerHeight));

/**
 * The width must differ from the current one: without a change the browser sends no resize event,
 * and the promise would never resolve. The listener is added before the viewport changes, so that
 * the event can't be missed.
 */
async function resizeTo(width: number) {
  const resized = new Promise((resolve) =>
    window.addEventListener('resize', resolve, { once: true }),
  );
  await page.viewport(width, innerHeight);
  await resized;
}

test('breakpoint listeners hear how things are, and then only of changes', async () => {
  const service = new WindowResizeServiceClass();
  const listener = vi.fn();
  await resizeTo(700);
  service.onBreakpointChange(listener);
  // Starting from 700, 640 changes nothing, 639 turns `isMobile` on, 620 changes nothing, 992
  // turns `isWide` on, and 1000 changes nothing. With the call on subscribing, that makes three.
  for (const width of [640, 639, 620, 992, 1000]) await resizeTo(width);
  expect(listener.mock.calls.map(([state]) => state)).toEqual([
    { isMobile: false, isWide: false },
    { isMobile: true, isWide: false },
    { isMobile: false, isWide: true },
  ]);
  service.offBreakpointChange(listener);
  await resizeTo(600);
  expect(listener).toHaveBeenCalledTimes(3);

  // The last state that the service stored was the wide one, at 992. The window is 600 wide by
  // now, so the service has to measure again for its first listener.
  service.onBreakpointChange(listener);
  expect(listener).toHaveBeenLastCalledWith({ isMobile: true, isWide: false });
  service.offBreakpointChange(listener);
});

test('a subscriber is called once for each resize, and not any more when it has gone', () => {
  const service = new WindowResizeServiceClass();
  // `leaves` unsubscribes while the service is calling its subscribers, which mustn't make `stays`
  // miss its turn. `stays` is added twice but is held in a set, so two events give two calls, not
  // four.
  const [stays, leaves] = [vi.fn(), vi.fn(() => service.unsubscribe(leaves))];
  for (const subscriber of [leaves, stays, stays]) service.subscribe(subscriber);
  for (let times = 0; times < 2; times += 1) window.dispatchEvent(new Event('resize'));
  expect([stays.mock.calls.length, leaves.mock.calls.length]).toEqual([2, 1]);
  service.unsubscribe(stays);
  window.dispatchEvent(new Event('resize'));
  expect(stays).toHaveBeenCalledTimes(2);
});
