import { useEffect } from 'react';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiChat } from './useAiChat';

/** Goes on asking for a reply that was in work when the page was left. */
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
