import { beforeEach, expect, test, vi } from 'vitest';
import { openSocket } from './openSocket';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const MESSAGES = '/ui/ai/agents/1/messages';
const TIMELINE = '/ui/ai/agents/1/timeline';

/** Follows a reply until it is whole. */
async function follow(browser: TestBrowser, { headers }: { headers: Record<string, string> }) {
  const path = new URL(headers.location ?? '').pathname.replace('/ta/rest', '');
  return vi.waitFor(async () => {
    const reply = await browser.get(path);
    expect(reply.status).not.toBe('STREAMING_MESSAGE');
    return reply;
  }, 5000);
}

test('an answer is streamed, stays in the timeline, and goes with the history', async () => {
  const browser = await TestBrowser.signIn();
  const { heard, send } = await openSocket(browser.socketAddress);
  send('SUBSCRIBE', '/users/1001/ai/events');
  const sent = await browser.call('POST', MESSAGES, { message: 'Hello' });
  expect([sent.status, (await browser.call('POST', MESSAGES, { message: 'And?' })).status]).toEqual(
    [202, 400],
  );
  const [working] = (await browser.get(TIMELINE)).items;
  expect(working.message.message).toMatchObject({
    ...{ type: 'async_response', response: { requires_polling: true } },
    next_response_key: sent.body.message_key,
  });

  const { message, message_key } = await follow(browser, sent);
  expect(message.response).toContain('Amélie');
  const pieces = heard
    .filter(({ body }) => body?.message_key === message_key)
    .map(({ body }) => JSON.parse(String(body?.message)).response);
  expect(pieces.length).toBeGreaterThan(1);
  expect(pieces.join('')).toBe(message.response);

  const { items, totalSize } = await browser.get(TIMELINE);
  expect(items.map((item: { message: object }) => item.message)).toMatchObject([
    { type: 'AGENT_TO_USER', message: message.response },
    { type: 'USER_TO_AGENT', message: 'Hello' },
  ]);
  expect(totalSize).toBe(2);
  const other = await TestBrowser.signIn(1002);
  expect((await other.call('GET', `/ui/ai/agents/response/${message_key}`)).status).toBe(404);
  await browser.call('DELETE', '/ui/ai/agents/1/history');
  expect((await browser.get(TIMELINE)).items).toEqual([]);
});
