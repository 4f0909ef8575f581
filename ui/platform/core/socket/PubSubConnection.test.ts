/*
 * Drives `PubSubConnection` and the page's shared client through a fake socket that replaces the
 * global `WebSocket`, with faked timers so that waits of minutes pass at once. Tests read the
 * frames that the client sent, take the subscription ids from them, and reply in the service's
 * place. The fake sockets collect in one static list, emptied before each test, and its length
 * tells whether the client has connected again.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Session } from '../session/Session';
import { PubSubConnection } from './PubSubConnection';
import { getWebSocketClient } from './WebSocketClient';

type Frame = { '@type': string; headers?: Record<string, string>; body?: unknown };

/** A fake `WebSocket`, through which tests act as the service. */
class FakeSocket {
  /**
   * The stub replaces the whole class, so code that compares with `WebSocket.OPEN` reads this
   * constant.
   */
  static readonly OPEN = 1;
  static all: FakeSocket[] = [];
  /**
   * Uses the numbers of the real class: 0 while connecting, 1 when open, 3 when closed.
   */
  readyState = 0;
  frames: Frame[] = [];
  onopen = () => {};
  onerror = () => {};
  onclose = (_event: { code: number }) => {};
  onmessage = (_event: { data: string }) => {};

  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }

  send(text: string) {
    this.frames.push(JSON.parse(text));
  }

  open() {
    this.readyState = FakeSocket.OPEN;
    this.onopen();
  }

  /**
   * Serves both sides: the client closes with the default 1000, while a test passes 1006 for a
   * lost connection or 1008 for a refusal. The handler runs before this returns, so tests can
   * check the effects on the next line.
   */
  close(code = 1000) {
    this.readyState = 3;
    this.onclose({ code });
  }

  answer(type: string, subId?: string, body?: unknown) {
    const frame = { '@type': type, headers: { 'sub-id': subId }, body };
    this.onmessage({ data: JSON.stringify(frame) });
  }

  /** The frames sent since the last call, as type, topic and subscription id. */
  take() {
    return this.frames
      .splice(0)
      .map((frame) => [frame['@type'], frame.headers?.destination, frame.headers?.['sub-id']]);
  }
}

const latest = () => FakeSocket.all.at(-1) as FakeSocket;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  FakeSocket.all = [];
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * The constructor creates its socket synchronously, so `latest()` finds it at once.
 */
function connect() {
  const connection = new PubSubConnection('ws://a.example/ta/ws');
  latest().open();
  return connection;
}

/** Subscribes, and lets the service acknowledge it. */
async function subscribe(connection: PubSubConnection, topic = '/jobs/1/status') {
  const messages: unknown[] = [];
  const states: string[] = [];
  const granted = connection.subscribe(
    topic,
    (body) => messages.push(body),
    (state) => states.push(state),
  );
  // The SUBSCRIBE frame goes out before `subscribe` returns its promise, so the id can be read
  // without awaiting. Awaiting first would hang, since the promise needs the answer below.
  const subId = latest().take().at(-1)?.[2];
  // Must be dropped, as the subscription isn't acknowledged yet; `messages` therefore starts empty
  // in the tests.
  latest().answer('MESSAGE', subId, 'too early');
  latest().answer('SUBSCRIBED', subId);
  return { subscription: await granted, messages, states };
}

test('subscribers of one topic are independent of each other', async () => {
  const connection = connect();
  const [first, second] = [await subscribe(connection), await subscribe(connection)];
  // Messages are routed by subscription id, not by topic, so the second subscriber gets nothing.
  latest().answer('MESSAGE', first.subscription.subId, { done: 1 });
  latest().onmessage({ data: '{broken' });
  latest().answer('MESSAGE', 'unknown', {});
  expect([first.messages, second.messages]).toEqual([[{ done: 1 }], []]);
  expect(first.states).toEqual(['PENDING', 'ACTIVE']);

  const { subId, topic } = first.subscription;
  connection.publish(topic, 'Goodbye');
  const ended = connection.unsubscribe(first.subscription);
  expect(latest().take()).toEqual([
    ['PUBLISH', topic, undefined],
    ['UNSUBSCRIBE', topic, subId],
  ]);
  await expect(connection.unsubscribe(first.subscription)).rejects.toBe(
    'unsubscription has been pending already',
  );
  latest().answer('UNSUBSCRIBED', subId);
  expect(await ended).toBeNull();
  latest().answer('MESSAGE', subId, { done: 2 });
  expect(first.messages).toHaveLength(1);
});

test('after a loss what was subscribed comes back, and what was being ended does not', async () => {
  const connection = connect();
  const kept = await subscribe(connection);
  const ending = await subscribe(connection, '/b');
  // Left unacknowledged, so its promise has to stay pending across the loss and fulfil later under
  // the same id.
  const lost = connection.subscribe('/c');
  const lostId = latest().take()[0]?.[2];
  const ended = connection.unsubscribe(ending.subscription);
  latest().close(1006);
  expect(await ended).toBeNull();
  expect(kept.states.at(-1)).toBe('ERROR');
  // During the wait there is no socket to publish to, so this fails at once, whereas a
  // subscription made now is kept for the next socket.
  await expect(connection.publish('/b', 1)).rejects.toBe('could not publish');
  const meanwhile = connection.subscribe('/d');

  await vi.advanceTimersByTimeAsync(4999);
  expect(FakeSocket.all).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  // This socket exists but isn't open, so the message waits. Opening it sends the subscriptions
  // synchronously and resumes `publish` only afterwards, which puts PUBLISH last.
  const published = connection.publish('/e', 1);
  latest().open();
  await published;
  const frames = latest().take();
  expect(frames).toEqual([
    ['SUBSCRIBE', '/jobs/1/status', kept.subscription.subId],
    ['SUBSCRIBE', '/c', lostId],
    ['SUBSCRIBE', '/d', expect.any(String)],
    ['PUBLISH', '/e', undefined],
  ]);
  for (const [, , subId] of frames) latest().answer('SUBSCRIBED', subId);
  expect((await lost).subId).toBe(lostId);
  expect((await meanwhile).topic).toBe('/d');
  latest().answer('MESSAGE', kept.subscription.subId, 'again');
  expect(kept.messages).toEqual(['again']);
  expect(kept.states).toEqual(['PENDING', 'ACTIVE', 'ERROR', 'PENDING', 'ACTIVE']);
});

test('a connection that the service refuses stays closed, and says so', async () => {
  const connection = connect();
  const { subscription, states } = await subscribe(connection);
  const waiting = connection.subscribe('/b');
  latest().close(1008);
  expect(states.at(-1)).toBe('ERROR');
  await expect(waiting).rejects.toThrow('The connection was closed');
  await expect(connection.subscribe('/c')).rejects.toThrow('Client not initalized');
  await expect(connection.publish('/c', 1)).rejects.toBe('could not publish');
  expect(await connection.unsubscribe(subscription)).toBeNull();
  // Ten minutes would hold 120 reconnection waits of 5 seconds, yet no second socket appears.
  await vi.advanceTimersByTimeAsync(600_000);
  expect(FakeSocket.all).toHaveLength(1);
});

test('an address that no socket can be made for refuses its subscribers', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor() {
        throw new SyntaxError('The URL "/ta/ws?sft=secret" is invalid.');
      }
    },
  );
  const connection = new PubSubConnection('nonsense');
  // Subscribing happens before the failure is handled, so the entry is first recorded and then
  // refused by `close`, hence this error and not "Client not initalized".
  await expect(connection.subscribe('/a')).rejects.toThrow('The connection was closed');
  expect(log.mock.calls).toEqual([['No socket can be opened: SyntaxError']]);
});

test('an open socket is kept alive, and a fault of one subscriber harms no other', async () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  const connection = connect();
  // Throws at the "PENDING" state, while the frame is being sent; the error goes to `reportError`.
  connection.subscribe('/a', undefined, () => {
    throw new Error('no');
  });
  const { states } = await subscribe(connection, '/b');
  await vi.advanceTimersByTimeAsync(240_000);
  expect(latest().take()).toEqual([['PING', undefined, undefined]]);
  latest().close(1006);
  expect(states.at(-1)).toBe('ERROR');
  expect(report).toHaveBeenCalled();
});

test('the page’s client knows the user’s topics, and ends with the session', async () => {
  User.set({ account_id: 7 });
  const client = getWebSocketClient();
  expect(getWebSocketClient()).toBe(client);
  expect(latest().url).toMatch(/^ws:\/\/[^/]+\/ta\/ws\?sft=[^&]*&asid=/);
  latest().open();
  // Never acknowledged, so it rejects when the session ends; the empty handler keeps that from
  // counting as an unhandled rejection.
  client.subscribeToUserTopic('/ai/events').catch(() => {});
  await client.publishUserMessage('ai/events', { text: 'Hi' });
  expect(latest().take()).toEqual([
    ['SUBSCRIBE', '/users/7/ai/events', expect.any(String)],
    ['PUBLISH', '/users/7/ai/events', undefined],
  ]);
  Session.expire();
  expect(latest().readyState).toBe(3);
  // Twice the reconnection wait, to show that none was scheduled.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(FakeSocket.all).toHaveLength(1);
});
