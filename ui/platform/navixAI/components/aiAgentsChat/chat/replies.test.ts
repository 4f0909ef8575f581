/*
 * Checks how a chat waits for replies: how often it asks, when it stops, and what it shows in the
 * end. A test passes `ask` a function that answers each request by its address, moves the fake
 * clock on, and then compares the requests recorded in `asked` and the messages of the chat. Since
 * time passes only through `wait`, the expected moments are exact, and half an hour takes no real
 * time.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as service from '../../../../services/aiAgents/AiAgentsService';
import type { AiAgentMessage, AiReplyRecord } from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentEventBus } from '../store/AiAgentEventBus';
import { cancelReply } from './answering';
import { createAgent, fakeAgent, openChat, summarize } from './fakeAgent';
import { sendText } from './sending';

vi.mock('../../../../services/aiAgents/AiAgentsService', { spy: true });

const SECOND = 1000;
const MINUTE = 60 * SECOND;
/**
 * The async variant also lets promises settle between timers, so a reply can arrive and schedule
 * the next request within one call. `wait(0)` runs just what is due now.
 */
const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  // The clock is faked before a test opens its chat, so that the timers which the chat sets are
  // under the test's control.
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  User.set({ company: { toggles: [] } });
});
afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
  vi.restoreAllMocks();
});

/**
 * Returns once the question has been sent. The function receives the address of each request, and
 * can answer with a record, with null or with a rejection.
 */
const ask = async (reply: (url: string) => AiReplyRecord | null | Promise<never>) => {
  const asked = fakeAgent(reply);
  const chat = openChat();
  await sendText(chat, 'Who is off?');
  return { chat, asked };
};

/**
 * The slash in the session's id shows whether addresses are encoded: it has to appear as "s%2F1".
 */
const ids = { session_id: 's/1', message_key: 'k1' };
const working: AiReplyRecord = { ...ids, status: 'STREAMING_MESSAGE', message: 'Two' };
const done: AiReplyRecord = {
  ...ids,
  status: 'OK',
  message: { response: 'Two people', uuid: '1' },
};

// Each row holds a description, the record, and the text and status expected for it. "{2} people"
// looks like JSON but isn't, and {"a":1} is JSON without a response, so both are shown as they
// came.
test.each<[string, AiReplyRecord, unknown, string]>([
  ['a text in a record', done, 'Two people', 'AGENT_COMPLETED'],
  ['a record as JSON', { ...done, message: '{"response":"Two"}' }, 'Two', 'AGENT_COMPLETED'],
  ['bare text', { ...done, message: '{2} people' }, '{2} people', 'AGENT_COMPLETED'],
  ['other JSON', { ...done, message: '{"a":1}' }, '{"a":1}', 'AGENT_COMPLETED'],
  [
    'untyped cards',
    { ...done, message: { response: { cards: [{ title: 'Where?' }] } } },
    { type: 'cards', response: { cards: [{ title: 'Where?' }] } },
    'AGENT_COMPLETED',
  ],
  ['an error', { ...ids, status: 'ERROR', message: 'Too much' }, 'Too much', 'ERROR'],
  [
    'an error without a word',
    { ...ids, status: 'ERROR' },
    'Something went wrong. Try again later.',
    'ERROR',
  ],
  [
    'a question without words',
    { ...ids, status: 'WAITING_CONFIRMATION' },
    'Confirm this to continue.',
    'USER_CONFIRMING',
  ],
])('a reply of %s is shown', async (_what, record, text, status) => {
  const { chat } = await ask(() => record);
  await wait(0);
  expect(summarize(chat.messages)).toEqual([
    ['user', 'Who is off?', 'AGENT_ACCEPTED'],
    ['agent', text, status],
  ]);
});

test('a form brings the links by which it is answered, besides its own', async () => {
  // The "accept" link of the record loses against the one made from the session's id, while the
  // custom link is kept.
  const links = { accept: '/old', custom_action: '/custom' };
  const { chat } = await ask(() => ({ ...ids, status: 'WAITING_CONFIRMATION', _links: links }));
  await wait(0);
  expect(chat.messages[1]?.actions).toEqual({
    accept: '/ui/ai/agents/sessions/s%2F1/actions/accept',
    reject: '/ui/ai/agents/sessions/s%2F1/actions/reject',
    custom_action: '/custom',
  });
});

test('replies are asked for every 2 seconds, for two minutes', async () => {
  const { chat, asked } = await ask(() => working);
  await wait(10 * MINUTE);
  // Requests at 0, 2, 4 and so on up to 118 seconds make 60. The remaining eight minutes add none.
  expect(asked).toHaveLength(60);
  expect(asked.slice(0, 3).map(({ at }) => at)).toEqual([0, 2 * SECOND, 4 * SECOND]);
  expect(chat.messages.at(-1)?.status).toBe('ERROR');
});

test('those that may take long are asked for more rarely after a minute, for half an hour', async () => {
  // This toggle selects the longer schedule. It is set before the question is sent.
  User.set({ company: { toggles: ['NAVIX_AI_AGENT_STREAMING'] } });
  const { chat, asked } = await ask(() => working);
  // By now 24 minutes have passed at the slower pace, which makes 48 of its 60 requests, so the
  // chat is still waiting.
  await wait(25 * MINUTE);
  const times = asked.map(({ at }) => at / SECOND);
  expect(times.slice(0, 3)).toEqual([0, 2, 4]);
  // The step grows from 2 to 30 seconds after the request at 60 seconds.
  expect(times.filter((at) => at > 55 && at < 130)).toEqual([56, 58, 60, 90, 120]);
  expect(chat.messages.at(-1)?.status).toBe('USER_POLLING');
  await wait(10 * MINUTE);
  // Sixty requests, 30 seconds apart, end at 31 minutes, within the 35 that have passed.
  expect(asked.filter(({ at }) => at > MINUTE)).toHaveLength(60);
  expect(chat.messages.at(-1)?.status).toBe('ERROR');
});

test('while text comes by itself nobody asks, until it pauses or the connection is lost', async () => {
  const { chat, asked } = await ask(() => working);
  const bus = new AiAgentEventBus();
  const disconnect = chat.connect(bus);
  bus.onWsStatusChange('ACTIVE');
  const say = (message_key = 'k1') => bus.publish({ status: 'STREAMING_RESPONSE', message_key });
  // Ten pieces, half a second apart, span five seconds, in which requests would otherwise be due
  // at 2 and 4 seconds. Only the first request, from before the pieces, is counted.
  for (let piece = 0; piece < 10; piece++) {
    say();
    await wait(500);
  }
  expect(asked).toHaveLength(1);
  // The last piece is now a second old, and this pause is enough for the chat to ask by itself.
  await wait(500);
  expect(asked).toHaveLength(2);
  say();
  // Losing the connection leads to a request at once, although a piece has only just arrived.
  bus.onWsStatusChange('ERROR');
  await wait(0);
  expect(asked).toHaveLength(3);
  say('other');
  // Text for another message causes no request, and 1.9 seconds end just before the next regular
  // one at 2 seconds.
  await wait(1900);
  expect(asked).toHaveLength(3);
  disconnect();
});

test('one request at a time, however long it takes', async () => {
  // Each request puts its own `resolve` here, so the test decides when the answer arrives.
  let answer = (_record: AiReplyRecord) => {};
  const slow = () => new Promise<AiReplyRecord>((resolve) => (answer = resolve)) as Promise<never>;
  const { chat, asked } = await ask(slow);
  await wait(MINUTE);
  expect(asked).toHaveLength(1);
  answer(done);
  await wait(0);
  expect(chat.messages[1]?.text).toBe('Two people');
});

test('an answer outlives an outage, in which it is asked for at a slower pace', async () => {
  // This rejection has no status, and the chat goes on asking after it. A rejection with status
  // 500 ends the waiting, as the next test shows.
  const outage = { errors: [{ key: 0, message: 'Offline' }] };
  let isOut = true;
  const { chat, asked } = await ask(() => (isOut ? Promise.reject(outage) : done));
  await wait(3 * SECOND);
  expect(chat.messages[1]?.isDelayed).toBeFalsy();
  // Half an hour at this pace brings far more than 60 requests, so failed ones don't use up the
  // limit that applies to a working reply.
  await wait(30 * MINUTE);
  // After three requests at the usual pace, the step grows from 2 to 10 seconds.
  expect(asked.slice(0, 5).map(({ at }) => at / SECOND)).toEqual([0, 2, 4, 14, 24]);
  expect(chat.messages[1]).toMatchObject({ status: 'USER_POLLING', isDelayed: true });
  isOut = false;
  await wait(10 * SECOND);
  const answered = { status: 'AGENT_COMPLETED', text: 'Two people', isDelayed: false };
  expect(chat.messages[1]).toMatchObject(answered);
});

test('a reply that the service refuses can be asked for again, as it was awaited before', async () => {
  let isRefused = true;
  const { chat, asked } = await ask((url) => {
    // The first reply points to the response "a", which is then refused, so two requests are made
    // in all.
    if (url === '/replies/k1') return createLongReply('a');
    return isRefused ? Promise.reject({ status: 500, errors: [] }) : working;
  });
  await wait(MINUTE);
  const [, failed] = chat.messages;
  expect(failed).toMatchObject({ status: 'ERROR', text: 'The answer didn’t arrive in full.' });
  expect(asked).toHaveLength(2);
  isRefused = false;
  // Asking again goes on with "a" instead of starting over at the first reply, and the message
  // blocks the chat again as a long-running one does.
  chat.askAgain(failed as AiAgentMessage);
  await wait(0);
  expect(asked.at(-1)?.url).toBe('/ui/ai/agents/response/a');
  expect(chat.messages[1]).toMatchObject({
    status: 'MESSAGE_BLOCKING',
    text: { type: 'async_response' },
  });
});

const redirect = (redirect_url?: string): AiReplyRecord => ({
  ...ids,
  status: 'REDIRECT',
  _links: { redirect_url },
});
// Each row holds a description, the replies by address, the addresses expected in order, and the
// final status. Where a redirect is refused, its target is missing from the addresses, because it
// must not even be requested.
test.each<[string, Record<string, AiReplyRecord>, string[], string]>([
  [
    'another agent',
    { '/replies/k1': redirect('/replies/k9'), '/replies/k9': done },
    ['/replies/k1', '/replies/k9'],
    'AGENT_COMPLETED',
  ],
  ['nowhere', { '/replies/k1': redirect() }, ['/replies/k1'], 'ERROR'],
  ['another site', { '/replies/k1': redirect('https://a.example/x') }, ['/replies/k1'], 'ERROR'],
  ['other pages', { '/replies/k1': redirect('/../../logout') }, ['/replies/k1'], 'ERROR'],
  [
    'work outside',
    {
      '/replies/k1': { ...ids, status: 'WAITING_EXTERNAL_SYNC' },
      '/ui/ai/agents/response/k1/sync': done,
    },
    ['/replies/k1', '/ui/ai/agents/response/k1/sync'],
    'AGENT_COMPLETED',
  ],
  [
    'work that the page starts',
    {
      '/replies/k1': { ...ids, status: 'WAITING_SYNC_EXEC', message: '{"a":1}' },
      '/replies/k2': done,
    },
    ['/replies/k1', '/replies/k2'],
    'AGENT_COMPLETED',
  ],
])('a reply that leads to %s is followed where it may', async (_to, replies, urls, status) => {
  const { chat, asked } = await ask((url) => replies[url] ?? null);
  await wait(0);
  expect(asked.map(({ url }) => url)).toEqual(urls);
  expect(chat.messages[1]?.status).toBe(status);
  const started = vi.mocked(service.postAgentAction).mock.calls.map(([url, body]) => [url, body]);
  const address = '/ui/ai/agents/sessions/s%2F1/actions/sync_execution';
  // Only the row that goes on to "/replies/k2" starts work, with the message parsed from JSON as
  // the body. The other rows must not post an action.
  expect(started).toEqual(urls[1] === '/replies/k2' ? [[address, { a: 1 }]] : []);
});

test('replies that lead round in a circle end', async () => {
  // The first reply leads to the second and back again. The chat has to give up without any time
  // passing, or this would go on forever.
  const { chat } = await ask((url) => redirect(url.endsWith('1') ? '/replies/k2' : '/replies/k1'));
  await wait(0);
  expect(chat.messages[1]?.status).toBe('ERROR');
});

test('what an agent asks for is worked out once, and sent until it has arrived', async () => {
  const question: AiReplyRecord = {
    ...ids,
    status: 'WAITING_CONTEXT_SYNC',
    message: { type: 'unknown', response: {}, uuid: 'u1' },
  };
  const records = [question, question, done];
  // Not awaited yet: `ask` runs up to its first await, so `fakeAgent` has been called before the
  // single failure is set up below.
  const asking = ask(() => records.shift() ?? done);
  vi.mocked(service.postContext).mockRejectedValueOnce({ status: 500 });
  await asking;
  await wait(4 * SECOND);
  const { calls } = vi.mocked(service.postContext).mock;
  expect(calls.map(([url]) => url)).toEqual(Array(2).fill('/ui/ai/agents/response/s%2F1/sync'));
  // Compares identity, not content: the second attempt has to send the very object that the first
  // one made.
  expect(calls[0]?.[1]).toBe(calls[1]?.[1]);
});

/**
 * A finished record that only names the next response to ask for, so the chat must go on instead
 * of showing it as the answer.
 */
const createLongReply = (next: string): AiReplyRecord => ({
  ...ids,
  status: 'OK',
  message: {
    type: 'async_response',
    response: { requires_polling: true },
    next_response_key: next,
  },
});

test('long-running replies are followed one after the other, and keep the chat busy', async () => {
  let isReady = false;
  const { chat } = await ask((url) => {
    if (url === '/replies/k1') return createLongReply('a');
    if (url.endsWith('/a')) return createLongReply('b');
    return isReady ? { ...done, message_key: 'b' } : { ...working, message_key: 'b' };
  });
  // Five minutes are beyond the two-minute limit of ordinary replies, and yet the chat must still
  // be waiting, now for "b".
  await wait(5 * MINUTE);
  expect(chat.messages[1]).toMatchObject({ status: 'MESSAGE_BLOCKING', key: 'b' });
  isReady = true;
  await wait(MINUTE);
  expect(chat.messages[1]).toMatchObject({ status: 'AGENT_COMPLETED', text: 'Two people' });
});

test('one that is cancelled while it is being asked for stays cancelled', async () => {
  let answer = (_record: AiReplyRecord) => {};
  const { chat } = await ask((url) => {
    if (url === '/replies/k1') return createLongReply('a');
    return new Promise<AiReplyRecord>((resolve) => (answer = resolve)) as Promise<never>;
  });
  // Gets the first reply and leaves the request for "a" open, so that the cancellation falls into
  // it.
  await wait(0);
  const message = chat.messages[1];
  if (!message) throw new Error('No reply');
  await cancelReply(chat, message);
  // The late answer must not overwrite the cancelled message.
  answer(done);
  await wait(MINUTE);
  expect(chat.messages[1]).toMatchObject({ status: 'ERROR', text: 'Canceled' });
  // The service is told the key of the response awaited now, not that of the first reply.
  expect(service.cancelResponse).toHaveBeenCalledWith('a');

  // If the service refuses to cancel, the user has to learn that the work may go on.
  vi.mocked(service.cancelResponse).mockRejectedValueOnce({ status: 409 });
  await cancelReply(chat, message);
  expect(chat.messages[1]?.text).toContain('may continue');
});

test('the end of a conversation ends what it waits for, and changes nothing later', async () => {
  const { chat, asked } = await ask(() => working);
  await wait(SECOND);
  // The switch comes after one second, before the second request is due at two, so the count stays
  // at one.
  chat.talkTo(createAgent('2'));
  await wait(MINUTE);
  expect(asked).toHaveLength(1);
  expect(chat.messages).toEqual([]);
});
