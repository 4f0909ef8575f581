import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { AIButton } from '../../../components/buttons/AIButton';
import { messagePort } from '../../../core/http/messagePort';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { isAiAgentsChatEnabled } from '../../../services/aiAgents/AiAgentsService';
import { AI_AGENT_TRACKING_IDS } from '../../../services/aiAgents/aiAgentConstants';
import '../../../core/http/texts';

interface AiAgentsChatButtonProps {
  isIconOnly?: boolean;
  label?: string;
}

/** Opens the assistant beside the page, for those who have it. */
export function AiAgentsChatButton({ isIconOnly = true, label = '' }: AiAgentsChatButtonProps) {
  const [isOffered, setIsOffered] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  useEffectOnce(() => {
    isAiAgentsChatEnabled().then(setIsOffered, console.error);
  });
  if (!isOffered) return null;

  const open = async () => {
    setIsLoading(true);
    try {
      const { openAiAgentsChat } = await loadPart(import('./openAiAgentsChat'));
      openAiAgentsChat();
    } catch (error) {
      console.error(error);
      messagePort.error({ content: localize('core.connectionLost') });
    }
    setIsLoading(false);
  };
  return (
    <AIButton
      isIconOnly={isIconOnly}
      label={label}
      trackingId={AI_AGENT_TRACKING_IDS.AGENT_BUTTON_ID}
      aria-busy={isLoading}
      onClick={open}
    />
  );
}
