/*
 * Drives fresh loggers against a fake service that collects the requests. The tests follow a
 * record from `log` or `window.onerror` through masking and the queue to the posted body.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../http/fakeService';
import { serviceAddress } from '../http/serviceAddress';
import { StackTraceLogger } from './stackTraceLogger';

/**
 * The line break matters: the logger drops records whose stack has none.
 */
const stack = 'Error: no\n    at run (app.js:1:2)';
const record = (error: string) => ({ error, stack, url: 'https://a.example/x?sid=7&page=1' });

/**
 * `start` replaces the page's error handler, and one test sets `env`, so both are put back after
 * each test.
 */
const previousHandler = window.onerror;
const previousEnv = globalThis.env;

afterEach(() => {
  vi.restoreAllMocks();
  window.onerror = previousHandler;
  globalThis.env = previousEnv;
});

const sentMessages = (requests: Request[]) =>
  Promise.all(requests.map(async (request) => (await request.json()).messages));

test('a record is posted at once, without the session in it', async () => {
  const requests = fakeService(() => new Response());
  new StackTraceLogger().log({ ...record('no'), stack: `${stack}\n at x (y.js?sft=5)` });
  // Nothing is awaited before this line, so the request has to be made within `log` itself.
  expect(new URL(requests[0]?.url ?? '').pathname).toBe('/ta/rest/ui/stacktrace');
  expect(await requests[0]?.json()).toEqual({
    platform: navigator.platform,
    agent: navigator.userAgent,
    messages: [
      {
        error: 'no',
        stack: `${stack}\n at x (y.js?sft=***)`,
        url: 'https://a.example/x?sid=***&page=1',
      },
    ],
  });
});

test('local pages report to the secure host', () => {
  const requests = fakeService(() => new Response());
  serviceAddress.secureHost = 'https://secure.example';
  new StackTraceLogger(undefined, undefined, true).log(record('no'));
  // The object is shared by the whole module graph, so the host is reset for the tests that
  // follow.
  serviceAddress.secureHost = '';
  expect(requests[0]?.url).toBe('https://secure.example/ta/rest/ui/stacktrace');
});

test('without a network records wait, the oldest making room, and go one by one later', async () => {
  // The network's status counts only when `hybrid` is set. Otherwise the records would be posted
  // despite "offline".
  globalThis.env = { hybrid: true } as typeof globalThis.env;
  let status = 'offline';
  let onChange = (_status: string) => {};
  // Holds back each answer until the test gives it, which shows that the next record waits for the
  // one before.
  const answers: (() => void)[] = [];
  const requests = fakeService(
    () => new Promise((resolve) => answers.push(() => resolve(new Response()))),
  );
  const logger = new StackTraceLogger();
  logger.start({
    getStatus: () => status,
    statusChange: (callback) => {
      onChange = callback;
    },
  });
  // Records 0 to 101 are logged. The queue holds 100, so 0 and 1 are pushed out and 2 is the first
  // to be sent.
  for (let i = 0; i < 102; i++) logger.log(record(`${i}`));
  expect(requests).toHaveLength(0);
  expect(logger.messages).toHaveLength(100);

  status = 'online';
  onChange(status);
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  answers[0]?.();
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  expect(await sentMessages(requests)).toMatchObject([[{ error: '2' }], [{ error: '3' }]]);
});

test('uncaught errors are reported, then given to the earlier handler', async () => {
  const requests = fakeService(() => new Response());
  const earlier = vi.fn(() => false);
  window.onerror = earlier;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  new StackTraceLogger().start({ getStatus: () => 'unknown', statusChange: () => {} });
  const raise = (message: string, errorStack = stack) => {
    const error = Object.assign(new Error(message), { stack: errorStack });
    return window.onerror?.(message, 'app.js', 1, 2, error);
  };

  expect(raise('no')).toBe(false);
  expect(earlier).toHaveBeenCalledTimes(1);
  // Only blocked frames of the page's own origin are ignored, so this message is reported.
  expect(raise('Blocked a frame with origin "https://other.example" from')).toBe(false);
  // The first two are ignored for their message, the third for a stack of one line, and the last
  // because it comes without an error and so has no stack.
  for (const ignored of [
    () => raise('Out of memory'),
    () => raise(`Blocked a frame with origin "${location.origin}" from`),
    () => raise('no', 'Error: no'),
    () => window.onerror?.('Script error.'),
  ]) {
    expect(ignored()).toBeUndefined();
  }
  // Still the two calls from before: ignored errors don't reach the earlier handler either.
  expect(earlier).toHaveBeenCalledTimes(2);
  expect(await sentMessages(requests)).toMatchObject([
    [{ error: 'Captured in window.onerror: no', source: 'app.js', path: location.hash }],
    [{ error: expect.stringContaining('other.example') }],
  ]);
});
