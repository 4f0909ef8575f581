import { localize } from '@tovu/i18n';
import { explainFailure } from '../../../../core/http/explainFailure';
import { deleteHistory, getTimeline } from '../../../../services/aiAgents/AiAgentsService';
import { SUPERVISOR_AGENT_ID } from '../../../../services/aiAgents/aiAgentConstants';
import { reportToDevelopers } from '../../../../services/aiAgents/aiAgentErrors';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { AiChat, HistoryState } from './AiChat';
import './texts';

/** Loads the latest messages, once in a conversation. */
export async function openHistory(chat: AiChat) {
  if (chat.$state.get().history.isAsked) return;
  chat.setHistory({ isAsked: true, isLoading: true });
  await loadPage(chat, 0);
  if (!chat.signal.aborted) chat.open();
}

export const hasMoreMessages = ({ currentPage, pageSize, totalMessages }: HistoryState) =>
  totalMessages > 0 && pageSize > 0 && (currentPage + 1) * pageSize < totalMessages;

/** Loads messages that are older than the first one shown, page by page until it has found some. */
export async function loadOlderMessages(chat: AiChat) {
  const getHistory = () => chat.$state.get().history;
  if (getHistory().isLoadingMore || !hasMoreMessages(getHistory())) return;
  const { signal, messages } = chat;
  const count = messages.length;
  chat.setHistory({ isLoadingMore: true });
  let isLoaded = true;
  while (isLoaded && chat.messages.length <= count && hasMoreMessages(getHistory())) {
    isLoaded = await loadPage(chat, getHistory().currentPage + 1);
    if (signal.aborted) return;
  }
  chat.setHistory({ isLoadingMore: false });
}

/** Loads a page of the chat's history. Returns `false` if the page couldn't be loaded. */
async function loadPage(chat: AiChat, page: number) {
  const { signal } = chat;
  const url = chat.agent._links?.timeline;
  if (!url) {
    chat.setHistory({ isLoading: false });
    return false;
  }
  try {
    const { messages, totalSize, ...state } = await getTimeline(url, page);
    if (signal.aborted) return false;
    const older = page ? pickOlder(messages, chat.messages) : pickUnknown(messages, chat.messages);
    // The user may have answered an agent's reply elsewhere. What was entered here for it is then deleted.
    for (const message of older) {
      const isAnswered = message.sender === 'agent' && message.status !== 'USER_CONFIRMING';
      if (isAnswered) chat.unsent.forgetReplyState(chat.agent, message);
    }
    if (older.length) chat.messages = [...older.toReversed(), ...chat.messages];
    chat.setHistory({ ...state, totalMessages: totalSize, isLoading: false });
    return true;
  } catch (failure) {
    if (signal.aborted) return false;
    chat.setHistory({ isLoading: false, ...(!page && { hasHistoryLoadFailed: true }) });
    const message = localize('navixAI.errors.internalServer');
    chat.setState({ statusMessages: [{ id: 'messageNotSent', type: 'error', message }] });
    reportToDevelopers(
      `NavixAI - Agent Chat - error: Failed to fetch chat history ${explainFailure(failure)}`,
    );
    return false;
  }
}

/** Leaves out messages that are shown already, such as those sent while the history was loading. */
function pickUnknown(messages: readonly AiAgentMessage[], shown: readonly AiAgentMessage[]) {
  const keys = new Set(shown.map(({ key }) => key).filter(Boolean));
  return messages.filter(({ key }) => !keys.has(key));
}

function pickOlder(messages: readonly AiAgentMessage[], [first]: readonly AiAgentMessage[]) {
  if (!first) return messages;
  const earliest = Date.parse(first.id);
  return messages.filter(({ id }) => !(Date.parse(id) >= earliest));
}

/**
 * If sending the user's answer to an agent's reply has failed, looks in the history whether the agent has
 * received it nevertheless. If so, shows the reply as answered, and returns `true`.
 */
export async function catchUp(chat: AiChat, { id, key }: AiAgentMessage) {
  const { agent, signal } = chat;
  const url = agent._links?.timeline;
  if (!url || !key) return false;
  const { messages } = await getTimeline(url, 0);
  const place = messages.findIndex((message) => message.sender === 'agent' && message.key === key);
  const found = messages[place];
  if (signal.aborted || !found?.inputData?.action) return false;
  chat.unsent.forgetReplyState(agent, found);
  const shown = chat.messages.map((message) => (message.id === id ? { ...found, id } : message));
  chat.messages = [...shown, ...pickUnknown(messages.slice(0, place), shown).toReversed()];
  return true;
}

/** In ms. A message in the history that is this much older isn't the one that the user has just sent. */
const RECENT = 3_600_000;

/**
 * A message can reach the agent even if the response is lost. It is then the user's last message in the
 * history, with an identifier that no visible message has. Returns this identifier.
 */
export async function findTaken(
  { messages: shown }: AiChat,
  { _links }: AiAgent,
  { id, text }: AiAgentMessage,
) {
  if (!_links?.timeline) return undefined;
  const { messages } = await getTimeline(_links.timeline, 0);
  const last = messages.find(({ sender }) => sender === 'user');
  const isSame =
    last?.status === 'AGENT_ACCEPTED' &&
    String(last.text).trim() === String(text).trim() &&
    Date.parse(id) - Date.parse(last.id) < RECENT;
  return isSame && !shown.some(({ key }) => key === last.key) ? last.key : undefined;
}

/** Deletes the history on the service. If this fails, the messages stay in the chat. */
export async function deleteChatHistory(chat: AiChat) {
  const { agent, signal } = chat;
  chat.setState({ isDeleting: true });
  try {
    await deleteHistory(agent.remoteId ?? SUPERVISOR_AGENT_ID);
    if (!signal.aborted) chat.forget();
  } catch (failure) {
    console.error(failure);
    const message = explainFailure(failure).join(' ');
    if (!signal.aborted) {
      chat.setState({ statusMessages: [{ id: 'historyNotDeleted', type: 'error', message }] });
    }
  }
  chat.setState({ isDeleting: false });
}
