import { useCallback, useState } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayState } from '../messages/messageTypes';
import { useAiChat } from './useAiChat';

/** What a reply's view has to say about itself: kept without a redraw, until the agent has it. */
export function useReplyState(message: AiAgentMessage, selectedAgent?: AiAgent) {
  const chat = useAiChat(selectedAgent);
  const [displayState] = useState(() => chat.unsent.getReplyState(chat.agent, message));
  const onStateChange = useEvent((state: MessageDisplayState) => {
    if (message.status === 'USER_CONFIRMING') {
      chat.unsent.keepReplyState(chat.agent, message, state);
    }
  });
  const getDisplayState = useCallback(
    () => chat.unsent.getReplyState(chat.agent, message) ?? {},
    [chat, message],
  );
  return { displayState, onStateChange, getDisplayState };
}
