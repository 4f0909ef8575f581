/*
 * Talks to the support chat over real sockets and checks its history, its repeated messages and
 * its recovery after an outage. `openDesk` connects and matches answers to questions by number,
 * and `listAll` reads a thread back to its beginning. The tests steer refusals, lost answers and
 * outages through the sandbox. Nothing is reset between them, so each test uses a thread of its
 * own.
 */
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { ChatEntry } from '../../../ui/platform/app/common/supportPanel/supportChat/SupportChatClient';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();

interface Frame {
  number?: number;
  answer?: unknown;
  refusal?: string;
  event?: string;
  entry?: ChatEntry;
}

/** Opens a socket to the support chat, and collects all messages that arrive. */
async function openDesk(thread = 'thread-1001') {
  const { origin } = new URL(new TestBrowser().socketAddress);
  const socket = new WebSocket(`${origin}/sandbox/desk/socket?language=de`);
  const frames: Frame[] = [];
  // The listener is added before the socket opens, so a close at any later moment is noticed.
  const closed = new Promise((resolve) => socket.on('close', resolve));
  socket.on('message', (data) => frames.push(JSON.parse(String(data))));
  // A connection that is refused rejects here, which is how a test sees that the desk is down.
  await new Promise((resolve, reject) => {
    socket.on('open', resolve);
    socket.on('error', reject);
  });
  let number = 0;
  const ask = async <Answer>(question: object) => {
    number += 1;
    // Each question keeps its own copy of the number, because another may be asked while this one
    // still waits.
    const own = number;
    socket.send(JSON.stringify({ ...question, thread, number: own }));
    // Looks through the collected frames again and again until the answer is there. If it never
    // comes, the last error is thrown after the timeout, so a lost answer ends as a rejection.
    return vi.waitFor(() => {
      const frame = frames.find((one) => one.number === own);
      if (!frame) throw new Error('No answer yet.');
      return frame as { answer: Answer; refusal?: string };
    });
  };
  const send = (idOnExternalPlatform: string, text: string) => {
    const messageContent = { type: 'TEXT', payload: { text } };
    return ask<ChatEntry>({
      ask: 'send',
      message: { idOnExternalPlatform, messageContent, attachments: [] },
    });
  };
  return { frames, closed, ask, send };
}

const listAll = async ({ ask }: Awaited<ReturnType<typeof openDesk>>) => {
  const { answer } = await ask<{ messages: ChatEntry[] }>({ ask: 'recover' });
  const all = [...answer.messages];
  // The loop starts with `all` itself just to get going, and asks for what is older than the last
  // entry before it adds anything. An empty page ends it, as does a thread without messages.
  for (let page = all; page.length; all.push(...page)) {
    page = (await ask<ChatEntry[]>({ ask: 'older', before: all.at(-1)?.id })).answer;
  }
  return all;
};

test('three hundred messages are there from before, newest first', async () => {
  const past = await listAll(await openDesk());
  expect(past.filter((entry) => 'direction' in entry)).toHaveLength(300);
  const moments = past.map(({ createdAt }) => createdAt);
  expect(moments).toEqual(moments.toSorted().reverse());
  expect(new Set(past.map(({ id }) => id)).size).toBe(past.length);
});

test('a message is taken once, whether it was refused or its answer got lost', async () => {
  const desk = await openDesk('thread-1002');
  // The first sending is refused, and the second is taken but its answer is dropped. The third
  // uses the same id and gets the entry that is already stored.
  await callSandbox('POST', 'desk', { refuse: 1, lose: 1 });
  expect((await desk.send('mine', 'Hallo')).refusal).toBeTruthy();
  // The rejection is caught at once, since it can come while the next sending is still awaited and
  // would otherwise count as unhandled.
  const lost = desk.send('mine', 'Hallo').catch(() => 'lost');
  const { answer } = await desk.send('mine', 'Hallo');
  expect(answer).toMatchObject({ idOnExternalPlatform: 'mine', direction: 'inbound' });
  expect(await lost).toBe('lost');
  const all = await listAll(desk);
  expect(all.filter((entry) => 'idOnExternalPlatform' in entry)).toEqual([answer]);
});

test('who is cut off can’t come back until the desk is up, and misses nothing', async () => {
  const desk = await openDesk('thread-1003');
  await desk.send('mine', 'Ein Kollege, bitte');
  await callSandbox('POST', 'desk', { isDown: true });
  await desk.closed;
  await expect(openDesk('thread-1003')).rejects.toThrow();
  // The message is said before anybody has connected again, so it has to come from the recovered
  // history.
  await callSandbox('POST', 'desk', { isDown: false, say: ['Sind Sie noch da?'] });
  const again = await openDesk('thread-1003');
  // The outer wait repeats the question, because the message and the colleague may not be there at
  // the first recovery.
  await vi.waitFor(
    async () => {
      const { answer } = await again.ask<{ messages: ChatEntry[]; inboxAssignee: object }>({
        ask: 'recover',
      });
      expect(JSON.stringify(answer.messages)).toContain('Sind Sie noch da?');
      // Tom is the colleague for whom the user asked before the connection was closed.
      expect(answer.inboxAssignee).toMatchObject({ nickname: 'Tom' });
    },
    { timeout: 10_000 },
  );
});
