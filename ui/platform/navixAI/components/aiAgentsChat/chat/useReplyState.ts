/*
 * Connects a reply's view with the chat's store of unsent entries: the state is read at mounting,
 * and changes are written back without a new rendering.
 */
import { useState } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayState } from '../messages/messageTypes';
import { useAiChat } from './useAiChat';

/** A reply's state, such as the user's entries. Changes are stored until the reply is answered. */
export function useReplyState(message: AiAgentMessage, selectedAgent?: AiAgent) {
  const chat = useAiChat(selectedAgent);
  const getAgent = () => selectedAgent ?? chat.agent;
  // The initializer runs once per mount, so `displayState` doesn't follow later changes.
  const [displayState] = useState(() => chat.unsent.openReplyState(getAgent(), message));
  const onStateChange = useEvent((state: MessageDisplayState) => {
    // Once the reply has another status, changes from the view are ignored.
    if (message.status === 'USER_CONFIRMING') {
      chat.unsent.keepReplyState(getAgent(), message, state);
    }
  });
  return { displayState, onStateChange };
}
