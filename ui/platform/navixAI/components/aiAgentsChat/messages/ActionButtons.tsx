import { localize } from '@tovu/i18n';
import { Button2 } from '../../../../components/buttons/Button2';
import { isPlainObject } from '../../../../runtime/objects/objectUtils';
import { AI_AGENT_TRACKING_IDS } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useMessageActions } from '../chat/useMessageActions';
import type { MessageDisplayState } from './messageTypes';
import './texts';

interface ActionButtonsProps {
  message: AiAgentMessage;
  /** Read when a button is pressed. */
  getMessageDisplayState(): MessageDisplayState;
  selectedAgent?: AiAgent;
  isReadOnly: boolean;
}

/** What the user can answer to a reply. */
export const ActionButtons = ({ isReadOnly, ...props }: ActionButtonsProps) =>
  !isReadOnly && <Buttons {...props} />;
