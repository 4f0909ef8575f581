import { expect, test } from 'vitest';
import { AnswerCache } from './AnswerCache';

/** Sends a request through the cache. The test decides when it gets its response. */
function ask(cache: AnswerCache<string>, key = 'a') {
  const { promise, resolve, reject } = Promise.withResolvers<string>();
  return { answer: resolve, fail: reject, heard: cache.ask(key, promise) };
}

test('all who ask get their own answer, and the newest question’s is kept', async () => {
  const cache = new AnswerCache<string>();
  const [older, newer] = [ask(cache), ask(cache)];
  newer.answer('new');
  expect(await newer.heard).toBe('new');
  older.answer('old');
  expect(await older.heard).toBe('old');
  expect(cache.get('a')).toBe('new');

  const late = ask(cache);
  cache.set('a', 'set');
  late.answer('late');
  await late.heard;
  expect(await cache.read('a', () => Promise.reject('asked again'))).toBe('set');
});

test('a failure leaves what is kept, and the next reader asks again', async () => {
  const cache = new AnswerCache<string>();
  await expect(cache.read('a', () => Promise.reject('no'))).rejects.toBe('no');
  expect(await cache.read('a', async () => '')).toBe('');
  const failing = ask(cache);
  failing.fail('no');
  await expect(failing.heard).rejects.toBe('no');
  expect(await cache.read('a', async () => 'asked again')).toBe('');
});

test('the newest answer under any key is that to the newest question', async () => {
  const cache = new AnswerCache<string>();
  const [a, b] = [ask(cache, 'a'), ask(cache, 'b')];
  b.answer('second');
  await b.heard;
  a.answer('first');
  await a.heard;
  expect(cache.getNewest()).toBe('second');
});
