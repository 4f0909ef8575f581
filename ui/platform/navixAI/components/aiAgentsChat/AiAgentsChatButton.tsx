/*
 * Renders the assistant's button once the service has confirmed that the user may use it, and
 * opens the chat on a click. The chat's code is loaded only then, together with the initial state.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { AIButton } from '../../../components/buttons/AIButton';
import type { AIButtonSize } from '../../../components/buttons/buttonConstants';
import { messagePort } from '../../../core/http/messagePort';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { isAiAgentsChatEnabled } from '../../../services/aiAgents/AiAgentsService';
import { AI_AGENT_TRACKING_IDS } from '../../../services/aiAgents/aiAgentConstants';
import type { InitialChatState } from './initialChatState';
import '../../../core/http/texts';

interface AiAgentsChatButtonProps {
  isIconOnly?: boolean;
  label?: string;
  size?: AIButtonSize;
  trackingId?: string;
  /** Loads the agent, message or context with which the chat opens. */
  findInitialState?: () => Promise<InitialChatState | undefined>;
}

/** Opens the assistant beside the page. Only users who can use the assistant see the button. */
export function AiAgentsChatButton({
  isIconOnly = true,
  label = '',
  size,
  trackingId = AI_AGENT_TRACKING_IDS.AGENT_BUTTON_ID,
  findInitialState,
}: AiAgentsChatButtonProps) {
  const [isOffered, setIsOffered] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  // Until the answer arrives, and also if the check fails, nothing is rendered. A failure is only
  // logged, since the user hasn't asked for anything yet.
  useEffectOnce(() => {
    isAiAgentsChatEnabled().then(setIsOffered, (error) =>
      console.error('Error while checking Navix AI button availability', error),
    );
  });
  if (!isOffered) return null;

  const open = async () => {
    setIsLoading(true);
    try {
      // Both load at the same time, and if either fails, the chat doesn't open and the user sees
      // the message about the connection. Without `findInitialState`, the state is `undefined`.
      const [{ openAiAgentsChat }, initialState] = await Promise.all([
        loadPart(import('./openAiAgentsChat')),
        findInitialState?.(),
      ]);
      openAiAgentsChat(initialState);
    } catch (error) {
      console.error(error);
      messagePort.error({ content: localize('core.connectionLost') });
    }
    // Reached after a failure, too, because the error is handled above, so the button doesn't stay
    // busy.
    setIsLoading(false);
  };
  return (
    <AIButton
      isIconOnly={isIconOnly}
      label={label}
      size={size}
      trackingId={trackingId}
      aria-busy={isLoading}
      onClick={open}
    />
  );
}
