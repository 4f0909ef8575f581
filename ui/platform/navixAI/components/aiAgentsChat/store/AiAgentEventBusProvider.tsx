/*
 * Creates an event bus for each mounted provider and shares it through the context. While mounted,
 * the provider keeps the bus subscribed to the socket and connects it to the chat whose id is
 * provided above. Components below listen and send through the hook.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { getChat } from '../chat/chats';
import { type AiAgentEvent, AiAgentEventBus } from './AiAgentEventBus';
import { MessageStoreInstanceIdContext } from './MessageStoreInstanceIdProvider';

const AiAgentEventBusContext = createContext<AiAgentEventBus | null>(null);

/** Provides the service's events to the chat below it. */
export function AiAgentEventBusProvider({ children }: { children?: ReactNode }) {
  // The initializer runs once, so the bus stays the same across renderings.
  const [bus] = useState(() => new AiAgentEventBus());
  const instanceId = useContext(MessageStoreInstanceIdContext);
  useEffect(() => {
    bus.init();
    return () => bus.clear();
  }, [bus]);
  useEffect(() => (instanceId ? getChat(instanceId).connect(bus) : undefined), [bus, instanceId]);
  return <AiAgentEventBusContext value={bus}>{children}</AiAgentEventBusContext>;
}

export function useAiAgentEventBus() {
  const bus = useContext(AiAgentEventBusContext);
  if (!bus) {
    throw new Error(
      'AiAgentEventBusContext not found: It must be used within an AiAgentEventBusProvider context',
    );
  }
  // The object stays the same as long as the bus does, so effects that depend on it don't run
  // again.
  return useMemo(
    () => ({
      /** Returns a function that removes the listener. */
      addEventListener: (
        listener: (event: AiAgentEvent) => void,
        onActive?: (isActive: boolean) => void,
      ) =>
        bus.subscribe((event) => {
          // Logs a listener's error here, so that it doesn't reach the bus.
          try {
            listener(event);
          } catch (error) {
            console.error('Error executing ai agent event callback: ', error);
          }
        }, onActive),
      sendToServer: (body: unknown) => bus.publishToServer(body),
    }),
    [bus],
  );
}
