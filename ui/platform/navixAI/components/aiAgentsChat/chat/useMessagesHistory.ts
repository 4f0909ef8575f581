import { useLayoutEffect } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { hasMoreMessages, loadOlderMessages, openHistory } from './history';
import { useAiChat, useChatState } from './useAiChat';

interface MessagesHistoryOptions {
  selectedAgent: AiAgent;
  isMessageHistoryHidden?: boolean;
}

/** The earlier messages of a chat, which are loaded page by page. */
export function useMessagesHistory({
  selectedAgent,
  isMessageHistoryHidden = false,
}: MessagesHistoryOptions) {
  const chat = useAiChat(selectedAgent);
  const { history } = useChatState(chat);
  const { isAsked, isLoading, isLoadingMore, hasHistoryLoadFailed } = history;
  const isWanted = Boolean(selectedAgent.remoteId) && !isMessageHistoryHidden;
  // A layout effect, so that the history starts to load before other effects send messages, which wait for it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each agent has its own history, which the user can delete.
  useLayoutEffect(() => {
    if (isWanted) openHistory(chat);
  }, [chat, isWanted, isAsked, selectedAgent.remoteId]);
  return {
    isLoadingMessagesHistory: isWanted && (isLoading || !isAsked),
    isLoadingMore,
    hasMoreMessages: hasMoreMessages(history),
    loadMore: useEvent(() => loadOlderMessages(chat)),
    hasHistoryLoadFailed,
  };
}
