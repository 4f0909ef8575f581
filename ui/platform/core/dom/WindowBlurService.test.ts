import { expect, test, vi } from 'vitest';
import { WindowBlurNotifier } from './WindowBlurService';

test('a blur reaches each subscriber once', () => {
  const service = new WindowBlurNotifier();
  const [handler, gone] = [vi.fn(), vi.fn()];
  for (const subscriber of [handler, handler, gone]) service.subscribe(subscriber);
  service.unsubscribe(gone);
  window.dispatchEvent(new FocusEvent('blur'));
  service.unsubscribe(handler);
  window.dispatchEvent(new FocusEvent('blur'));
  expect([handler.mock.calls.length, gone.mock.calls.length]).toEqual([1, 0]);
});
