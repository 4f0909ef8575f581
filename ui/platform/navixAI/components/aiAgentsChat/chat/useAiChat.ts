import { useStore } from '@nanostores/react';
import { useLayoutEffect } from 'react';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { useMessageStoreInstanceId } from '../store/MessageStoreInstanceIdProvider';
import { getChat } from './chats';

/**
 * The chat around a component, which switches to the given agent. This happens before other effects run, so
 * that a message that one of them sends isn't lost with the previous conversation.
 */
export function useAiChat(selectedAgent?: AiAgent) {
  const { instanceId } = useMessageStoreInstanceId();
  const chat = getChat(instanceId);
  useLayoutEffect(() => {
    if (selectedAgent) chat.talkTo(selectedAgent);
  }, [chat, selectedAgent]);
  return chat;
}

export const useChatState = (chat: ReturnType<typeof useAiChat>) => useStore(chat.$state);
