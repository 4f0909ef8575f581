/*
 * Checks that requests sent ahead by `prefetchStart` are taken over by the client's own requests.
 * The fake service records each request, so the tests prove reuse by counting: a request that
 * finds a prefetched response adds nothing to the list. Prefetched responses and default headers
 * outlive a test, so both are cleared after each one.
 */
import { $headers, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { loadUser } from '../platform/app/shell/user/loadUser';
import { BaseService } from '../platform/core/http/BaseService';
import { fakeService } from '../platform/core/http/fakeService';
import { dropPrefetched } from '../platform/core/http/prefetch';
import { defaultHeaders } from '../platform/core/http/transport';
import { prefetchStart } from './prefetchStart';

/**
 * The locale equals the page's `data-lang` set below. The client's requests then carry the same
 * `Accept-Language` as the prefetched ones, which a match requires.
 */
const USER = { account_id: 7, first_name: 'Zoë', locale: { id: 'es-MX' } };
const answers: Record<string, unknown> = {
  '/ta/rest/ui/bootstrap/me': USER,
  '/ta/rest/ui/navigation': { employee: [] },
};

/**
 * When set, it replaces the answers to all requests. A test can change it midway, since it is read
 * anew for each request.
 */
let fail: (() => Response | Promise<Response>) | undefined;
let requests: Request[];

beforeEach(() => {
  for (const method of ['error', 'debug'] as const) vi.spyOn(console, method).mockReturnValue();
  // Simulates a page outside a frame, since nothing is prefetched in the frame that tests run in.
  vi.spyOn(window, 'parent', 'get').mockReturnValue(window as WindowProxy & typeof globalThis);
  document.documentElement.dataset.lang = 'es-MX';
  document.body.innerHTML = '<div id="_feature"></div>';
  defaultHeaders['X-XSRF-TOKEN'] = 'token';
  $headers.set({});
  fail = undefined;
  // Unknown paths answer with their own address, so a test can tell which request a response
  // belongs to.
  requests = fakeService(
    ({ url }) => fail?.() ?? Response.json(answers[new URL(url).pathname] ?? { url }),
  );
});
afterEach(() => {
  dropPrefetched();
  delete document.documentElement.dataset.lang;
  delete defaultHeaders['X-XSRF-TOKEN'];
  vi.restoreAllMocks();
});

const describeRequests = () =>
  requests.map(({ url, headers }) => [
    new URL(url).pathname.replace('/ta/rest/ui/', ''),
    headers.get('Accept-Language'),
    headers.get('X-XSRF-TOKEN'),
  ]);

test('the client finds the answers, and asks for nothing twice', async () => {
  prefetchStart(['/ui/time/week']);
  const sent = [
    ['bootstrap/me', null, 'token'],
    ['navigation', 'es-MX', 'token'],
    ['navigation/tabs/HOME_HAMBURGER_MENU', 'es-MX', 'token'],
    ['time/week', 'es-MX', 'token'],
  ];
  expect(describeRequests()).toEqual(sent);
  await loadUser();
  expect(User.first_name).toBe('Zoë');
  const service = new BaseService();
  expect(await service.get('/ui/time/week')).toMatchObject({ url: /time/ });
  // Still four requests: the user, the menu and the week all came from the prefetched responses.
  expect(describeRequests()).toEqual(sent);
  // Each prefetched response is used once. Afterwards, the client sends a new request.
  await service.get('/ui/time/week');
  expect(requests).toHaveLength(sent.length + 1);
});

test.each([
  ['refused', () => new Response('', { status: 500 })],
  ['lost', () => Promise.reject(new TypeError())],
])('when all is %s, one more try asks for all of it anew', async (_name, failure) => {
  fail = failure;
  prefetchStart([]);
  const loading = loadUser();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeVisible();
  // The user, the menu and the menu choice. The client has taken over the failed responses and
  // sent nothing itself.
  expect(requests).toHaveLength(3);
  fail = undefined;
  await userEvent.click(retry);
  await loading;
  // The retry sends all three again, since a failed response isn't used a second time.
  expect(requests).toHaveLength(6);
});

test('a request that differs is sent on its own; one that is given up ends the other, too', async () => {
  prefetchStart(['/ui/time/week']);
  await new BaseService().get('/ui/time/week', undefined, { 'Accept-Language': 'de-DE' });
  // Four prefetched requests and one of its own, because `de-DE` differs from the prefetched
  // `es-MX`.
  expect(requests).toHaveLength(5);

  // Never answers, so the request is still open when its owner gives up.
  fail = () => new Promise(() => {});
  prefetchStart(['/ui/time/week']);
  const owner = BaseService.createAbortableInstance();
  const reading = owner.get('/ui/time/week', undefined, { 'Accept-Language': 'es-MX' });
  owner.abortRequestsAndDestroy();
  await expect(reading).rejects.toEqual({ isHttpRequestAborted: true });
  // Five from before and four prefetched anew. The reading joined the last of these, so there is
  // no tenth.
  expect(requests).toHaveLength(9);
  // Giving up the reading also aborts the prefetched request that it was waiting for.
  expect(requests.at(-1)?.signal.aborted).toBe(true);
});
