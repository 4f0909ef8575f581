/*
 * Opens the chat in the global panel. The same id goes to the panel and to the chat inside it, so
 * that both refer to one panel.
 */
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import {
  AI_AGENTS_CHAT_PANEL_ID,
  AI_GLOBAL_PANEL_STORE_ID,
} from '../../../services/aiAgents/aiAgentConstants';
import { AiAgentsChatPanel } from './AiAgentsChatPanel';
import type { InitialChatState } from './initialChatState';

export const openAiAgentsChat = (initialChatState?: InitialChatState) =>
  GlobalPanel.open(
    <AiAgentsChatPanel
      panelId={AI_AGENTS_CHAT_PANEL_ID}
      messageStoreInstanceId={AI_GLOBAL_PANEL_STORE_ID}
      initialChatState={initialChatState}
    />,
    AI_AGENTS_CHAT_PANEL_ID,
  );
