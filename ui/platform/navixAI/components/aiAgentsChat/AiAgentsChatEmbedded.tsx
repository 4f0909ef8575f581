import { AiAgentsChatContainer, type AiAgentsChatContainerProps } from './AiAgentsChatContainer';
import { ChatInstance } from './ChatInstance';

interface AiAgentsChatEmbeddedProps
  extends Pick<
    AiAgentsChatContainerProps,
    | 'initialChatState'
    | 'inputPlaceholder'
    | 'isEnableContextSplitView'
    | 'readOnlyConfig'
    | 'agentTitle'
  > {
  /** The chat's id. Two chats with the same id would show the same messages. */
  messageStoreInstanceId: string;
}

/** The chat as a part of a page. It is as high as the element around it. */
export const AiAgentsChatEmbedded = ({
  messageStoreInstanceId,
  ...props
}: AiAgentsChatEmbeddedProps) => (
  <ChatInstance id={messageStoreInstanceId}>
    <AiAgentsChatContainer {...props} isInlineMode />
  </ChatInstance>
);
