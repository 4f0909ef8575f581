import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react';
import { closeChat } from '../chat/chats';

export const MessageStoreInstanceIdContext = createContext('');

/** Names the chat of all that is below it. A chat ends with its provider. */
export function MessageStoreInstanceIdProvider({
  instanceId,
  children,
}: {
  instanceId: string;
  children?: ReactNode;
}) {
  if (!instanceId) throw new Error(MISSING_ID);
  // Before the next chat of that id begins, which may be in the same drawing.
  useLayoutEffect(() => () => closeChat(instanceId), [instanceId]);
  return (
    <MessageStoreInstanceIdContext value={instanceId}>{children}</MessageStoreInstanceIdContext>
  );
}

const MISSING_ID = `MessageStoreInstanceIdProvider Error: Missing required 'instanceId' prop.
Each chat of a page needs an id of its own, or it would show the messages of another:
<AiAgentsChatPanel messageStoreInstanceId="panel" />
<AiAgentsChatEmbedded messageStoreInstanceId="embedded" />`;

/** The id of the chat in which a component stands. */
export function useMessageStoreInstanceId() {
  const instanceId = useContext(MessageStoreInstanceIdContext);
  if (!instanceId) {
    throw new Error(
      'useMessageStoreInstanceId must be used within a MessageStoreInstanceIdProvider',
    );
  }
  return { instanceId };
}
