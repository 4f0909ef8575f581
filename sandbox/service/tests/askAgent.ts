import { expect, vi } from 'vitest';
import type { TestBrowser } from './TestBrowser';

export const AGENT = '/ui/ai/agents/1';

type Sent = Awaited<ReturnType<TestBrowser['call']>>;

/** Waits until the assistant has written the whole reply, and returns it. */
export const read = (browser: TestBrowser, address: string) =>
  vi.waitFor(async () => {
    const reply = await browser.get(address);
    expect(reply.status).not.toBe('STREAMING_MESSAGE');
    return reply;
  }, 10_000);

/** Waits for the assistant's reply whose address the service has just sent. */
export function follow(browser: TestBrowser, { status, headers }: Sent) {
  expect(status).toBe(202);
  return read(browser, new URL(headers.location ?? '').pathname.replace('/ta/rest', ''));
}

/** Sends a message to a chat agent in a new session, and returns the reply with its kind and text. */
export async function ask(browser: TestBrowser, message: string, language = 'en', agent = AGENT) {
  const path = `${agent}/messages?start_new_session=1`;
  const headers = { 'Accept-Language': language };
  const reply = await follow(browser, await browser.call('POST', path, { message }, headers));
  const { type: kind = 'text', response } = reply.message;
  return { ...reply, kind, text: JSON.stringify(response) };
}

/** Sends the user's response to a reply of the assistant that waits for it. */
export const act = (
  browser: TestBrowser,
  { session_id }: { session_id: string },
  action: string,
  body?: unknown,
) => browser.call('POST', `/ui/ai/agents/sessions/${session_id}/actions/${action}`, body);
