/*
 * Mounts the chat's hooks together in a browser, with the service's functions spied on, and judges
 * them by the rendered text and the recorded calls. Content joins the message texts in a paragraph
 * and the suggestions, led by their key, in a quote. Rendering fills the shared variables `bus`
 * and `chat`, so a test can use them only after it has mounted the content. A new key remounts
 * Content, which is how the tests switch agents or open a chat again.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import * as service from '../../../../services/aiAgents/AiAgentsService';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import '../messages/messageTypes';
import { AiAgentEventBus } from '../store/AiAgentEventBus';
import { AiAgentEventBusProvider } from '../store/AiAgentEventBusProvider';
import { MessageStoreInstanceIdProvider } from '../store/MessageStoreInstanceIdProvider';
import { useAiAgentMessages } from '../store/useAiAgentMessages';
import { createAgent, fakeAgent } from './fakeAgent';
import { deleteChatHistory } from './history';
import { useAiChat } from './useAiChat';
import { useAutoSuggestions } from './useAutoSuggestions';
import { useInitialMessage } from './useInitialMessage';
import { useMessagesHistory } from './useMessagesHistory';
import { useRecommendedSuggestions } from './useRecommendedSuggestions';

// With `spy` the real functions stay in place but record their calls, so a test can replace single
// answers.
vi.mock('../../../../services/aiAgents/AiAgentsService', { spy: true });

let bus: AiAgentEventBus;
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // A plain function is needed here, as an arrow function wouldn't receive the bus as `this`. The
  // real `init` doesn't run, and events come only from what a test publishes.
  vi.spyOn(AiAgentEventBus.prototype, 'init').mockImplementation(function (this: AiAgentEventBus) {
    bus = this;
  });
  User.set({ company: { toggles: [] } });
  fakeAgent(() => ({ status: 'OK', message: 'Hello' }));
  // The history is empty by default, so the texts on the page stem from the test itself.
  vi.mocked(service.getTimeline).mockImplementation(async () => ({
    messages: [],
    currentPage: 0,
    pageSize: 20,
    totalSize: 0,
    hasHistoryLoadFailed: false,
  }));
});
afterEach(() => {
  vi.clearAllMocks();
  vi.restoreAllMocks();
});

let chat: ReturnType<typeof useAiChat>;
function Content({ agent, question }: { agent: AiAgent; question?: string }) {
  chat = useAiChat(agent);
  const { isLoadingMessagesHistory: isLoading } = useMessagesHistory({ selectedAgent: agent });
  useInitialMessage({ selectedAgent: agent, initialMessage: question });
  useAutoSuggestions({ selectedAgent: agent, isLoading });
  const { suggestions } = useRecommendedSuggestions(agent, false);
  const { state: messages } = useAiAgentMessages();
  return (
    <>
      <p>{messages.map(({ text }) => text).join(', ')}</p>
      <q>{[suggestions.key, ...suggestions.suggestions].join(', ')}</q>
    </>
  );
}

/** Renders a chat's content as the chat's panel does, with a key for each agent. */
const mount = (agent: AiAgent, question?: string, version = '') => (
  <MessageStoreInstanceIdProvider instanceId="hooks">
    <AiAgentEventBusProvider>
      <Content key={agent.remoteId + version} agent={agent} question={question} />
    </AiAgentEventBusProvider>
  </MessageStoreInstanceIdProvider>
);
const countSent = () => vi.mocked(service.sendMessage).mock.calls.length;

test('each agent hears the first question once, also when the conversation is deleted', async () => {
  const page = await render(mount(createAgent('1'), 'Who is off?'));
  const text = page.getByRole('paragraph');
  await expect.element(text).toHaveTextContent('Who is off?, Hello');
  await page.rerender(mount(createAgent('2'), 'Who is off?'));
  await expect.element(text).toHaveTextContent('Who is off?, Hello');
  expect(countSent()).toBe(2);

  // The deletion succeeds once without a server.
  vi.mocked(service.deleteHistory).mockResolvedValueOnce({});
  await deleteChatHistory(chat);
  // The key changes from "2" to "2 anew", so Content starts afresh for the same agent.
  await page.rerender(mount(createAgent('2'), 'Who is off?', ' anew'));
  // The third history request, after one for each earlier mount, shows that the hooks have run
  // again. Without this wait, the count below could be checked before a repeated question had a
  // chance to be sent.
  await vi.waitFor(() => expect(service.getTimeline).toHaveBeenCalledTimes(3));
  await expect.element(text).toHaveTextContent('');
  expect(countSent()).toBe(2);
});

test('suggestions are asked for once after an answer; that they fail is nobody’s concern', async () => {
  const agent = { ...createAgent('1'), autoSuggestionsEnabled: true };
  // The first call is the user's question, and the second is the request for suggestions that
  // follows the answer.
  vi.mocked(service.sendMessage)
    .mockResolvedValueOnce({ id: 'a', _links: { message: '/replies/a' } })
    .mockRejectedValueOnce({ status: 500 });
  const page = await render(mount(agent, 'Hi'));
  await vi.waitFor(() => expect(countSent()).toBe(2));
  const [message, url] = vi.mocked(service.sendMessage).mock.calls[1] ?? [];
  expect(message?.text).toContain('Can you give some suggestions');
  expect(url).toBe(agent._links?.agentMessage);
  // The anchors make sure that neither the request for suggestions nor its failure shows up as a
  // further message.
  await expect.element(page.getByRole('paragraph')).toHaveTextContent(/^Hi, Hello$/);
});

test('what the service recommends replaces the last recommendation', async () => {
  const page = await render(mount(createAgent('1')));
  const text = page.container.querySelector('q');
  const recommend = (message: string) =>
    bus.publish({ status: 'RECOMMENDING', message, message_key: 'k' });
  // The entry that isn't a string is dropped, and the two texts keep their order.
  recommend('{"suggestions":["My hours",{"a":1},"My days off"]}');
  await expect.element(text).toHaveTextContent('k, My hours, My days off');
  bus.publish({ status: 'STREAMING_RESPONSE', message: '{}' });
  // Text that can't be parsed clears the key as well as the suggestions.
  recommend('no JSON');
  await expect.element(text).toHaveTextContent('');
});
