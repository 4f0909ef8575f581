/*
 * Checks on fake timers when the loading callbacks run, and that a queried promise fulfils after a
 * failure.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { delayPromiseTask, makeQueriedPromise } from './promiseUtils';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

// The quick task is done at 100 ms, before the delay of 300 ms ends, so neither callback runs. The
// slow one is reported at 300 and again at 500.
test.each([
  ['quick', 100, []],
  [
    'slow',
    500,
    [
      ['before', 300],
      ['after', 500],
    ],
  ],
])('a %s task', async (_name, time, expected) => {
  const start = Date.now();
  const calls: [string, number][] = [];
  const note = (name: string) => () => void calls.push([name, Date.now() - start]);
  delayPromiseTask({
    promise: wait(time),
    beforeCallback: note('before'),
    afterCallback: note('after'),
    delay: 300,
  });
  // The async variant lets promise callbacks run between timers; the pending flag depends on them.
  await vi.advanceTimersByTimeAsync(1000);
  expect(calls).toEqual(expected);
});

test('a cleared task calls nobody; a failed promise is done like any other', async () => {
  const callback = vi.fn();
  const task = { promise: wait(50), beforeCallback: callback, afterCallback: callback };
  delayPromiseTask(task).clear();
  await vi.advanceTimersByTimeAsync(100);
  expect(callback).not.toHaveBeenCalled();

  const queried = makeQueriedPromise(Promise.reject(new Error('no')));
  // Still pending although the promise has already rejected, because the flag changes in a promise
  // callback.
  expect(queried.isPending()).toBe(true);
  // A promise that already has `isPending` is returned as it is, not wrapped again.
  expect(makeQueriedPromise(queried)).toBe(queried);
  await queried;
  expect(queried.isPending()).toBe(false);
});
