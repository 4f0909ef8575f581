import { memo } from 'react';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useMessageStoreInstanceId } from '../store/MessageStoreInstanceIdProvider';
import { AgentMessage } from './AgentMessage';
import { formatMessageTime, getMessageDateTimeISO } from './messageDates';
import { UserMessage } from './UserMessage';

interface AiAgentsChatMessageViewProps {
  message: AiAgentMessage;
  isFullPageModeOn: boolean;
  selectedAgent?: AiAgent;
  /** The text that was shown while the reply arrived. It stays if the rest fails. */
  written?: string;
  onClosePanel?(): void;
}

export const AiAgentsChatMessageView = memo(function AiAgentsChatMessageView({
  message,
  isFullPageModeOn,
  ...agentView
}: AiAgentsChatMessageViewProps) {
  const { instanceId } = useMessageStoreInstanceId();
  const common = {
    message,
    isFullPageModeOn,
    // Contains the chat's id, since two chats may show the same history.
    elementId: `${instanceId}-${message.id}`,
    messageTimeStamp: formatMessageTime(message),
    messageDateTimeISO: getMessageDateTimeISO(message),
  };
  if (message.sender === 'agent') return <AgentMessage {...common} {...agentView} />;
  return <UserMessage {...common} />;
});
