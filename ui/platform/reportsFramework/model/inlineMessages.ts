import type { InlineMessageType, ReportInlineMessage } from './reportRecords';

type WithMessages = { inlineMessages: ReportInlineMessage[] };
type Message = ReportInlineMessage['message'];

export const getNextKey = (messages: readonly ReportInlineMessage[] = []) =>
  Math.max(0, ...messages.map(({ key }) => key)) + 1;

interface MessageToAdd<State> {
  prevState: State;
  /** A text or an element to show as a message. Each item of a list becomes a message of its own. */
  message: Message | readonly Message[];
  messageType: InlineMessageType;
  canDismiss?: boolean;
  isAddToBeginning?: boolean;
}

export function addInlineMessage<State extends WithMessages>({
  prevState,
  message,
  messageType: type,
  canDismiss = true,
  isAddToBeginning = false,
}: MessageToAdd<State>): State {
  const messages: readonly unknown[] = Array.isArray(message) ? message : [message];
  if (messages.length === 0 || !messages.every(isMessage)) {
    console.warn('Unexpected inline message:', message);
    return prevState;
  }
  const { inlineMessages: known } = prevState;
  const key = getNextKey(known);
  const added = messages.map((text, i) => ({ message: text, key: key + i, type, canDismiss }));
  const inlineMessages = isAddToBeginning ? [...added, ...known] : [...known, ...added];
  return { ...prevState, inlineMessages };
}

/** Whether the value is a text or a React element, which has the property `$$typeof`. */
const isMessage = (message: unknown): message is Message =>
  typeof message === 'string' ||
  (typeof message === 'object' && message !== null && '$$typeof' in message);

/** Removes only this message: the user may not have read others of the same type. */
export const removeInlineMessage = <State extends WithMessages>({
  prevState,
  message,
}: {
  prevState: State;
  message: Pick<ReportInlineMessage, 'key'>;
}): State => ({
  ...prevState,
  inlineMessages: prevState.inlineMessages.filter(({ key }) => key !== message.key),
});

export const clearInlineMessages = <State extends WithMessages>(state: State): State => ({
  ...state,
  inlineMessages: [],
});
