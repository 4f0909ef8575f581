/*
 * Changes the list during and between calls to check who is still called.
 */
import { expect, test, vi } from 'vitest';
import { Listeners } from './Listeners';

test('who comes or goes during a call waits for the next one', () => {
  const listeners = new Listeners<[string]>();
  const [first, last, late] = [vi.fn(), vi.fn(), vi.fn()];
  listeners.add((value) => {
    first(value);
    removeLast();
    listeners.add(late);
  });
  const removeLast = listeners.add(last);
  listeners.call('a');
  // The running call goes through the old array, so the removed listener is still called and the
  // added one isn't.
  expect([first, last, late].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
  listeners.call('b');
  // `late` was added again during this call, but only its first entry counts yet.
  expect([first, last, late].map(({ mock }) => mock.calls.length)).toEqual([2, 1, 1]);
});

test('a listener that came twice goes once at a time', () => {
  const listeners = new Listeners();
  const listener = vi.fn();
  listeners.add(listener);
  listeners.add(listener);
  listeners.remove(listener);
  // Removing an unknown callback changes nothing.
  listeners.remove(vi.fn());
  listeners.call();
  expect(listener).toHaveBeenCalledOnce();
});
