/*
 * Checks that a handler subscribed twice still runs once per blur, and that an unsubscribed one
 * stays silent: the second blur leaves the count at 1.
 */
import { expect, test, vi } from 'vitest';
import { WindowBlurServiceClass } from './WindowBlurService';

test('a blur reaches each subscriber once', () => {
  const service = new WindowBlurServiceClass();
  const [handler, gone] = [vi.fn(), vi.fn()];
  for (const subscriber of [handler, handler, gone]) service.subscribe(subscriber);
  service.unsubscribe(gone);
  window.dispatchEvent(new FocusEvent('blur'));
  service.unsubscribe(handler);
  window.dispatchEvent(new FocusEvent('blur'));
  expect([handler.mock.calls.length, gone.mock.calls.length]).toEqual([1, 0]);
});
