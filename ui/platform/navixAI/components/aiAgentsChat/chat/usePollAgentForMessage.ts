import { useCallback } from 'react';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiChat } from './useAiChat';

/** Returns a function that requests the reply to a message until the reply is complete or has failed. */
export function usePollAgentForMessage(selectedAgent?: AiAgent) {
  const chat = useAiChat(selectedAgent);
  const pollAgentForMessage = useCallback(
    /** Requests the reply for a message that is already shown in the chat. */
    (message: AiAgentMessage, url?: string) => chat.follow(message, url),
    [chat],
  );
  return { pollAgentForMessage };
}
