/*
 * Runs the timing helpers on fake timers, so that waits of 100 ms pass at once and exactly, and
 * checks the order of composition and the one-entry cache beside them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { compose, debounce, defaultMemoize, throttle } from './functionUtils';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('compose calls the last function first, with all arguments', () => {
  const describeSum = compose(
    (text: string) => `<${text}>`,
    (sum: number) => String(sum),
    (a: number, b: number) => a + b,
  );
  expect(describeSum(1, 2)).toBe('<3>');
});

test('a debounced function runs once calls have stopped', () => {
  const run = vi.fn((n: number) => n * 10);
  const debounced = debounce(run, 100);
  // Nothing has run yet, so there is no result to return. Each call restarts the 100 ms, and only
  // the 3 is left.
  expect([debounced(1), debounced(2), debounced(3)]).toEqual([undefined, undefined, undefined]);
  vi.advanceTimersByTime(100);
  expect(run.mock.calls).toEqual([[3]]);
  // Returns 3 * 10 from the previous run; the run for 4 is only scheduled, and then cancelled.
  expect(debounced(4)).toBe(30);
  debounced.cancel();
  vi.advanceTimersByTime(100);
  expect(run).toHaveBeenCalledOnce();
  // The cancel has also dropped the stored 30.
  expect(debounced(5)).toBeUndefined();
  // The error comes when wrapping, not at the first call.
  expect(() => debounce(undefined as unknown as () => void, 1)).toThrow(TypeError);
});

test.each([
  { leading: false, atOnce: [], atEnd: [[3]] },
  { leading: true, atOnce: [[1]], atEnd: [[1]] },
])('a throttled function runs once in its time (leading: $leading)', ({ leading, ...calls }) => {
  const run = vi.fn();
  const throttled = throttle(run, 100, { leading });
  throttled(1);
  vi.advanceTimersByTime(10);
  throttled(2);
  vi.advanceTimersByTime(10);
  throttled(3);
  expect(run.mock.calls).toEqual(calls.atOnce);
  // Moves the clock from 20 to 220 ms, past the end at 100 ms, where the latest argument is used
  // or, with `leading`, nothing more runs.
  vi.advanceTimersByTime(200);
  expect(run.mock.calls).toEqual(calls.atEnd);
});

test('a memoised function remembers the last arguments only', () => {
  const run = vi.fn((record: { id: number }, factor = 1) => record.id * factor);
  const sameId = (a: unknown, b: unknown) => (a as { id: number }).id === (b as { id: number }).id;
  // Only the first argument is compared by id; the factor, having no function of its own, is
  // compared with `===`.
  const memoized = defaultMemoize(run, [sameId]);
  expect([memoized({ id: 2 }, 3), memoized({ id: 2 }, 3)]).toEqual([6, 6]);
  expect(run).toHaveBeenCalledTimes(1);
  // A different number of arguments is a miss, and it replaces the only entry, so the earlier 6
  // must be calculated again.
  expect([memoized({ id: 2 }), memoized({ id: 2 }, 3)]).toEqual([2, 6]);
  expect(run).toHaveBeenCalledTimes(3);
});
