import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { InlineButton } from '../../../../components/buttons/InlineButton';
import { AiLoader } from '../../../../components/chat/AiLoader';
import { reportAiAgentError } from '../../../../services/aiAgents/aiAgentErrors';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiChat } from '../chat/useAiChat';
import { MessageTypeRenderer } from './MessageTypeRenderer';
import { MessageWrapper } from './MessageWrapper';
import './AgentMessage.css';
import './texts';

interface AgentMessageProps {
  message: AiAgentMessage;
  /** The beginning of the ids of the message's elements. */
  elementId: string;
  isFullPageModeOn: boolean;
  selectedAgent?: AiAgent;
  /** The text that was shown while the reply arrived. It stays if the rest fails. */
  written?: string;
  messageTimeStamp: string;
  messageDateTimeISO: string;
  onClosePanel?(): void;
}

export function AgentMessage({
  message,
  elementId,
  written = '',
  messageTimeStamp,
  messageDateTimeISO,
  ...view
}: AgentMessageProps) {
  const { status } = message;
  const [isRendered, setIsRendered] = useState(false);
  const handleRender = useCallback(() => setIsRendered(true), []);
  const isPolling = status === 'USER_POLLING';
  const hasFailed = status === 'ERROR';
  /** Whether no part of the reply has arrived yet. */
  const isAwaited = isPolling && message.text === '';
  const shown = useMemo(
    () => (hasFailed ? { ...message, text: written } : message),
    [hasFailed, message, written],
  );
  const isComplete = !isPolling && (isRendered || hasFailed);
  const isLive = useAnnouncement(isPolling || status === 'MESSAGE_BLOCKING', isComplete);
  return (
    <MessageWrapper
      messageId={elementId}
      messageSender="agent"
      className="c-ai-agents-chat__agent-message"
      isLive={isLive}
      isBusy={!isComplete}
      messageTimeStamp={messageTimeStamp}
      messageDateTimeISO={messageDateTimeISO}
    >
      <div id={elementId} className="c-ai-agents-chat__agent-message-content">
        {(hasFailed ? written !== '' : !isAwaited) && (
          <MessageTypeRenderer
            {...view}
            message={shown}
            isReadOnly={status !== 'USER_CONFIRMING'}
            onRender={handleRender}
          />
        )}
        {hasFailed && <AgentFailure message={message} agentId={view.selectedAgent?.remoteId} />}
        {isPolling && (
          <div className="c-ai-agents-chat__message-progress">
            <AiLoader ariaLabel={localize('navixAI.working')} />
          </div>
        )}
      </div>
    </MessageWrapper>
  );
}

/** How long, in ms, a screen reader has to notice that an answer is there. */
const NOTICE_TIME = 1500;

/**
 * Whether screen readers announce changes of a reply. They do so while the reply is awaited, and until it has
 * been read. Later changes, such as an entry in a field, would have the whole reply read again.
 */
function useAnnouncement(isAwaited: boolean, isComplete: boolean) {
  const [isLive, setIsLive] = useState(isAwaited);
  if (isAwaited && !isLive) setIsLive(true);
  const isBeingRead = isLive && !isAwaited && isComplete;
  useEffect(() => {
    if (!isBeingRead) return undefined;
    const timer = setTimeout(() => setIsLive(false), NOTICE_TIME);
    return () => clearTimeout(timer);
  }, [isBeingRead]);
  return isLive;
}

function AgentFailure({ message, agentId }: { message: AiAgentMessage; agentId?: string }) {
  const { askAgain } = useAiChat();
  const { id: messageId, status, text, awaited } = message;
  const reason = typeof text === 'string' ? text.trim() : '';
  useEffect(() => {
    if (!reason) reportAiAgentError('EMPTY_ERROR_TEXT', agentId, undefined, { messageId, status });
  }, [reason, agentId, messageId, status]);
  return (
    <p className="c-ai-agents-chat__message-error">
      {reason || localize('core.ai.errorRenderingDisplay')}{' '}
      {awaited && (
        <InlineButton onClick={() => askAgain(message)}>{localize('core.retry')}</InlineButton>
      )}
    </p>
  );
}
