/*
 * Settles requests out of order, with failures and after a cancel, to check which of them still
 * get an answer.
 */
import { expect, test } from 'vitest';
import { newestOnly } from './newestOnly';

test('only the newest question is answered, in whatever order the answers arrive', async () => {
  const newest = newestOnly();
  const first = Promise.withResolvers<string>();
  const second = Promise.withResolvers<string>();
  const third = Promise.withResolvers<string>();
  // All three are asked before any settles, so only the third holds the latest turn; the second's
  // late failure is swallowed.
  const answers = [newest(first.promise), newest(second.promise), newest(third.promise)];
  third.resolve('third');
  second.reject(new Error('late failure'));
  first.resolve('first');
  expect(await Promise.all(answers)).toEqual([undefined, undefined, { answer: 'third' }]);
});

test('the newest failure is thrown, and the next question works again', async () => {
  const newest = newestOnly();
  await expect(newest(Promise.reject(new Error('no')))).rejects.toThrow('no');
  // The wrapping object tells an answer of `undefined` from an outdated request.
  expect(await newest(Promise.resolve(undefined))).toEqual({ answer: undefined });
});

test('after a cancel nothing is answered', async () => {
  const newest = newestOnly();
  const answer = newest(Promise.resolve('late'));
  // Comes in time even for a resolved promise, since its answer is awaited first.
  newest.cancel();
  expect(await answer).toBeUndefined();
});
