/*
 * After a completed reply that allows suggestions, sends the agent a fixed message asking for
 * them. The effect runs again when the last message or the loading state changes, so a flag on the
 * chat limits the requests. Asking clears the flag, and the returned setter lets the caller set it
 * again.
 */
import { useCallback, useEffect } from 'react';
import { AI_AUTO_SUGGESTION_MESSAGE } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { getMessageType, resolveMessageType } from '../messages/messageTypeRegistry';
import { useAiAgentMessages } from '../store/useAiAgentMessages';
import type { AiChat } from './AiChat';
import { sendAgentMessage } from './sending';
import { useAiChat } from './useAiChat';

/** Has the agent suggest what to ask next, once after each message of the user. */
export function useAutoSuggestions({
  selectedAgent,
  isLoading,
}: {
  selectedAgent: AiAgent;
  isLoading: boolean;
}) {
  const chat = useAiChat(selectedAgent);
  const last = useAiAgentMessages().state.at(-1);
  const { autoSuggestionsEnabled } = selectedAgent;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new last message may need suggestions.
  useEffect(() => {
    if (!isLoading && autoSuggestionsEnabled) askForSuggestions(chat);
  }, [chat, last, isLoading, autoSuggestionsEnabled]);
  const setCanUseSuggestion = useCallback(
    (canUse: boolean) => {
      chat.canUseSuggestion = canUse;
    },
    [chat],
  );
  return { setCanUseSuggestion };
}

function askForSuggestions(chat: AiChat) {
  const last = chat.messages.at(-1);
  // Returning here leaves the flag set, so after a failed or unfinished reply, a later completed
  // one can still lead to a request.
  if (!chat.canUseSuggestion || last?.sender !== 'agent' || last.status !== 'AGENT_COMPLETED')
    return;
  if (!getMessageType(resolveMessageType(last))?.canCreateSuggestion) return;
  // Cleared before sending, because the answer to this request changes the last message too and
  // would otherwise cause another request.
  chat.canUseSuggestion = false;
  const message = chat.createMessage(AI_AUTO_SUGGESTION_MESSAGE);
  chat.unasked.add(message.id);
  chat.messages = [...chat.messages, message];
  sendAgentMessage(chat, message);
}
