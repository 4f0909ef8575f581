/*
 * Provides sample data and a simulated agent service for chat tests. `setUpChat` registers hooks
 * that prepare and restore the mocks around each test, so it has to be called where Vitest accepts
 * hooks, not inside a test. The mocks read the returned object when they are called, so a test can
 * still change `reply` or `history` after the setup.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, vi } from 'vitest';
import * as service from '../../../services/aiAgents/AiAgentsService';
import type { AiAgentMessage, AiReplyRecord } from '../../../services/aiAgents/aiAgentRecords';
import { createAgent, fakeAgent } from './chat/fakeAgent';
import { AiAgentEventBus } from './store/AiAgentEventBus';

/** Creates a message as the history contains it. */
export const say = (text: AiAgentMessage['text'], changes: Partial<AiAgentMessage> = {}) =>
  ({
    id: '2027-03-05T13:05:00.000Z',
    sender: 'agent',
    text,
    status: 'AGENT_COMPLETED',
    key: '',
    actions: {},
    sources: [],
    ...changes,
  }) satisfies AiAgentMessage;

export const payroll = {
  ...createAgent('7'),
  name: 'Payroll',
  display_name: 'Payroll',
  welcomeMessage: 'Ask about pay.',
};

/**
 * Simulates an agent for tests that mock `AiAgentsService` with spies. The test sets the agent's replies and
 * the history, and can send text piece by piece.
 */
export function setUpChat() {
  const chat = {
    reply: (): AiReplyRecord | Promise<never> => ({ status: 'OK', message: 'Hello' }),
    /** The pages of the history, the latest first. */
    history: [] as AiAgentMessage[][],
    bus: undefined as AiAgentEventBus | undefined,
    // Publishes nothing until an event bus has been initialized, since `bus` is undefined before
    // that.
    stream: (key: string, response: string) =>
      chat.bus?.publish({
        status: 'STREAMING_RESPONSE',
        message_key: key,
        message: JSON.stringify({ response }),
      }),
  };
  // The tests share one `chat` object, so changes made by the previous test are undone here.
  beforeEach(() => {
    chat.reply = () => ({ status: 'OK', message: 'Hello' });
    chat.history = [];
    User.set({ company: { toggles: [] }, timezone: { name: 'UTC' } });
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // Needs a regular function, because an arrow function wouldn't receive the bus as `this`.
    vi.spyOn(AiAgentEventBus.prototype, 'init').mockImplementation(function (
      this: AiAgentEventBus,
    ) {
      chat.bus = this;
    });
    // The wrapper looks up `reply` at each call. Passing `chat.reply` itself would fix the default
    // reply.
    fakeAgent(() => chat.reply());
    vi.mocked(service.getAgents).mockResolvedValue([payroll]);
    vi.mocked(service.getMaxAttachmentCount).mockResolvedValue(5);
    vi.mocked(service.getMaxFileSize).mockResolvedValue(30);
    // Pages count from 0, and a page past the end is empty. A page size of 1 makes `totalSize` the
    // number of pages: three arrays give 3. `toReversed` copies the page, so the test's own array
    // keeps its order.
    vi.mocked(service.getTimeline).mockImplementation(async (_url, page) => ({
      messages: chat.history[page]?.toReversed() ?? [],
      currentPage: page,
      pageSize: 1,
      totalSize: chat.history.length,
      hasHistoryLoadFailed: false,
    }));
  });
  afterEach(() => {
    vi.clearAllMocks();
    vi.restoreAllMocks();
  });
  return chat;
}
