import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import {
  AI_AGENTS_CHAT_PANEL_ID,
  AI_GLOBAL_PANEL_STORE_ID,
} from '../../../services/aiAgents/aiAgentConstants';
import { AiAgentsChatPanel } from './AiAgentsChatPanel';

export const openAiAgentsChat = () =>
  GlobalPanel.open(
    <AiAgentsChatPanel
      panelId={AI_AGENTS_CHAT_PANEL_ID}
      messageStoreInstanceId={AI_GLOBAL_PANEL_STORE_ID}
    />,
    AI_AGENTS_CHAT_PANEL_ID,
  );
