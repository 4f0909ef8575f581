import type { ReactNode } from 'react';
import { AiAgentEventBusProvider } from './store/AiAgentEventBusProvider';
import { MessageStoreInstanceIdProvider } from './store/MessageStoreInstanceIdProvider';

/** Messages and events of a chat's own. */
export const ChatInstance = ({ id, children }: { id: string; children: ReactNode }) => (
  <MessageStoreInstanceIdProvider instanceId={id}>
    <AiAgentEventBusProvider>{children}</AiAgentEventBusProvider>
  </MessageStoreInstanceIdProvider>
);
