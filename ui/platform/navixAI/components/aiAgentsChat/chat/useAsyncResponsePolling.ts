import { useEffect } from 'react';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiChat } from './useAiChat';

/** Continues to request an AI agent's reply that wasn't complete when the user left the page. */
export function useAsyncResponsePolling(
  messages: readonly AiAgentMessage[],
  selectedAgent: AiAgent,
  isLoading: boolean,
) {
  const chat = useAiChat(selectedAgent);
  const last = messages.at(-1);
  useEffect(() => {
    if (!isLoading && last) chat.resume(last);
  }, [chat, last, isLoading]);
}
