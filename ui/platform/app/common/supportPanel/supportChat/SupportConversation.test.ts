/*
 * Checks that a conversation loses and doubles no message through outages, reloads, refusals and
 * slow answers. A fake desk plays the chat service and keeps its messages across pages, while
 * unsent ones survive in the session storage. A typical test opens a page, disturbs the desk, acts
 * as user or support, and compares the flat list that `read` returns. Since sending and recovering
 * are asynchronous, results are often awaited with `vi.waitFor`.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { stackTraceLogger } from '../../../../core/errors/stackTraceLogger';
import { ChatMemory } from './ChatMemory';
import { FakeDesk } from './fakeDesk';
import { isMessage, SUPPORT_EVENT_TYPES, type SupportMessage } from './SupportChatClient';
import { SupportConversation } from './SupportConversation';

beforeEach(() => {
  sessionStorage.clear();
  // Simulates production, where errors are only logged.
  vi.stubGlobal('__TOVU_DEBUG__', false);
  vi.spyOn(stackTraceLogger, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  // Vitest runs a function that `beforeEach` returns after the test, as cleanup.
  return () => vi.unstubAllGlobals();
});

/** Opens a page with a support chat. A second call simulates a reload of the page. */
async function openPage(desk: FakeDesk) {
  const conversation = new SupportConversation(
    'thread',
    async () => desk.createClient(),
    new ChatMemory(),
  );
  // `load` catches failures and puts them into the state, so a page can also be opened during an
  // outage.
  await conversation.load();
  return conversation;
}

const getText = ({ messageContent }: Pick<SupportMessage, 'messageContent'>) =>
  messageContent?.payload?.text;

/**
 * Lists what the user sees, in order: the text of stored messages or the type of events, then
 * unsent messages with their state, such as "mine (waiting)".
 */
function read(conversation: SupportConversation) {
  const { messages, unsent } = conversation.$state.get();
  return [
    ...[...messages.values()].map((entry) => (isMessage(entry) ? getText(entry) : entry.type)),
    ...unsent.map(({ content, state }) => `${content.payload.text} (${state})`),
  ];
}

const say = (conversation: SupportConversation, text: string) =>
  conversation.send({ type: 'TEXT', payload: { text } });

describe('in an outage', () => {
  // The second number is how many messages the desk holds beforehand. Eight answers are more than
  // one page, so the conversation has to load older pages until it meets a message it knows.
  test.each([
    ['a line and two answers', 0, ['one', 'two']],
    ['more answers than are told at once', 2, ['1', '2', '3', '4', '5', '6', '7', '8']],
    ['nothing', 5, []],
  ])('%s stand there once, as after a reload', async (_, past, answers) => {
    const desk = new FakeDesk(past);
    const page = await openPage(desk);
    const before = read(page);
    desk.breakOff();
    expect(await say(page, 'mine')).toBe(false);
    expect(read(page)).toEqual([...before, 'mine (waiting)']);
    for (const text of answers) desk.write(text);
    desk.reconnect();
    // The waiting line comes last, because it is only sent again once the missed answers have been
    // recovered.
    await vi.waitFor(() => expect(read(page)).toEqual([...before, ...answers, 'mine']));
    page.end();
    const reloaded = await openPage(desk);
    // Opening a page loads just the latest messages, so the older ones are fetched until none are
    // left.
    while (reloaded.$state.get().hasMoreMessages) await reloaded.loadMoreMessages();
    // Takes the answers and the line after them: `slice(-9)` for eight answers, and `slice(-1)`,
    // just the line, for none.
    expect(read(reloaded).slice(-answers.length - 1)).toEqual([...answers, 'mine']);
  });

  test('a page that is loaded meanwhile says so, and all is there after another try', async () => {
    const desk = new FakeDesk(2);
    await say(await openPage(desk), 'mine');
    desk.breakOff();
    const page = await openPage(desk);
    expect(page.$state.get()).toMatchObject({ hasFailed: true, isOpen: false, isLoading: false });
    // Ends the outage without the signal that `reconnect` gives, so it is the explicit `load` that
    // brings the messages back.
    desk.isDown = false;
    await page.load();
    expect(page.$state.get()).toMatchObject({ hasFailed: false, isOpen: true, agentName: 'Tom' });
    expect(read(page)).toEqual(['old 1', 'old 2', 'mine']);
  });
});

test('a chat that nobody looks at is tried again by itself', async () => {
  vi.useFakeTimers();
  const desk = new FakeDesk(1);
  desk.breakOff();
  const page = await openPage(desk);
  // The delay between attempts is 15 s. The first 20 s thus contain one failing attempt, which
  // sets the next for about 30 s, within the second 20 s.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(page.$state.get()).toMatchObject({ hasFailed: true, isLoading: false });
  desk.isDown = false;
  await vi.advanceTimersByTimeAsync(20_000);
  expect(page.$state.get()).toMatchObject({ hasFailed: false, isRecovered: true });
  // After a success, neither another attempt nor a time limit may be left pending.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

test.each([
  ['refused', 'refused'],
  ['lost', 'waiting'],
] as const)('a line that was %s stands there once after another try', async (fate, state) => {
  const desk = new FakeDesk();
  const page = await openPage(desk);
  // One fate for the first attempt and one for the second. The third finds none and succeeds.
  desk.fates.push(fate, fate);
  await say(page, 'mine');
  expect(read(page)).toEqual([`mine (${state})`]);
  const [{ id = '' } = {}] = page.$state.get().unsent;
  page.sendAgain(id);
  // `sendAgain` sets the state to "sending" at once, so the old state only returns when the second
  // attempt has failed.
  await vi.waitFor(() => expect(read(page)).toEqual([`mine (${state})`]));
  desk.write('answer');
  page.sendAgain(id);
  await vi.waitFor(() => expect(page.$state.get().unsent).toEqual([]));
  // Sorted, since it doesn't matter here whether the line stands before or after the answer.
  expect(read(page).toSorted()).toEqual(['answer', 'mine']);
  expect(read(await openPage(desk))).toEqual(read(page));
});

test('files that nobody answers to don’t keep the user waiting for ever', async () => {
  const desk = new FakeDesk();
  const page = await openPage(desk);
  vi.useFakeTimers();
  desk.fates.push('unanswered');
  const sending = page.send({ type: 'TEXT', payload: {} }, [new File(['x'], 'a.pdf')]);
  // The limit for a file of one byte is 60,000 ms plus 1/30 ms, so 120,000 ms are enough. The
  // promise must not be awaited before this, as the faked clock would stand still.
  await vi.advanceTimersByTimeAsync(120_000);
  vi.useRealTimers();
  expect(await sending).toBe(false);
  expect(page.$state.get().unsent).toMatchObject([{ state: 'waiting' }]);
});

test('a thread without a past can be used, and gaps in it are left out', async () => {
  const desk = new FakeDesk();
  const client = desk.createClient();
  const thread = await client.getThread('thread');
  const message = desk.write('old');
  for (const [messages, shown] of [
    [null, []],
    [[null, message], ['old']],
  ] as const) {
    // Replaces only the thread's `recover`, to return no list at all, or a list with an empty
    // entry.
    const recover = async () => ({ messages: messages as SupportMessage[] | null });
    const getThread = async () => thread && { ...thread, recover };
    const page = new SupportConversation(
      'thread',
      async () => ({ ...client, getThread }),
      new ChatMemory(),
    );
    await page.load();
    expect(page.$state.get()).toMatchObject({ isOpen: true, hasFailed: false });
    expect(read(page)).toEqual(shown);
  }
});

test('what the service refuses isn’t sent again by itself, and can be taken back', async () => {
  const desk = new FakeDesk();
  const page = await openPage(desk);
  desk.fates.push('refused');
  await say(page, 'mine');
  // Recovering sends waiting messages again but skips refused ones, so the line must still be
  // refused afterwards.
  desk.reconnect();
  await vi.waitFor(() => expect(page.$state.get().isLoading).toBe(false));
  expect(read(page)).toEqual(['mine (refused)']);
  // Also removes the line from the stored unsent messages. Otherwise the page opened next would
  // send it.
  page.discard(page.$state.get().unsent[0]?.id ?? '');
  expect(read(await openPage(desk))).toEqual([]);
});

test('what was on its way when the page was left goes out on the next one', async () => {
  const desk = new FakeDesk();
  const page = await openPage(desk);
  desk.breakOff();
  await say(page, 'first');
  await say(page, 'second');
  // An ended conversation no longer changes the stored unsent messages, so both lines are there
  // for the next one to send.
  page.end();
  desk.isDown = false;
  const next = await openPage(desk);
  await vi.waitFor(() => expect(read(next)).toEqual(['first', 'second']));
});

test('messages that come while older ones load, or several at once, are all there', async () => {
  const desk = new FakeDesk(5);
  const page = await openPage(desk);
  // Holds back the desk's answers, so that new messages arrive while the older page is still under
  // way. It must then be merged into the current state, not into the one from before the request.
  desk.isSlow = true;
  const loading = page.loadMoreMessages();
  desk.write('new 1');
  desk.write('new 2');
  desk.happen({
    type: SUPPORT_EVENT_TYPES.AGENT_CHANGED,
    data: { inboxAssignee: { nickname: 'Mara' } },
  });
  desk.isSlow = false;
  for (const answer of desk.waiting) answer();
  await loading;
  const all = ['old 1', 'old 2', 'old 3', 'old 4', 'old 5', 'new 1', 'new 2', 'AGENT_CHANGED'];
  expect(read(page)).toEqual(all);
  expect(page.$state.get()).toMatchObject({ agentName: 'Mara', hasMoreMessages: true });
  await page.loadMoreMessages();
  // Only an empty page proves that nothing older exists. The first request still found messages,
  // so it takes a second one to learn this.
  expect(page.$state.get().hasMoreMessages).toBe(false);
  expect(read(page)).toEqual(all);
});

test('older messages can still be had after an outage, and after a failure', async () => {
  const desk = new FakeDesk(9);
  const page = await openPage(desk);
  await page.loadMoreMessages();
  desk.breakOff();
  // A failed request leaves `hasMoreMessages` as it was, so the user can ask again.
  await page.loadMoreMessages();
  expect(page.$state.get()).toMatchObject({ hasFailedToLoadMore: true, hasMoreMessages: true });
  desk.reconnect();
  await vi.waitFor(() => expect(page.$state.get().isLoading).toBe(false));
  // After a lost connection, the thread returns known messages again, which must not appear twice.
  await page.loadMoreMessages();
  expect(read(page)).toHaveLength(9);
});

test('nobody writes for ever', async () => {
  const desk = new FakeDesk(1);
  const page = await openPage(desk);
  const isTyping = () => page.$state.get().isAgentTyping;
  // The three things that end the typing: the signal for it, a message from the support, and a
  // recovery, since the signal may have been missed while the connection was lost.
  for (const end of [
    () => desk.signal('agentTypingEnded'),
    () => desk.write('Here you are'),
    () => desk.reconnect(),
  ]) {
    desk.signal('agentTypingStarted');
    expect(isTyping()).toBe(true);
    end();
    await vi.waitFor(() => expect(isTyping()).toBe(false));
  }
});
