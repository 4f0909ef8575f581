import { vi } from 'vitest';
import * as service from '../../../../services/aiAgents/AiAgentsService';
import type {
  AiAgent,
  AiAgentMessage,
  AiReplyRecord,
} from '../../../../services/aiAgents/aiAgentRecords';
import { getChat } from './chats';

export const createAgent = (remoteId: string): AiAgent => ({
  remoteId,
  _links: {
    message: `/agents/${remoteId}/messages`,
    agentMessage: `/agents/${remoteId}/messages?agentMessage=true`,
    timeline: `/agents/${remoteId}/timeline`,
  },
});

let chatCount = 0;
/** Creates a new chat for each test. */
export function openChat(agent = createAgent('1')) {
  chatCount += 1;
  const chat = getChat(`test ${chatCount}`);
  chat.talkTo(agent);
  return chat;
}

export const toAddress = (path: string) => `${location.origin}/ta/rest${path}`;

/**
 * Simulates an agent for tests with fake timers, which mock `AiAgentsService` with spies. Sent messages get
 * the keys "k1", "k2" and so on, and `reply` returns the replies. Returns the list of requests.
 */
export function fakeAgent(reply: (url: string) => AiReplyRecord | null | Promise<never>) {
  let count = 0;
  const accept = () => {
    count += 1;
    return { key: `k${count}`, location: toAddress(`/replies/k${count}`) };
  };
  const asked: { url: string; at: number }[] = [];
  const start = Date.now();
  vi.mocked(service.getResponse).mockImplementation(async (url = '') => {
    const path = url.replace(toAddress(''), '');
    asked.push({ url: path, at: Date.now() - start });
    return reply(path);
  });
  vi.mocked(service.sendMessage).mockImplementation(async () => {
    const { key: id, location: message } = accept();
    return { id, _links: { message } };
  });
  vi.mocked(service.postAgentAction).mockImplementation(async () => {
    const { key, location: message } = accept();
    return { key, _links: { message } };
  });
  vi.mocked(service.postContext).mockResolvedValue({});
  vi.mocked(service.cancelResponse).mockResolvedValue({});
  return asked;
}

/** The sender, text and status of each message. */
export const summarize = (messages: readonly AiAgentMessage[]) =>
  messages.map(({ sender, text, status }) => [sender, text, status]);
