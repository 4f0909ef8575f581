import { useCallback } from 'react';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiChat } from './useAiChat';

/** For replies that lead on to another one. The chat sees to all that comes of it. */
export function usePollAgentForMessage(selectedAgent?: AiAgent) {
  const chat = useAiChat(selectedAgent);
  const pollAgentForMessage = useCallback(
    /** The message is shown already. */
    (message: AiAgentMessage, url?: string) => chat.follow(message, url),
    [chat],
  );
  return { pollAgentForMessage };
}
