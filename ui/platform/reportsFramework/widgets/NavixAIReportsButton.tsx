import { localize } from '@tovu/i18n';
import { AI_BUTTON_SIZE } from '../../components/buttons/buttonConstants';
import { AiAgentsChatButton } from '../../navixAI/components/aiAgentsChat/AiAgentsChatButton';
import { getAgents } from '../../services/aiAgents/AiAgentsService';
import './texts';

interface NavixAIReportsButtonProps {
  /** The id of the AI agent with which the chat opens. */
  agentId?: string;
  isCompactButtons?: boolean;
  isIconOnly?: boolean;
}

/** Opens a chat beside the report, with the AI agent that the report names. */
export const NavixAIReportsButton = ({
  agentId,
  isCompactButtons,
  isIconOnly = false,
}: NavixAIReportsButtonProps) => (
  <AiAgentsChatButton
    isIconOnly={isIconOnly}
    label={localize('reports.navixAIButtonLabel')}
    size={isCompactButtons ? AI_BUTTON_SIZE.SMALL : AI_BUTTON_SIZE.DEFAULT}
    trackingId="a638ab91-dc2b-4e68-94b1-888cc546c3d3"
    findInitialState={async () => {
      const agent = (await getAgents()).find(({ remoteId }) => remoteId === agentId);
      return agent && { agent };
    }}
  />
);
NavixAIReportsButton.displayName = 'NavixAIReportsButton';
