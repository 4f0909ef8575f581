/*
 * Covers what a handler is called with, a handler that throws, and unsubscribing twice.
 */
import { expect, test, vi } from 'vitest';
import { ObservableValue } from './ObservableValue';

test('subscribers hear each new value, also after one of them failed', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const value = new ObservableValue(Number.NaN);
  value.subscribe(() => {
    throw new Error('broken');
  });
  const handler = vi.fn();
  const { unsubscribe } = value.subscribe(handler);
  // `Object.is` finds NaN equal to itself, so nobody is called. The broken handler is therefore
  // logged twice: on subscribing and at `next(1)`.
  value.next(Number.NaN);
  value.next(1);
  expect(handler.mock.calls).toEqual([[Number.NaN], [1, Number.NaN]]);
  expect(log).toHaveBeenCalledTimes(2);

  const other = vi.fn();
  value.subscribe(other);
  unsubscribe();
  unsubscribe();
  value.next(2);
  expect(handler).toHaveBeenCalledTimes(2);
  expect(other).toHaveBeenLastCalledWith(2, 1);
  log.mockRestore();
});
