import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react';
import { closeChat } from '../chat/chats';

export const MessageStoreInstanceIdContext = createContext('');

/** Provides the chat's id to the components below. The chat ends when the provider unmounts. */
export function MessageStoreInstanceIdProvider({
  instanceId,
  children,
}: {
  instanceId: string;
  children?: ReactNode;
}) {
  if (!instanceId) throw new Error(MISSING_ID);
  // A layout effect, since the next chat with the same id may start in the same rendering.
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
