import type { ReactNode } from 'react';
import { AiAgentEventBusProvider } from './store/AiAgentEventBusProvider';
import { MessageStoreInstanceIdProvider } from './store/MessageStoreInstanceIdProvider';

/** Provides a chat with its own messages and events. */
export const ChatInstance = ({ id, children }: { id: string; children: ReactNode }) => (
  <MessageStoreInstanceIdProvider instanceId={id}>
    <AiAgentEventBusProvider>{children}</AiAgentEventBusProvider>
  </MessageStoreInstanceIdProvider>
);
