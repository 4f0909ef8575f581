/*
 * Plays whole conversations against a simulated agent and checks what the user would see and what
 * the service is asked. Each test opens a chat under a new id, since chats are kept for the life
 * of the page, and sets the service's answers before the action that needs them. It then sends,
 * uploads, answers or loads history, lets pending callbacks run with `settle`, and reads the
 * chat's messages, its state, its unsent entries and the recorded calls. Where the order of events
 * matters, a promise made with `Promise.withResolvers` holds a request open while the chat closes
 * or changes its agent. The clock and the mocks are shared by the tests, so they are set up before
 * each one and reset after it.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as service from '../../../../services/aiAgents/AiAgentsService';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import * as uploads from '../../../../services/aiAgents/uploadAttachments';
import { registerMessageType } from '../messages/messageTypes';
import { AiAgentMessageStore as store } from '../store/AiAgentMessageStore';
import type { AiChat } from './AiChat';
import { acceptReply, instructAgent, rejectReply } from './answering';
import { createAgent, fakeAgent, openChat, summarize } from './fakeAgent';
import { deleteChatHistory, loadOlderMessages, openHistory } from './history';
import { deliver, sendText } from './sending';
import { attachFiles, deliverWithFiles, uploadDocuments } from './uploading';

// With `spy: true` the real functions stay in place and are merely recorded, so a function that a
// test doesn't fake runs its real code.
vi.mock('../../../../services/aiAgents/AiAgentsService', { spy: true });
vi.mock('../../../../services/aiAgents/uploadAttachments', { spy: true });

// The clock has to be faked before `fakeAgent`, which takes the current time as its start. These
// are defaults: an agent that answers "Hello" at once and an empty history. Tests that need
// something else replace them later. The fixed hour matters too, as `say` makes messages of the
// hour before it.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-01-01T10:00:00Z') });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  User.set({ company: { toggles: [] } });
  fakeAgent(() => ({ status: 'OK', message: 'Hello' }));
  fakeHistory([]);
});
afterEach(() => {
  vi.useRealTimers();
  // Several tests compare the complete list of calls, so none may remain from the test before.
  vi.clearAllMocks();
  vi.restoreAllMocks();
});

/** Runs all pending callbacks that need no time. */
const settle = () => vi.advanceTimersByTimeAsync(0);

/**
 * Makes a message of the history. The id is a time because `loadOlderMessages` and `findTaken`
 * parse it as a date, hence the padding: `say(5)` has the id "2027-01-01T09:05:00.000Z" and the
 * key "h5". The keys differ from "k1", "k2" and so on, which `fakeAgent` gives out. `changes`
 * comes last and so overrides all the rest.
 */
const say = (minute: number, text = `${minute}`, changes: Partial<AiAgentMessage> = {}) =>
  ({
    id: `2027-01-01T09:${String(minute).padStart(2, '0')}:00.000Z`,
    sender: 'agent',
    text,
    status: 'AGENT_COMPLETED',
    key: `h${minute}`,
    actions: {},
    sources: [],
    ...changes,
  }) satisfies AiAgentMessage;

/** Simulates a history in pages of two messages, the latest first. */
function fakeHistory(messages: AiAgentMessage[]) {
  // The pages are cut at each call and not in advance, so a test can add to the array later and
  // thereby shift them. Of five messages, page 0 holds 5 and 4, page 1 holds 3 and 2, and page 2
  // holds 1.
  return vi.mocked(service.getTimeline).mockImplementation(async (_url, page) => ({
    messages: messages.toReversed().slice(page * 2, page * 2 + 2),
    currentPage: page,
    pageSize: 2,
    totalSize: messages.length,
    hasHistoryLoadFailed: false,
  }));
}

const textsOf = ({ messages }: AiChat) => messages.map(({ text }) => text);
/**
 * Pairs each sent text with the address it went to, which shows which agent got it.
 */
const sentTexts = () =>
  vi.mocked(service.sendMessage).mock.calls.map(([{ text }, url]) => [text, url]);

test('what is said before the agent and the history are there stays, and goes out then', async () => {
  // An agent without links has no address to send to, so the message has to wait.
  const chat = openChat({});
  sendText(chat, 'Hi');
  await settle();
  expect(service.sendMessage).not.toHaveBeenCalled();

  const page = Promise.withResolvers<void>();
  // Takes over the paging that `fakeHistory` has just installed, to wrap it in a version that
  // waits for `page`. This keeps the history loading until the test lets it go on.
  const load = fakeHistory([say(1), say(2)]).getMockImplementation();
  vi.mocked(service.getTimeline).mockImplementation(async (...args) => {
    await page.promise;
    return load?.(...args) as ReturnType<typeof service.getTimeline>;
  });
  // Now there is an address, but the history is still on its way. The message must wait for that
  // as well, so that the loaded messages end up before it and its reply.
  chat.talkTo(createAgent('1'));
  openHistory(chat);
  await settle();
  expect(service.sendMessage).not.toHaveBeenCalled();
  expect(textsOf(chat)).toEqual(['Hi']);
  page.resolve();
  await settle();
  expect(sentTexts()).toEqual([['Hi', '/agents/1/messages']]);
  expect(textsOf(chat)).toEqual(['1', '2', 'Hi', 'Hello']);
});

// `openHistory` opens the chat even if the first page has failed, as long as the conversation
// hasn't ended meanwhile. Without that, "Hi" would wait forever.
test('a history that can’t be loaded keeps nobody from writing', async () => {
  vi.mocked(service.getTimeline).mockRejectedValue({ status: 500 });
  const chat = openChat();
  openHistory(chat);
  sendText(chat, 'Hi');
  await settle();
  expect(textsOf(chat)).toEqual(['Hi', 'Hello']);
  expect(chat.$state.get()).toMatchObject({
    history: { isLoading: false, hasHistoryLoadFailed: true },
    statusMessages: [{ id: 'messageNotSent' }],
  });
});

test('older pages bring only what is older, also when new messages have moved them on', async () => {
  const all = [say(1), say(2), say(3), say(4), say(5)];
  fakeHistory(all);
  const chat = openChat();
  await openHistory(chat);
  expect(textsOf(chat)).toEqual(['4', '5']);
  // The two new messages shift the pages: page 1 now holds 5 and 4, which are shown already.
  // `loadOlderMessages` finds nothing older there and goes on to page 2, with 3 and 2.
  all.push(say(6), say(7));
  await loadOlderMessages(chat);
  expect(textsOf(chat)).toEqual(['2', '3', '4', '5']);
  await loadOlderMessages(chat);
  // The call before has fetched page 3 with message 1. As four pages of two cover all seven
  // messages, this call returns without a request, and nothing is added twice.
  await loadOlderMessages(chat);
  expect(textsOf(chat)).toEqual(['1', '2', '3', '4', '5']);
});

test('another agent gets a conversation of its own, while the last one still gets its message', async () => {
  // Keeps the first message on its way until the user has moved on to the second agent.
  const taken = Promise.withResolvers<Awaited<ReturnType<typeof service.sendMessage>>>();
  vi.mocked(service.sendMessage).mockReturnValueOnce(taken.promise);
  const chat = openChat();
  const sending = sendText(chat, 'For the first');
  await settle();
  chat.talkTo(createAgent('2'));
  expect(chat.messages).toEqual([]);
  sendText(chat, 'For the second');
  // The first agent takes its message only now. `sendText` still reports success, but neither that
  // message nor its reply may appear in the conversation with the second agent.
  taken.resolve({ id: 'k9', _links: { message: '/replies/k9' } });
  expect(await sending).toBe(true);
  await settle();
  expect(textsOf(chat)).toEqual(['For the second', 'Hello']);
  expect(sentTexts().map(([, url]) => url)).toEqual(['/agents/1/messages', '/agents/2/messages']);
});

// A message in `chat.unasked` stands for work that the user hasn't asked for, and holds back what
// the user says. Each row ends that work in another way, and each must release the waiting
// message, even closing the chat.
test.each([
  ['once that is done', (chat: AiChat, { id }: AiAgentMessage) => chat.update(id, DONE)],
  ['when it fails', (chat: AiChat, { id }: AiAgentMessage) => chat.update(id, { status: 'ERROR' })],
  ['when the chat closes', (chat: AiChat) => chat.close()],
])('what is said while the agent works unasked goes out %s', async (_when, end) => {
  const chat = openChat();
  const work = chat.createMessage({ key: 'k0' });
  chat.unasked.add(work.id);
  chat.messages = [work];
  sendText(chat, 'Hi');
  await settle();
  expect(service.sendMessage).not.toHaveBeenCalled();
  end(chat, work);
  await settle();
  expect(sentTexts()).toEqual([['Hi', '/agents/1/messages']]);
});
/**
 * Can stand below the table that uses it, because the table's functions read it when the tests
 * run, and by then the whole module has been evaluated.
 */
const DONE = { status: 'AGENT_COMPLETED', text: 'Ask more' } as const;

test('a message that can’t be sent is still there when the chat comes back, without repetition', async () => {
  vi.mocked(service.sendMessage).mockRejectedValueOnce({ status: 500 });
  const chat = openChat();
  expect(await sendText(chat, 'Hi', new Map([['page', 'home']]))).toBe(false);
  chat.close();
  expect(chat.messages).toEqual([]);
  expect(chat.unsent.hasAny()).toBe(true);
  chat.talkTo(createAgent('1'));
  const [message] = chat.messages;
  expect(message).toMatchObject({ text: 'Hi', status: 'ERROR' });
  // Sends the restored message itself and not a new one with the same text, so the conversation
  // has "Hi" once.
  expect(await deliver(chat, message as AiAgentMessage)).toBe(true);
  await settle();
  expect(summarize(chat.messages)).toEqual([
    ['user', 'Hi', 'AGENT_ACCEPTED'],
    ['agent', 'Hello', 'AGENT_COMPLETED'],
  ]);
  // Closing puts aside what is unsent. The message has been accepted by now, so nothing may be
  // left over.
  chat.close();
  expect(chat.unsent.hasAny()).toBe(false);
});

// The clock stands at 10:00 and `say(59)` is from 09:59, well within the hour that `findTaken`
// allows. The second row is a day older, and the third has another text, so in both cases the
// question counts as not sent.
test.each<[string, Partial<AiAgentMessage>, boolean]>([
  ['that has arrived is followed', {}, true],
  ['isn’t taken for an older one', { id: '2026-12-31T10:00:00.000Z' }, false],
  ['isn’t taken for another one', { text: 'Ho' }, false],
])('a question whose answer was lost and %s', async (_what, changes, isTaken) => {
  // The failure's details are inside `cause` here, while the next test has them directly in the
  // rejected object. Both must lead to a look in the history.
  const lost = new Error('lost', { cause: { errors: [{ key: 0 }] } });
  vi.mocked(service.sendMessage).mockRejectedValueOnce(lost);
  fakeHistory([say(59, 'Hi', { sender: 'user', status: 'AGENT_ACCEPTED', ...changes })]);
  const chat = openChat();
  expect(await sendText(chat, 'Hi')).toBe(isTaken);
  await settle();
  expect(textsOf(chat)).toEqual(isTaken ? ['Hi', 'Hello'] : ['Hi']);
});

test('a question that may have arrived in an outage isn’t asked twice', async () => {
  const outage = { errors: [{ key: 0 }] };
  vi.mocked(service.sendMessage).mockRejectedValueOnce(outage);
  // With the history out of reach as well, nobody can tell whether the question has arrived. The
  // second attempt therefore fails without sending, and the third finds "Hi" in the history and
  // follows it. That makes one call of `sendMessage` in all.
  vi.mocked(service.getTimeline).mockRejectedValue(outage);
  const chat = openChat();
  expect(await sendText(chat, 'Hi')).toBe(false);
  const [message] = chat.messages;
  expect(await deliver(chat, message as AiAgentMessage)).toBe(false);
  fakeHistory([say(59, 'Hi', { sender: 'user', status: 'AGENT_ACCEPTED' })]);
  expect(await deliver(chat, message as AiAgentMessage)).toBe(true);
  expect(service.sendMessage).toHaveBeenCalledOnce();
});

test('a message that the history has brought already isn’t shown twice', async () => {
  const taken = Promise.withResolvers<Awaited<ReturnType<typeof service.sendMessage>>>();
  vi.mocked(service.sendMessage).mockReturnValueOnce(taken.promise);
  const chat = openChat();
  sendText(chat, 'Hi');
  await settle();
  chat.close();
  // Both messages have the key "k", the one that the pending request will return. Until then the
  // sent "Hi" has no key to compare, so it shows beside its copy from the history. Once the key is
  // known, one of the two has to go.
  fakeHistory([say(1, 'Hi', { sender: 'user', key: 'k' }), say(2, 'Two', { key: 'k' })]);
  chat.talkTo(createAgent('1'));
  await openHistory(chat);
  expect(textsOf(chat)).toEqual(['Hi', 'Two', 'Hi']);
  taken.resolve({ id: 'k', _links: { message: '/replies/k' } });
  await settle();
  expect(textsOf(chat)).toEqual(['Hi', 'Two']);
});

test('a new session is asked for until the agent has taken a message', async () => {
  const options = { isStartingNewSession: true };
  vi.mocked(service.sendMessage).mockRejectedValueOnce({ status: 500 });
  const chat = openChat();
  for (const text of ['1', '2', '3']) await sendText(chat, text, undefined, options);
  // The fourth argument asks for a new session. The first message fails, so the second must ask
  // again; the second is taken, so the third continues that session.
  const flags = vi.mocked(service.sendMessage).mock.calls.map((call) => call[3]);
  expect(flags).toEqual([true, true, false]);
});

test('a deleted conversation is gone, one that can’t be deleted stays and goes on', async () => {
  const chat = openChat();
  await sendText(chat, 'Hi');
  vi.mocked(service.deleteHistory).mockRejectedValueOnce({ errors: [{ message: 'Locked' }] });
  await deleteChatHistory(chat);
  // The reply to "Hi" arrives after the failed deletion, which shows that the conversation hasn't
  // been cut off.
  await settle();
  expect(textsOf(chat)).toEqual(['Hi', 'Hello']);
  expect(chat.$state.get().statusMessages).toMatchObject([{ message: 'Locked' }]);
  vi.mocked(service.deleteHistory).mockResolvedValueOnce({});
  await deleteChatHistory(chat);
  expect(chat.messages).toEqual([]);
});

const file = (name: string, size = 1) => new File(['a'.repeat(size)], name);
/**
 * Uploads succeed except for the names in `failing`. Both lists come in one result, so a single
 * call can succeed in part.
 */
const fakeUploads = (failing: string[]) =>
  vi.mocked(uploads.uploadAttachments).mockImplementation(async (files) => ({
    succeeded: files
      .filter(({ name }) => !failing.includes(name))
      .map((one) => ({ file: one, attachmentId: `id of ${one.name}` })),
    failed: files
      .filter(({ name }) => failing.includes(name))
      .map((one) => ({ file: one, error: 'Broken' })),
    successMessage: 'Uploaded',
    failureMessage: 'Failed',
  }));

test('files go before their text, also in a new session, and those that fail return to the composer', async () => {
  fakeUploads(['b.csv']);
  const chat = openChat();
  const hiddenContext = new Map([['page', 'home']]);
  const files = [file('a.csv'), file('b.csv')];
  // Puts the files into the composer of agent "1" first, to show that the uploaded one leaves it
  // and the failed one is there afterwards.
  chat.unsent.setFiles('1', { files });
  const upload = { messageText: ' Sum these ', hiddenContext };
  await uploadDocuments(chat, files, upload, { isStartingNewSession: true });
  // The default `[]` lets the checks below fail with a clear message if nothing was sent, instead
  // of an error from the destructuring.
  const [[message, , , isNewSession] = []] = vi.mocked(service.sendMessage).mock.calls;
  expect(message).toMatchObject({ text: 'Sum these', hiddenContext });
  expect(isNewSession).toBe(true);
  expect(chat.messages[0]?.attachments).toMatchObject([
    { id: 'id of a.csv', docType: 'csv', state: 'uploaded' },
    { id: '', state: 'error' },
  ]);
  expect(chat.unsent.getFiles('1')).toMatchObject({
    files: [{ name: 'b.csv' }],
    fileErrors: [{ type: 'error' }],
  });
});

test('a message of whose files none has arrived waits with them, and takes them along', async () => {
  fakeUploads(['a.csv', 'b.csv']);
  const chat = openChat();
  await uploadDocuments(chat, [file('a.csv'), file('b.csv', 2)], { messageText: 'Sum these' });
  const [message] = chat.messages as [AiAgentMessage];
  expect(message).toMatchObject({ status: 'ERROR', files: [{ name: 'a.csv' }, { name: 'b.csv' }] });
  // The message holds the files itself now, so the composer lists no files, just one error for
  // each.
  expect(chat.unsent.getFiles('1')).toMatchObject({ files: [], fileErrors: [{}, {}] });
  expect(service.sendMessage).not.toHaveBeenCalled();

  // According to the history, one of the two sent files has arrived, so only the other is sent again.
  const attachments = [{ id: '7', name: 'a.csv', docType: 'csv', size: '1 B', state: 'default' }];
  // The entry has the name and size of the first file, "a.csv" with one byte, and is a minute old.
  fakeHistory([
    say(59, '', { sender: 'user', status: 'USER_ADDED_ATTACHMENT', attachments } as object),
  ]);
  fakeUploads([]);
  expect(await deliverWithFiles(chat, message)).toBe(true);
  const { calls } = vi.mocked(uploads.uploadAttachments).mock;
  expect(calls.at(-1)?.[0].map(({ name }) => name)).toEqual(['b.csv']);
  expect(sentTexts()).toEqual([['Sum these', '/agents/1/messages']]);
  expect(chat.messages[0]).toMatchObject({
    status: 'AGENT_ACCEPTED',
    files: undefined,
    attachments: [{ id: '7', state: 'uploaded' }, { state: 'uploaded' }],
  });
  expect(chat.unsent.getFiles('1').fileErrors).toEqual([]);
});

test('a text goes after its files to whom it was written, wherever the user is by then', async () => {
  const uploaded = Promise.withResolvers<void>();
  fakeUploads([]);
  // Wraps the faked upload so that it waits for `uploaded`, as the user closes the chat and turns
  // to another agent in the meantime.
  const upload = vi.mocked(uploads.uploadAttachments).getMockImplementation();
  vi.mocked(uploads.uploadAttachments).mockImplementation(async (...args) => {
    await uploaded.promise;
    return upload?.(...args) as ReturnType<typeof uploads.uploadAttachments>;
  });
  const chat = openChat();
  const sending = uploadDocuments(chat, [file('a.csv')], { messageText: 'Sum this' });
  await settle();
  chat.close();
  chat.talkTo(createAgent('2'));
  uploaded.resolve();
  await sending;
  expect(sentTexts()).toEqual([['Sum this', '/agents/1/messages']]);
  expect(chat.messages).toEqual([]);
});

// "Uploaded" is the success message from `fakeUploads`. It goes to the agent's separate
// `agentMessage` address and doesn't show in the chat, where the empty text is that of the message
// with the files.
test.each([
  [{}, ['Uploaded']],
  [{ hideUploadSuccessMessage: true }, []],
])(
  'the agent is told of files without a text, unless that is unwanted: %o',
  async (options, told) => {
    fakeUploads([]);
    const chat = openChat();
    await uploadDocuments(chat, [file('a.csv')], options);
    expect(sentTexts()).toEqual(told.map((text) => [text, '/agents/1/messages?agentMessage=true']));
    await settle();
    expect(textsOf(chat)).toEqual(['', ...told.map(() => 'Hello')]);
  },
);

test('files that are too many, too large or there already are refused', () => {
  const chat = openChat();
  const attach = (...files: File[]) => {
    // Allows two files of at most 1 MB each.
    attachFiles(chat, files, 2, 1);
    const { files: taken, fileErrors } = chat.unsent.getFiles('1');
    return [taken.map(({ name }) => name), fileErrors.length];
  };
  // The large file is one byte over the limit. In the next step "a" is there already and "b" fills
  // the second place, so "c" and "d" are both refused. There is one error each time: errors of an
  // earlier attempt are replaced, and two files over the limit share one.
  expect(attach(file('a'), file('large', 1024 * 1024 + 1))).toEqual([['a'], 1]);
  expect(attach(file('a'), file('b'))).toEqual([['a', 'b'], 1]);
  expect(attach(file('c'), file('d'))).toEqual([['a', 'b'], 1]);
});

/**
 * A reply that waits for the user's decision, which its status `USER_CONFIRMING` says. The text of
 * `confirm_action` is what appears as the user's message on acceptance.
 */
const form = say(1, '', {
  text: { type: 'testform', response: { confirm_action: 'Send it' } },
  status: 'USER_CONFIRMING',
  actions: {
    accept: '/s/actions/accept?a=1',
    reject: '/s/actions/reject',
    custom_action: '/custom',
  },
});
// Gives the form's type the code that turns entered values into the payload to send and the text
// to show afterwards. It throws if there are no values, which the case "not to be read" below
// relies on.
registerMessageType('testform', {
  canCreateSuggestion: false,
  load: async () => ({
    Display: () => null,
    enrichPayload({ values }) {
      if (!values) throw new Error('Nothing there');
      return { payload: values, newMessageText: { type: 'testform', response: 'sent' } };
    },
  }),
});

async function openForm() {
  fakeHistory([form]);
  const chat = openChat();
  await openHistory(chat);
  return chat;
}

test('an accepted reply shows what was sent, and the next one is awaited in the same write', async () => {
  // Keeps the reply unfinished, so that the chat is still polling when the checks run.
  fakeAgent(() => ({ status: 'STREAMING_MESSAGE' }));
  const chat = await openForm();
  const states: boolean[] = [];
  // Records at each change whether the chat is polling. A `false` would mean that the form was
  // already answered while nothing was awaited yet, in a separate write.
  store.subscribe(chat.instanceId, () => states.push(store.isPollingMessages(chat.instanceId)));
  const displayState = { values: { days: 2 }, validate: async () => true };
  await acceptReply(chat, form, { displayState });
  expect(service.postAgentAction).toHaveBeenCalledWith(form.actions.accept, { days: 2 }, form.key);
  expect(chat.messages).toMatchObject([
    {
      text: { response: 'sent' },
      status: 'AGENT_COMPLETED',
      inputData: { action: 'ACCEPT', data: { days: 2 } },
    },
    { sender: 'user', text: 'Send it' },
    { sender: 'agent', status: 'USER_POLLING', key: 'k1' },
  ]);
  // The clock stands still, so ids made from the time alone would be equal for messages created
  // together.
  expect(new Set(chat.messages.map(({ id }) => id)).size).toBe(3);
  expect(states).not.toContain(false);
});

// The last column lists the expected calls of `postAgentAction`: address, payload and key of the
// reply. Where it is empty, the form must still be open, and in every case no answer may remain
// marked as under way.
test.each<[string, (chat: AiChat) => unknown, unknown[][]]>([
  ['rejected', (chat) => rejectReply(chat, form), [['/s/actions/reject', form.text, 'h1']]],
  [
    'given instructions',
    (chat) => instructAgent(chat, form, 'Later'),
    [['/custom', { instructions: 'Later' }, 'h1']],
  ],
  ['invalid', (chat) => acceptReply(chat, form, { displayState: { validate: () => false } }), []],
  ['not to be read', (chat) => acceptReply(chat, form), []],
  [
    'accepted twice at once',
    async (chat) => {
      const displayState = { values: 1 };
      // Isn't awaited yet, so that the second call comes while the first is still at work and has
      // to be ignored.
      const first = acceptReply(chat, form, { displayState });
      await acceptReply(chat, form, { displayState });
      await first;
    },
    [[form.actions.accept, 1, 'h1']],
  ],
])('a reply that is %s sends what it should', async (_how, act, sent) => {
  const chat = await openForm();
  await act(chat);
  expect(vi.mocked(service.postAgentAction).mock.calls).toEqual(sent);
  expect(chat.messages[0]?.status).toBe(sent.length ? 'AGENT_COMPLETED' : 'USER_CONFIRMING');
  expect(chat.$state.get().answering.size).toBe(0);
});

test('an answer that has arrived though we heard nothing of it isn’t asked for again', async () => {
  const chat = await openForm();
  const inputData = { action: 'ACCEPT', data: { days: 2 } };
  // From here on the history has the form as answered, with a later message after it. Since the
  // request itself fails, `catchUp` has to find this, take over the answer, append the later
  // message and leave no error.
  fakeHistory([{ ...form, status: 'AGENT_COMPLETED', inputData }, say(9)]);
  vi.mocked(service.postAgentAction).mockRejectedValueOnce({});
  await acceptReply(chat, form, { displayState: { values: { days: 2 } } });
  expect(chat.messages).toMatchObject([{ status: 'AGENT_COMPLETED', inputData }, { text: '9' }]);
  expect(chat.$state.get().statusMessages).toEqual([]);
});

test('an answer that is refused leaves the reply open as filled in, and says why', async () => {
  const chat = await openForm();
  const state = { values: 1 };
  chat.unsent.keepReplyState(chat.agent, form, state);
  const refusal = { errors: [{ message: 'Too few days left' }] };
  // The history still has the form without an answer, so `catchUp` finds nothing and the refusal
  // is shown. This holds for accepting and rejecting alike.
  for (const act of [acceptReply, rejectReply]) {
    vi.mocked(service.postAgentAction).mockRejectedValueOnce(refusal);
    await act(chat, form, { displayState: state });
    expect(chat.messages).toEqual([form]);
    expect(chat.$state.get()).toMatchObject({
      answering: new Set(),
      statusMessages: [{ message: 'Too few days left' }],
    });
  }
  chat.close();
  chat.talkTo(createAgent('1'));
  // The user's question has the same key as the form that answers it. It must not be mistaken for
  // an answered reply when the history loads, or what was filled in would be deleted.
  fakeHistory([say(0, 'Two days off', { sender: 'user', key: form.key }), form]);
  await openHistory(chat);
  expect(chat.unsent.getReplyState(chat.agent, form)).toBe(state);
  await acceptReply(chat, form, { displayState: state });
  expect(chat.unsent.getReplyState(chat.agent, form)).toBeUndefined();
});

test('a reply counts as filled in once the user has changed it, not each time it is drawn', async () => {
  const { unsent, agent } = await openForm();
  // Each drawing passes a new object with equal values, so the comparison must go by content. The
  // time in between must not make it a change either.
  for (let time = 0; time < 3; time++) {
    unsent.openReplyState(agent, form);
    unsent.keepReplyState(agent, form, { values: 1 });
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect(unsent.hasAny()).toBe(false);
  unsent.keepReplyState(agent, form, { values: 2 });
  expect(unsent.openReplyState(agent, form)).toEqual({ values: 2 });
  // Drawing the form again with the changed values must not make them the new starting point, or
  // the entry would count as untouched.
  unsent.keepReplyState(agent, form, { values: 2 });
  expect(unsent.hasAny()).toBe(true);
});

test('an answer that is on its way when the chat closes shows once it is there', async () => {
  const chat = await openForm();
  const answer = Promise.withResolvers<Awaited<ReturnType<typeof service.postAgentAction>>>();
  vi.mocked(service.postAgentAction).mockReturnValueOnce(answer.promise);
  const accepting = acceptReply(chat, form, { displayState: { values: 1 } });
  await settle();
  chat.close();
  chat.talkTo(createAgent('1'));
  // The history still brings the form as open, because the service hasn't answered yet. When the
  // answer arrives, it has to be applied to this newly loaded message.
  await openHistory(chat);
  answer.resolve({ key: 'k5', _links: { message: '/replies/k5' } });
  await accepting;
  await settle();
  expect(textsOf(chat)).toEqual([{ type: 'testform', response: 'sent' }, 'Send it', 'Hello']);
});
