/*
 * Sends a preset text as soon as the component is mounted, with the chat remembering which text it
 * sent last. `useAiChat` switches the agent in a layout effect, so the switch precedes this
 * sending.
 */
import { useEffect } from 'react';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { type HiddenContext, sendText } from './sending';
import { useAiChat } from './useAiChat';

interface InitialMessageOptions {
  selectedAgent: AiAgent;
  initialMessage?: string;
  hiddenContext?: HiddenContext;
  isStartingNewSession?: boolean;
}

/** Sends the initial message automatically, once to each agent. */
export function useInitialMessage({
  selectedAgent,
  initialMessage,
  hiddenContext,
  isStartingNewSession,
}: InitialMessageOptions) {
  const chat = useAiChat(selectedAgent);
  const { remoteId } = selectedAgent;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another agent gets the message, too.
  useEffect(() => {
    if (!initialMessage || chat.initialMessage === initialMessage) return;
    // Stored before sending, so that a further run of the effect with the same text stops at the
    // check above.
    chat.initialMessage = initialMessage;
    sendText(chat, initialMessage, hiddenContext, { isStartingNewSession });
  }, [chat, remoteId, initialMessage]);
}
