/*
 * Tells whether a message is the chat's last, rendering again only when the answer changes; an
 * empty chat gives false.
 */
import { useCallback } from 'react';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiAgentMessages } from './useAiAgentMessages';

export function useIsLastMessage(messageId: string) {
  const isLast = useCallback(
    (messages: readonly AiAgentMessage[]) => messages.at(-1)?.id === messageId,
    [messageId],
  );
  return useAiAgentMessages(isLast).state;
}
