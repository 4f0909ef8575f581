import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageDisplayState } from '../messages/messageTypes';
import { acceptReply, instructAgent, rejectReply, toAnswerId } from './answering';
import { useAiChat, useChatState } from './useAiChat';

interface MessageActionsOptions {
  message: AiAgentMessage;
  /** By default, the state that the reply's view has stored last is sent. */
  messageDisplayState?: MessageDisplayState;
  selectedAgent?: AiAgent;
  acceptLabel?: string;
  rejectLabel?: string;
}

/** Functions that accept or reject a reply, or send another answer that the agent has offered. */
export function useMessageActions({
  message,
  messageDisplayState,
  selectedAgent,
  ...labels
}: MessageActionsOptions) {
  const chat = useAiChat(selectedAgent);
  const { answering } = useChatState(chat);
  const getOptions = () => ({
    ...labels,
    displayState: messageDisplayState ?? chat.unsent.getReplyState(chat.agent, message),
  });
  return {
    isButtonsDisabled: answering.has(toAnswerId(message)),
    handleAccept: useEvent(() => acceptReply(chat, message, getOptions())),
    handleReject: useEvent(() => rejectReply(chat, message, getOptions())),
    handleCustomAction: useEvent((instructions: unknown) =>
      instructAgent(chat, message, instructions),
    ),
  };
}
