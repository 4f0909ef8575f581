import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from './fakeService';
import { serviceAddress } from './serviceAddress';
import { defaultHeaders, sendRequest } from './transport';

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  for (const name of Object.keys(defaultHeaders)) delete defaultHeaders[name];
  serviceAddress.origins = [];
});

const html = { headers: { 'Content-Type': 'text/html' } };

test.each([
  ['JSON by its type', () => Response.json({ a: 1 }), undefined, { a: 1 }],
  ['text by its type', () => new Response('{"a":1}', html), undefined, '{"a":1}'],
  ['JSON that was asked for', () => new Response('{"a":1}', html), 'json', { a: 1 }],
  ['text that was asked for', () => Response.json({ a: 1 }), 'text', '{"a":1}'],
  ['an empty answer', () => new Response('', html), 'json', null],
  ['an answer without content', () => new Response(null, { status: 204 }), 'json', null],
] as const)('reads %s', async (_name, answer, responseType, data) => {
  fakeService(answer);
  expect((await sendRequest({ url: '/x', responseType }).promise).data).toEqual(data);
});

test.each([
  [
    'a refusal',
    () => Response.json({ errors: [] }, { status: 422, headers: { RequestId: 'r1' } }),
    { status: 422, responseJSON: { errors: [] }, responseText: '{"errors":[]}' },
  ],
  [
    'a page where JSON is due',
    () => new Response('<html>', html),
    { status: 200, statusText: 'parsererror', responseText: '<html>' },
  ],
  ['no answer', () => Promise.reject(new TypeError()), { status: 0, statusText: 'error' }],
])('fails with %s', async (_name, answer, failure) => {
  fakeService(answer);
  const { promise } = sendRequest({ url: '/x', responseType: 'json' });
  await expect(promise).rejects.toMatchObject(failure);
});

test('a failure tells the headers of its answer', async () => {
  fakeService(() => new Response('', { status: 500, headers: { RequestId: 'r1: 2' } }));
  const failure = await sendRequest({ url: '/x' }).promise.catch((error) => error);
  expect(failure.getResponseHeader('requestid')).toBe('r1: 2');
  expect(failure.getAllResponseHeaders()).toContain('requestid: r1: 2\r\n');
});

test('a request ends when it is aborted or takes too long', async () => {
  fakeService(() => new Promise(() => {}));
  const aborted = sendRequest({ url: '/x' });
  aborted.abort();
  await expect(aborted.promise).rejects.toMatchObject({ status: 0, statusText: 'abort' });
  const late = sendRequest({ url: '/x', timeout: 20 });
  await expect(late.promise).rejects.toMatchObject({ status: 0, statusText: 'timeout' });
});

test('the default headers go to the service only, and a request can replace them', async () => {
  const requests = fakeService(() => new Response());
  defaultHeaders['X-XSRF-TOKEN'] = 'secret';
  defaultHeaders['X-Window'] = undefined;
  serviceAddress.origins = ['https://eu.service.example'];
  for (const url of ['/x', 'https://eu.service.example/x', 'https://files.example/x']) {
    await sendRequest({ url, headers: { 'X-Own': '1' } }).promise;
  }
  await sendRequest({ url: '/x', headers: { 'x-xsrf-token': 'other' } }).promise;
  expect(
    requests.map(({ headers }) => [headers.get('X-XSRF-TOKEN'), headers.get('X-Own')]),
  ).toEqual([
    ['secret', '1'],
    ['secret', '1'],
    [null, '1'],
    ['other', null],
  ]);
  expect(requests[0]?.headers.has('X-Window')).toBe(false);
});
