/*
 * Tests the chat's message store, its event bus and the hooks built on both. The socket client is
 * replaced by an object that keeps the callbacks it is given, so a test plays the server by
 * calling publish and setState. Tests of the store itself make their own instance, while those of
 * the hooks use the page's store under the id "chat". That store outlives a single test, so the
 * hook tests that write to it unmount at their end, which empties the chat.
 */
import { Component, type ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render, renderHook } from 'vitest-browser-react';
import type { SubscriptionState } from '../../../../core/socket/Subscription';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { AiAgentEvent } from './AiAgentEventBus';
import { AiAgentEventBusProvider, useAiAgentEventBus } from './AiAgentEventBusProvider';
import { AiAgentMessageStoreClass, AiAgentMessageStore as pageStore } from './AiAgentMessageStore';
import {
  MessageStoreInstanceIdProvider,
  useMessageStoreInstanceId,
} from './MessageStoreInstanceIdProvider';
import { useAiAgentMessages } from './useAiAgentMessages';
import { useStreamedMessage } from './useStreamedMessage';

/**
 * Until something subscribes, publish and setState do nothing. A subscription replaces them with
 * the handlers it passes in, so a test always talks to the latest subscriber.
 */
const socket = {
  publish: (_event: AiAgentEvent) => {},
  setState: (_state: SubscriptionState) => {},
  subscribeToUserTopic: vi.fn(async (_topic: string, onMessage, onStateChanged) => {
    socket.publish = onMessage;
    socket.setState = onStateChanged;
    return { subId: '1' };
  }),
  publishUserMessage: vi.fn(async () => {}),
  unsubscribe: vi.fn(async () => null),
};
// Vitest moves this call above the imports. That works because socket is read only when
// getWebSocketClient is called, by which time it has been set.
vi.mock('../../../../core/socket/WebSocketClient', () => ({ getWebSocketClient: () => socket }));

// Some tests throw on purpose, and React logs errors thrown in rendering with console.error.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
// Forgets the recorded calls, so that counts such as toHaveBeenCalledOnce begin at zero in each
// test. The socket's functions keep their behaviour.
afterEach(() => {
  vi.clearAllMocks();
});

/**
 * The text equals the id, so a test can check the order of a list by its texts. The default status
 * doesn't make a chat busy.
 */
const say = (id: string, status: AiAgentMessage['status'] = 'AGENT_COMPLETED'): AiAgentMessage => ({
  id,
  sender: 'agent',
  text: id,
  status,
  key: '',
  actions: {},
  sources: [],
});

test('each chat has a list of its own, which each write replaces', () => {
  const store = new AiAgentMessageStoreClass();
  const listener = vi.fn();
  const stop = store.subscribe('a', listener);
  store.addMessage('a', say('2'));
  store.addAllMessages('a', [say('3'), say('3')]);
  store.prependMessages('a', [say('0'), say('1')]);
  const before = store.getMessages('a');
  // No message has this id, yet the write still makes a new list and tells the listener. The
  // messages in it stay the same objects.
  store.updateMessage('a', 'none', { text: 'new' });
  expect(store.getMessages('a')).not.toBe(before);
  expect(store.getMessages('a')[0]).toBe(before[0]);
  // Both messages with the id 3 are changed, since duplicates are kept when they are added.
  store.updateMessage('a', '3', { text: 'new' });
  expect(store.getMessages('a').map(({ text }) => text)).toEqual(['0', '1', '2', 'new', 'new']);
  expect(store.getIsLastMessage('a', '3')).toBe(true);
  // One call for each write, however many messages it touches: one addition, two lists and two
  // updates.
  expect(listener).toHaveBeenCalledTimes(5);
  expect(store.hasMessages('b')).toBe(false);
  // An empty chat has no last message, so not even an empty id matches.
  expect(store.getIsLastMessage('b', '')).toBe(false);

  // Drops the messages and the listeners without telling them: the count stays at 5 although
  // another message is added. Calling stop after this must do no harm.
  store.cleanupInstance('a');
  store.addMessage('a', say('1'));
  stop();
  expect(listener).toHaveBeenCalledTimes(5);
  expect(store.getMessages('a')).toHaveLength(1);
});

// One message in work is enough, wherever it stands: USER_POLLING followed by AGENT_COMPLETED is
// still busy.
test.each([
  [['AGENT_ACCEPTED', 'AGENT_COMPLETED', 'ERROR', 'USER_ADDED_ATTACHMENT'], false],
  [['USER_CREATED'], true],
  [['USER_POLLING', 'AGENT_COMPLETED'], true],
  [['USER_CONFIRMING'], true],
  [['MESSAGE_BLOCKING'], true],
] as const)('with %s a chat is busy: %s', (statuses, isBusy) => {
  const store = new AiAgentMessageStoreClass();
  store.setMessages(
    'a',
    statuses.map((status, index) => say(String(index), status)),
  );
  expect(store.isPollingMessages('a')).toBe(isBusy);
});

/**
 * Supplies both contexts that the hooks need. The fixed id lets a test reach the same messages
 * through pageStore.
 */
const Chat = ({ children }: { children?: ReactNode }) => (
  <MessageStoreInstanceIdProvider instanceId="chat">
    <AiAgentEventBusProvider>{children}</AiAgentEventBusProvider>
  </MessageStoreInstanceIdProvider>
);

test('a component draws anew when what it selects of its chat changes, and the chat ends with it', async () => {
  const mount = vi.fn();
  // Defined outside the hook's callback, so that each rendering passes the same selector.
  const count = (messages: readonly AiAgentMessage[]) => messages.length;
  const { result, act, unmount } = await renderHook(
    () => {
      // Counts renderings, not mounts, as it runs each time the hook does.
      mount();
      return useAiAgentMessages(count);
    },
    { wrapper: Chat },
  );
  await act(() => result.current.addMessage(say('1', 'USER_POLLING')));
  expect(result.current.state).toBe(1);
  const renderings = mount.mock.calls.length;
  // Changes the text but not the number of messages. The selected value stays 1, so nothing is
  // rendered.
  await act(() => result.current.updateMessage('1', { text: 'new' }));
  expect(mount).toHaveBeenCalledTimes(renderings);
  expect(result.current.isPollingMessages).toBe(true);
  await unmount();
  expect(pageStore.hasMessages('chat')).toBe(false);
});

test('replies grow as their pieces come in, while one is awaited', async () => {
  const { result, act, unmount } = await renderHook(() => useStreamedMessage(), { wrapper: Chat });
  const stream = (message: string, message_key = 'k', status = 'STREAMING_RESPONSE') =>
    act(() => socket.publish({ status, message, message_key }));
  const read = () => result.current.streamedMessage.get('k', '…');
  // Arrives before streaming is on, which marks its key as gapped for good. A key of its own keeps
  // k usable for the pieces below.
  await stream('{"response":"early"}', 'unasked');
  await act(() => result.current.setEnableStreaming(true));
  await stream('{"response":"Two "}');
  await stream('{"response":"people"}');
  await stream('{"response":"others"}', 'other');
  // Pieces count only with the status STREAMING_RESPONSE, so this one is ignored.
  await stream('{"response":"more"}', 'k', 'RECOMMENDING');
  // A response that isn't a string, a message that isn't JSON and a bare null must neither add
  // text nor throw.
  for (const odd of ['{"response":{"a":1}}', 'no JSON', 'null']) await stream(odd);
  expect(read()).toBe('Two people');
  // Switching on again starts with no texts, even if streaming was on already.
  await act(() => result.current.setEnableStreaming(true));
  expect(read()).toBe('…');
  await unmount();
  // The subscription is handed over in a promise, so it may end a moment after the unmount.
  await vi.waitFor(() => expect(socket.unsubscribe).toHaveBeenCalledOnce());
});

test('nothing is joined over a gap, be it a lost connection or a time when nobody listened', async () => {
  const { result, act, unmount } = await renderHook(() => useStreamedMessage(), { wrapper: Chat });
  const stream = (response: string, message_key: string) =>
    socket.publish({
      status: 'STREAMING_RESPONSE',
      message: `{"response":"${response}"}`,
      message_key,
    });
  const read = (key: string) => result.current.streamedMessage.get(key, '…');
  await act(() => {
    socket.setState('ACTIVE');
    result.current.setEnableStreaming(true);
    // A lost connection ends the streaming only if a message is USER_POLLING at that time, so this
    // has to come before the ERROR.
    pageStore.setMessages('chat', [say('1', 'USER_POLLING')]);
    stream('You may', 'a');
    socket.setState('ERROR');
    socket.setState('ACTIVE');
    // Had a "not" been lost with the connection, joining the pieces would turn the meaning round.
    // The text must stay "You may".
    stream(' leave', 'a');
    // Another agent has taken over the reply, under a new key.
    stream(' leave', 'b');
  });
  expect([read('a'), read('b')]).toEqual(['You may', '…']);

  await act(() => {
    pageStore.setMessages('chat', [say('1', 'AGENT_COMPLETED'), say('2', 'USER_CREATED')]);
    result.current.setEnableStreaming(false);
    // Received while streaming is off, so the key c is marked and " today" isn't shown later, even
    // though streaming is on again. The key d begins afterwards and is shown.
    stream('Not', 'c');
    result.current.setEnableStreaming(true);
    stream(' today', 'c');
    stream('Soon', 'd');
  });
  expect([read('c'), read('d')]).toEqual(['…', 'Soon']);
  await unmount();
});

test('one listener’s fault keeps no event from the others, and all hear of the connection', async () => {
  const { result, act } = await renderHook(() => useAiAgentEventBus(), { wrapper: Chat });
  const heard = vi.fn();
  const onActive = vi.fn();
  // Registered ahead of the listener under test, which must get its event in spite of this error.
  result.current.addEventListener(() => {
    throw new Error('No');
  });
  const stop = result.current.addEventListener(heard, onActive);
  await act(() => {
    for (const state of ['PENDING', 'ACTIVE', 'ERROR'] as const) socket.setState(state);
    socket.publish({ status: 'OTHER' });
    // The second event comes after this, so heard has a single call.
    stop();
    socket.publish({ status: 'OTHER' });
  });
  expect(heard.mock.calls).toEqual([[{ status: 'OTHER' }]]);
  // Only ACTIVE counts as connected; PENDING and ERROR are both passed on as false.
  expect(onActive.mock.calls).toEqual([[false], [true], [false]]);
  result.current.sendToServer({ a: 1 });
  expect(socket.publishUserMessage).toHaveBeenCalledWith('ai/events', { a: 1 });
});

/**
 * Shows the message of an error thrown by its children as text, so that a test can look for it on
 * the page.
 */
class Catcher extends Component<{ children: ReactNode }> {
  override state = { message: '' };
  static getDerivedStateFromError = ({ message }: Error) => ({ message });
  override render() {
    return this.state.message || this.props.children;
  }
}
const Id = () => useMessageStoreInstanceId().instanceId;
/**
 * Returns undefined, which React renders as nothing; only the hook's error matters here.
 */
const Events = () => void useAiAgentEventBus();

test.each([
  ['Missing required', <MessageStoreInstanceIdProvider key="1" instanceId="" />],
  ['must be used within a MessageStoreInstanceIdProvider', <Id key="2" />],
  ['must be used within an AiAgentEventBusProvider', <Events key="3" />],
])('a chat that is put together wrongly says so: %s', async (message, element) => {
  const page = await render(<Catcher>{element}</Catcher>);
  await expect.element(page.getByText(message)).toBeInTheDocument();
});
