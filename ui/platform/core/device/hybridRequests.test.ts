/*
 * Checks how requests travel to another page and how their answers come back, with a frame in the
 * document or a substituted `window.parent` as that page. The set-up controls which window counts
 * as the parent and which address the frame reports. `spyOnPeer` then records what is posted to
 * the other window and plays its replies as message events on this one, so a test chooses the id,
 * origin and source of each reply.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendDevice } from './fakeShell';
import { HybridMessenger } from './HybridMessenger';
import { createHybridRequest, isInHybridFrame } from './hybridRequests';

const SITE = 'https://site.example';
/**
 * Made once for the whole file, and ids count on from test to test, so the tests read the id from
 * the sent message instead of expecting 0.
 */
const askPunches = createHybridRequest<string[]>('export_things');

/** Simulates `window.parent`: the page that embeds this one, or this page itself when none does. */
let parent: Window;
let frame: HTMLIFrameElement;

beforeEach(() => {
  const own = Object.getOwnPropertyDescriptor(window, 'parent');
  parent = window;
  // A getter, so that a test can become an embedded page later by assigning `parent`. It has to be
  // configurable, or the next set-up could not define it again.
  Object.defineProperty(window, 'parent', { configurable: true, get: () => parent });
  frame = document.createElement('iframe');
  frame.id = 'web-frame';
  document.body.append(frame);
  // Only pretends that the frame has this address, so that nothing is loaded from there.
  vi.spyOn(frame, 'src', 'get').mockReturnValue(`${SITE}/ta/acme.home`);
  HybridMessenger.start();
  // Vitest runs the returned function as the clean-up after each test.
  return () => {
    if (own) Object.defineProperty(window, 'parent', own);
    frame.remove();
  };
});

afterEach(() => {
  vi.restoreAllMocks();
});

function spyOnPeer(peer = frame.contentWindow as Window) {
  // The mocked return value replaces the real `postMessage`, so nothing is delivered and only
  // `answer` brings replies.
  const post = vi.spyOn(peer, 'postMessage').mockReturnValue();
  return {
    /** The messages sent to the other page, each with the origin that may read it. */
    sent: () => post.mock.calls as unknown[],
    answer(message: object, { origin = SITE, source = peer } = {}) {
      const data = { args: '[]', ...message };
      window.dispatchEvent(new MessageEvent('message', { data, origin, source }));
    },
  };
}

test('answers reach the request with their id, whatever their order', async () => {
  const { sent, answer } = spyOnPeer();
  const first = askPunches('a');
  const second = askPunches('b');
  const [[{ id }]] = sent() as [[{ id: number }]];
  expect(sent()).toEqual([
    [{ key: 'EXPORT_THINGS_REQUEST', id, args: '["a"]' }, SITE],
    [{ key: 'EXPORT_THINGS_REQUEST', id: id + 1, args: '["b"]' }, SITE],
  ]);
  // The later request is answered first. Both requests listen to the same keys, so the handler of
  // `first` sees this message too and must skip it because of its id.
  answer({ key: 'EXPORT_THINGS_ERROR', id: id + 1, args: '["refused"]' });
  await expect(second).rejects.toBe('refused');
  answer({ key: 'EXPORT_THINGS_RESPONSE', id, args: '[{"count":2}]' });
  expect(await first).toEqual({ count: 2 });
});

test('only the expected page from the expected origin is listened to', async () => {
  const { sent, answer } = spyOnPeer();
  const request = askPunches();
  const [[{ id }]] = sent() as [[{ id: number }]];
  const response = { key: 'EXPORT_THINGS_RESPONSE', id };
  // These replies have the right key and id, so only the wrong window, the wrong origin or the
  // unreadable arguments can rule them out. The promise settles once, so accepting any of them
  // would show in the final result.
  answer({ ...response, args: '["forged"]' }, { source: window });
  answer({ ...response, args: '["forged"]' }, { origin: 'https://evil.example' });
  answer({ ...response, args: 'no list' });
  answer({ ...response, args: '["true"]' });
  expect(await request).toBe('true');
});

test('a request that nobody knows is refused, and nothing else is answered', () => {
  const { sent, answer } = spyOnPeer();
  answer({ key: 'FOO_REQUEST', id: 7 });
  const reason = 'Message type FOO_REQUEST is not listened by any hybrid service.';
  expect(sent()).toEqual([[{ key: 'FOO_ERROR', id: 7, args: JSON.stringify([reason]) }, SITE]]);
  // Replies without a waiting request stay unanswered. The last key belongs to a name that
  // `createHybridRequest` has registered, so it isn't refused as unknown.
  for (const key of ['FOO_ERROR', 'FOO_RESPONSE', 'FOO', 'EXPORT_THINGS_REQUEST']) {
    answer({ key, id: 7 });
  }
  expect(sent()).toHaveLength(1);
});

test('without another page a request fails at once', async () => {
  frame.remove();
  expect(HybridMessenger.hasPeer()).toBe(false);
  await expect(askPunches()).rejects.toThrow('EXPORT_THINGS_REQUEST');
});

test('a page in a frame talks to the one that holds it', () => {
  pretendDevice({ hybrid: true });
  expect(isInHybridFrame()).toBe(false);
  // From here on the frame's window plays the embedding page, and messages are addressed to this
  // page's own origin instead of the frame's address.
  parent = frame.contentWindow as Window;
  expect(isInHybridFrame()).toBe(true);
  const { sent } = spyOnPeer(parent);
  askPunches();
  expect(sent()).toEqual([[expect.objectContaining({ args: '[]' }), location.origin]]);
});
