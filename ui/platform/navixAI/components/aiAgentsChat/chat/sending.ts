import { localize } from '@tovu/i18n';
import { isUnanswered } from '../../../../core/http/isUnanswered';
import { sendMessage } from '../../../../services/aiAgents/AiAgentsService';
import { reportAiAgentError } from '../../../../services/aiAgents/aiAgentErrors';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { AiChat } from './AiChat';
import { toResponseAddress } from './aiAgentPolling';
import { findTaken } from './history';
import './texts';

export interface SendOptions {
  /** Whether the conversation's first message starts a new session with the agent. */
  isStartingNewSession?: boolean;
  /** The agent that the message was written to, if it is known already. */
  agent?: AiAgent;
}

export type HiddenContext = ReadonlyMap<string, unknown>;

/** Shows the user's message, and sends it as soon as an agent can take it. */
export function sendText(
  chat: AiChat,
  text: string,
  hiddenContext?: HiddenContext,
  options?: SendOptions,
) {
  const message = chat.createMessage({
    sender: 'user',
    text,
    status: 'USER_CREATED',
    ...(hiddenContext && { hiddenContext }),
  });
  chat.messages = [...chat.messages, message];
  return deliver(chat, message, options);
}

/** Sends a message that is shown already. Returns whether the agent has taken it. */
export async function deliver(chat: AiChat, message: AiAgentMessage, options?: SendOptions) {
  const agent = options?.agent ?? (await chat.whenOpen());
  await chat.whenQuiet();
  const find = async () => {
    const id = await findTaken(chat, agent, message);
    return id ? { id, _links: { message: toResponseAddress(id) } } : undefined;
  };
  try {
    // After an error, looks for the message first: it may have arrived, and must not be sent twice.
    const known = message.status === 'ERROR' ? await find().catch(passOutage) : undefined;
    const { id, _links } =
      known ??
      (await post(chat, agent, message, agent._links?.message, options).catch(async (error) => {
        const taken = await find().catch(() => undefined);
        if (taken) return taken;
        throw error;
      }));
    const sent: AiAgentMessage = { ...message, status: 'AGENT_ACCEPTED', key: id };
    showReplies(chat, sent, [chat.createMessage({ key: id })], _links.message);
    return true;
  } catch (error) {
    chat.update(message.id, { status: 'ERROR' });
    report(agent, message, error);
    return false;
  }
}

/** Ignores errors of the history, except for an outage, in which messages can't be sent either. */
function passOutage(error: unknown) {
  if (isUnanswered(error)) throw error;
  return undefined;
}

/** Sends a message in the agent's name, such as a request for suggestions. The reply replaces it. */
export async function sendAgentMessage(
  chat: AiChat,
  message: AiAgentMessage,
  options?: SendOptions,
) {
  const agent = await chat.whenOpen();
  try {
    const { id, _links } = await post(chat, agent, message, agent._links?.agentMessage, options);
    chat.update(message.id, { key: id });
    chat.follow({ ...message, key: id }, _links.message);
  } catch (error) {
    const text = localize('navixAI.errors.internalServer');
    chat.update(message.id, { text, status: 'ERROR' });
    report(agent, message, error);
  }
}

async function post(
  chat: AiChat,
  agent: AiAgent,
  message: AiAgentMessage,
  url?: string,
  { isStartingNewSession = false }: SendOptions = {},
) {
  if (!url) throw new Error(`Agent ${agent.remoteId} takes no messages`);
  const isNew = isStartingNewSession && !chat.hasSent;
  const answer = await sendMessage(message, url, message.key, isNew);
  if (chat.agent.remoteId === agent.remoteId) chat.hasSent = true;
  return answer;
}

function report({ remoteId, _links }: AiAgent, { id }: AiAgentMessage, error: unknown) {
  const name = _links?.message ? 'SEND_FAILED' : 'NO_AGENT_SELECTED';
  reportAiAgentError(name, remoteId, error, { messageId: id });
}

/**
 * Replaces a message by the version that the agent has taken, and adds the messages that follow from it. Both
 * happen in one update, so that the chat stays busy. Messages that the history has loaded already aren't
 * added again.
 */
export function showReplies(
  chat: AiChat,
  taken: AiAgentMessage,
  following: readonly AiAgentMessage[],
  url: string,
) {
  const awaited = following.at(-1);
  const { messages } = chat;
  const isShown = ({ id, key, sender }: AiAgentMessage) =>
    id === taken.id || (sender === 'agent' && sender === taken.sender && key && key === taken.key);
  const index = messages.findIndex(isShown);
  const isKnown = messages.some(({ key }, at) => at !== index && key && key === awaited?.key);
  if (index < 0 || !awaited) {
    chat.update(taken.id, taken);
  } else if (isKnown) {
    // The history has brought the same message again, so the copy that the chat has sent is removed.
    if (taken.sender === 'user') chat.messages = messages.toSpliced(index, 1);
  } else {
    const { id } = messages[index] ?? taken;
    chat.messages = [...messages.with(index, { ...taken, id }), ...following];
    chat.follow(awaited, url);
  }
}
