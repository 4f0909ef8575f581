/*
 * Wraps the chat container for use in a side panel, with a message store of its own and the id of
 * the panel that the container closes.
 */
import {
  AI_AGENTS_CHAT_PANEL_ID,
  AI_GLOBAL_PANEL_STORE_ID,
} from '../../../services/aiAgents/aiAgentConstants';
import { AiAgentsChatContainer, type AiAgentsChatContainerProps } from './AiAgentsChatContainer';
import { ChatInstance } from './ChatInstance';

interface AiAgentsChatPanelProps
  extends Pick<
    AiAgentsChatContainerProps,
    'title' | 'panelId' | 'initialChatState' | 'readOnlyConfig' | 'inputPlaceholder' | 'onClose'
  > {
  /**
   * Panels that leave this out share the default store, and with it their messages.
   */
  messageStoreInstanceId?: string;
}

/** The chat beside the page; opened through `GlobalPanel`. */
export const AiAgentsChatPanel = ({
  panelId = AI_AGENTS_CHAT_PANEL_ID,
  messageStoreInstanceId = AI_GLOBAL_PANEL_STORE_ID,
  ...props
}: AiAgentsChatPanelProps) => (
  <ChatInstance id={messageStoreInstanceId}>
    <AiAgentsChatContainer {...props} panelId={panelId} />
  </ChatInstance>
);
