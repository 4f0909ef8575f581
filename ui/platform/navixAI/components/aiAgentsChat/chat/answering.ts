/*
 * Sends the user's answers to an agent's reply: accepting or rejecting it, choosing an additional
 * action, or cancelling a long-running one. The first three go through `answerOnce`, which uses
 * the chat's `answering` set as a lock by reply and turns whatever is thrown into a note in the
 * footer. Once the service has taken an answer, the stored form state is dropped, and
 * `showReplies` receives the answered message together with the new one that awaits the agent.
 * Cancelling bypasses the lock and handles its own failure.
 */
import { localize } from '@tovu/i18n';
import { explainFailure } from '../../../../core/http/explainFailure';
import { isPlainObject } from '../../../../runtime/objects/objectUtils';
import { cancelResponse, postAgentAction } from '../../../../services/aiAgents/AiAgentsService';
import type { AiAgentMessage, TypedReply } from '../../../../services/aiAgents/aiAgentRecords';
import { getAnswerLabels } from '../../../../services/aiAgents/getAnswerLabels';
import { getMessageType, resolveMessageType } from '../messages/messageTypeRegistry';
import type { MessageDisplayState } from '../messages/messageTypes';
import type { AiChat } from './AiChat';
import { aiAgentCancelRegistry } from './aiAgentCancelRegistry';
import { catchUp } from './history';
import { showReplies } from './sending';
import './texts';

export interface AnswerOptions {
  /**
   * State of the reply's form. It supplies the optional `validate` and is the input from which the
   * view builds the payload.
   */
  displayState?: MessageDisplayState;
  acceptLabel?: string;
  rejectLabel?: string;
}

/** The id of the footer's note that an answer couldn't be sent. */
export const ANSWER_NOT_SENT = 'answerNotSent';

/** Identifies a reply while an answer to it is being sent. The key is the same after a reload. */
export const toAnswerId = ({ key, id }: AiAgentMessage) => key || id;

/** Sends one answer to a reply at a time. If it fails, the footer says so, and the reply stays open. */
async function answerOnce(chat: AiChat, message: AiAgentMessage, answer: () => Promise<unknown>) {
  const id = toAnswerId(message);
  const getAnswering = () => chat.$state.get().answering;
  // Nothing is awaited between this check and adding the id, so a double click sends one answer;
  // the second call returns silently.
  if (getAnswering().has(id)) return;
  chat.setState({
    answering: new Set(getAnswering()).add(id),
    statusMessages: [],
  });
  let hasFailed = false;
  let isUnknown = false;
  try {
    await answer();
  } catch (failure) {
    hasFailed = true;
    // `Object()` keeps this from throwing if the failure is null or undefined.
    isUnknown = Object(failure).status === 404;
    console.error(failure);
    const text = explainFailure(failure, localize('navixAI.answerNotSent')).join(' ');
    chat.setState({ statusMessages: [{ id: ANSWER_NOT_SENT, type: 'error', message: text }] });
  }
  // Read again, since answers to other replies may have started or ended during the request.
  const left = new Set(getAnswering());
  left.delete(id);
  chat.setState({ answering: left });
  if (!hasFailed) return;
  // If catching up fails too, the reply counts as unanswered and the note stays.
  const isAnswered = await catchUp(chat, message).catch(() => false);
  if (isAnswered) chat.setState({ statusMessages: [] });
  // The user's entries stay, but a reply that the service no longer knows can't be answered.
  else if (isUnknown) chat.update(message.id, { isUnanswerable: true });
}

export const acceptReply = (chat: AiChat, message: AiAgentMessage, options: AnswerOptions = {}) =>
  answerOnce(chat, message, async () => {
    const { validate } = options.displayState ?? {};
    const isValid = typeof validate === 'function' ? await validate() : true;
    // Only an exact `false` blocks sending, so a `validate` that returns nothing passes. A blocked
    // answer isn't a failure and leaves no note.
    if (isValid !== false) await act(chat, message, message.actions.accept, options);
  });

export const rejectReply = (chat: AiChat, message: AiAgentMessage, options: AnswerOptions = {}) =>
  answerOnce(chat, message, () => act(chat, message, message.actions.reject, options));

async function act(
  chat: AiChat,
  message: AiAgentMessage,
  link: string | undefined,
  { displayState = {}, acceptLabel, rejectLabel }: AnswerOptions,
) {
  if (!link) return;
  // Taken before the first await, because the user may switch agents meanwhile and the form state
  // is stored by agent.
  const { agent } = chat;
  const { text } = message;
  const type = resolveMessageType(message);
  // The link's last path segment names the action: `/sessions/s1/actions/accept?x=1` gives
  // `ACCEPT`.
  const action = link.split('?')[0]?.split('/').at(-1)?.toUpperCase() ?? '';
  // A rejection ignores the form, so the reply's own text is sent back as the payload.
  const view = action === 'REJECT' ? undefined : await getMessageType(type)?.load();
  const { payload, newMessageText } = view?.enrichPayload
    ? view.enrichPayload(displayState)
    : { payload: text, newMessageText: text };
  // Empty strings, 0 and `false` are still sent. The error reaches the footer through
  // `answerOnce`.
  if (payload === undefined || payload === null) throw new Error('There is nothing to send');

  const { key, _links } = await postAgentAction(link, payload, message.key);
  // Must follow the request: if sending fails, the half-filled form is kept.
  chat.unsent.forgetReplyState(agent, message);
  const answered: AiAgentMessage = {
    ...message,
    text: type === 'text' ? text : (newMessageText ?? readTyped(payload) ?? text),
    status: 'AGENT_COMPLETED',
    isUnanswerable: false,
    inputData: { action, data: payload },
  };
  const given: Record<string, string | undefined> = { ACCEPT: acceptLabel, REJECT: rejectLabel };
  const label = given[action] || getAnswerLabels(text)[action];
  // Created before the awaited reply, so its id, which is also its time, is earlier: within the
  // same millisecond 5000 they could get 5001 and 5002.
  const said = label
    ? [chat.createMessage({ sender: 'user', text: label, status: 'AGENT_COMPLETED' })]
    : [];
  showReplies(chat, answered, [...said, chat.createMessage({ key })], _links.message);
}

/** Returns the payload if it can be shown as a reply. Most payloads can't. */
const readTyped = (payload: unknown) =>
  isPlainObject(payload) && payload.type ? (payload as TypedReply) : undefined;

/** Sends one of the additional answers that the agent has offered. */
export const instructAgent = (chat: AiChat, message: AiAgentMessage, instructions: unknown) =>
  answerOnce(chat, message, async () => {
    const { custom_action } = message.actions;
    if (!custom_action) return;
    const { agent } = chat;
    const { key, _links } = await postAgentAction(custom_action, { instructions }, message.key);
    chat.unsent.forgetReplyState(agent, message);
    const answered: AiAgentMessage = {
      ...message,
      status: 'AGENT_COMPLETED',
      isUnanswerable: false,
    };
    showReplies(chat, answered, [chat.createMessage({ key })], _links.message);
  });

/** Stops waiting for a long-running reply, and asks the service to stop its work. */
export async function cancelReply(chat: AiChat, message: AiAgentMessage) {
  const { text } = message;
  const key = isPlainObject(text) ? text.next_response_key : undefined;
  // The loop stops first, so a response that is still under way can't overwrite the cancelled
  // text.
  aiAgentCancelRegistry.cancel(chat.toElementId(message.id));
  chat.update(message.id, { text: localize('navixAI.operationCancelled'), status: 'ERROR' });
  if (!key) return;
  try {
    await cancelResponse(String(key));
  } catch (error) {
    console.error('NavixAI - failed to persist cancellation to backend:', error);
    // Changes only the text; the status remains `ERROR`.
    chat.update(message.id, { text: localize('navixAI.operationMayGoOn') });
  }
}
