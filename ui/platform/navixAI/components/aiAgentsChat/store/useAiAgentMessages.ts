/*
 * Connects a component to the messages of its own chat, whose id comes from the surrounding
 * provider. The store is read through useSyncExternalStore, and the selected value is returned
 * together with operations bound to the same id, so callers never pass one.
 */
import { useCallback, useMemo, useRef, useSyncExternalStore } from 'react';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentMessageStore as store } from './AiAgentMessageStore';
import { useMessageStoreInstanceId } from './MessageStoreInstanceIdProvider';

type Messages = readonly AiAgentMessage[];

/** The chat's messages. With a `selector`, only a change of its value renders the component again. */
export function useAiAgentMessages<Selected = Messages>(
  selector: (messages: Messages) => Selected = identity,
) {
  const { instanceId } = useMessageStoreInstanceId();
  // Remembers the last selection. React calls select repeatedly and expects an identical result
  // while nothing has changed; a selector that builds a new array would otherwise cause endless
  // rendering.
  const last = useRef<{ messages: Messages; selector: unknown; selected: Selected }>(undefined);
  const select = () => {
    const messages = store.getMessages(instanceId);
    // Comparing by identity is enough because each write to the store replaces the list.
    if (last.current?.messages !== messages || last.current.selector !== selector) {
      last.current = { messages, selector, selected: selector(messages) };
    }
    return last.current.selected;
  };
  // Must stay the same function between renderings, or React would subscribe anew each time.
  const subscribe = useCallback(
    (listener: () => void) => store.subscribe(instanceId, listener),
    [instanceId],
  );
  const state = useSyncExternalStore(subscribe, select);
  const operations = useMemo(() => bindStore(instanceId), [instanceId]);
  return useMemo(
    () => ({
      state,
      ...operations,
      // Read from the store at the moment of access, so it is up to date even without a rendering.
      // A change of it alone renders nothing.
      get hasMessages() {
        return store.hasMessages(instanceId);
      },
      get isPollingMessages() {
        return store.isPollingMessages(instanceId);
      },
    }),
    [state, operations, instanceId],
  );
}

const identity = <Selected>(messages: Messages) => messages as Selected;

const bindStore = (instanceId: string) => ({
  addMessage: (message: AiAgentMessage) => store.addMessage(instanceId, message),
  updateMessage: (messageId: string, changes: Partial<AiAgentMessage>) =>
    store.updateMessage(instanceId, messageId, changes),
  clearMessages: () => store.clearMessages(instanceId),
  addAllMessages: (messages: Messages) => store.addAllMessages(instanceId, messages),
  getIsLastMessage: (messageId: string) => store.getIsLastMessage(instanceId, messageId),
  getMessages: () => store.getMessages(instanceId),
  setMessages: (messages: Messages) => store.setMessages(instanceId, messages),
  prependMessages: (messages: Messages) => store.prependMessages(instanceId, messages),
});
