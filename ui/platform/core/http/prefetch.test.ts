/*
 * Checks when `fetchPrefetched` hands out the response of an earlier `prefetch` and when it sends
 * a request of its own.
 */
import { afterEach, expect, test } from 'vitest';
import { fakeService } from './fakeService';
import { dropPrefetched, fetchPrefetched, prefetch } from './prefetch';

// The prefetched requests live in a map of the module, and a GET that nobody matched stays there,
// so it would leak into the next case.
afterEach(dropPrefetched);

const URL = '/ta/rest/ui/people';
const OWN = { Authentication: 'Bearer own' };

test.each<[string, string, RequestInit, string]>([
  ['the same request', URL, { headers: OWN }, 'first'],
  ['another session', URL, { headers: { Authentication: 'Bearer other' } }, 'second'],
  ['another address', `${URL}?page=2`, { headers: OWN }, 'second'],
  ['a write', URL, { method: 'PUT', headers: OWN }, 'second'],
])('%s gets its own answer', async (_, url, request, expected) => {
  // Answers go out in the order of sending. The prefetch uses up "first", so "second" proves that
  // another request was sent.
  const answers = ['first', 'second'];
  fakeService(() => new Response(answers.shift()));
  await prefetch(URL, OWN);
  const answer = await fetchPrefetched(url, { method: 'GET', ...request });
  expect(await answer.text()).toBe(expected);
});

test('an answer is taken once', async () => {
  const answers = ['first', 'second'];
  fakeService(() => new Response(answers.shift()));
  await prefetch(URL, OWN);
  const ask = async () => (await fetchPrefetched(URL, { method: 'GET', headers: OWN })).text();
  expect([await ask(), await ask()]).toEqual(['first', 'second']);
});
