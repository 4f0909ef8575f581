/*
 * Lays out what stands below the messages: suggestions, notices, the input and the disclaimer, in
 * that order. It holds no state, so the caller decides through props what is shown and learns of
 * clicks through callbacks. The notices for a restored service and for an unsent message are
 * turned into lists for one small component, which also shows the caller's own status messages.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { InlineButton } from '../../../../components/buttons/InlineButton';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import { AI_AGENT_TRACKING_IDS } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatDisclaimer } from './AiAgentsChatDisclaimer';
import type { ReadOnlyConfig } from './readOnlyConfig';
import './AiAgentChatContentFooter.css';
import './texts';

interface AiAgentChatContentFooterProps {
  /**
   * Called as a plain function during rendering, not mounted as a component. A hook inside it
   * would therefore count as one of the footer's own. The same goes for renderChatInput.
   */
  renderChatSuggestions(): ReactNode;
  renderChatInput(): ReactNode;
  /**
   * Independent of errorMessage, so both notices can be visible at once.
   */
  isShowBackOnlineMessage?: boolean;
  onDismissBackOnlineMessage?(): void;
  /** The user's message that couldn't be sent. */
  errorMessage?: AiAgentMessage;
  /**
   * Gets no argument, so the caller has to know which message to send again.
   */
  handleRetryErrorMessage(): void;
  handleDismissErrorMessage(): void;
  /**
   * Shown below the two notices above and directly above the input.
   */
  statusMessages: readonly InlineMessageItem[];
  /**
   * Only isChatInputDisabled is read here, and only to hide the disclaimer. The input is rendered
   * in any case, so renderChatInput must see to the disabling itself.
   */
  readOnlyConfig?: ReadOnlyConfig;
}

/** The chat's footer, which stays visible below the scrolling messages. */
export const AiAgentChatContentFooter = ({
  renderChatSuggestions,
  renderChatInput,
  isShowBackOnlineMessage = false,
  onDismissBackOnlineMessage,
  errorMessage,
  handleRetryErrorMessage,
  handleDismissErrorMessage,
  statusMessages,
  readOnlyConfig,
}: AiAgentChatContentFooterProps) => (
  <div className="c-agents-chat__footer">
    {renderChatSuggestions()}
    <AiAgentFooterBackOnlineMessage
      isVisible={isShowBackOnlineMessage}
      onDismiss={onDismissBackOnlineMessage}
    />
    <AiAgentFooterErrorMessage
      errorMessage={errorMessage}
      onRetry={handleRetryErrorMessage}
      onDismiss={handleDismissErrorMessage}
    />
    <AiAgentFooterStatusMessages messages={statusMessages} />
    {renderChatInput()}
    <AiAgentsChatDisclaimer isChatInputDisabled={readOnlyConfig?.isChatInputDisabled} />
  </div>
);

function AiAgentFooterStatusMessages({ messages }: { messages: readonly InlineMessageItem[] }) {
  // The two notices below rely on this: they pass an empty list when they have nothing to show.
  if (!messages.length) return null;
  return (
    <InlineMessages hasRoundedCorners>
      <InlineMessages.Messages messages={messages} />
    </InlineMessages>
  );
}

/** Shown once the agents are available again after a failure. */
const AiAgentFooterBackOnlineMessage = ({
  isVisible,
  onDismiss,
}: {
  isVisible: boolean;
  onDismiss?(): void;
}) => (
  <AiAgentFooterStatusMessages
    messages={
      isVisible
        ? [{ id: 'BACK_ONLINE', type: 'info', message: localize('navixAI.backOnline'), onDismiss }]
        : []
    }
  />
);

interface AiAgentFooterErrorMessageProps {
  /**
   * Only its presence matters, as the text of the unsent message isn't repeated in the error.
   */
  errorMessage?: AiAgentMessage;
  onRetry(): void;
  onDismiss(): void;
}

/**
 * There is one error at most. A later unsent message takes over the same id and so the same place.
 * Dismissing goes through the button inside Retry, as the item has no onDismiss.
 */
const AiAgentFooterErrorMessage = ({
  errorMessage,
  onRetry,
  onDismiss,
}: AiAgentFooterErrorMessageProps) => (
  <AiAgentFooterStatusMessages
    messages={
      errorMessage
        ? [
            {
              id: 'USER_MESSAGE_ERROR',
              type: 'error',
              message: <Retry onRetry={onRetry} onDismiss={onDismiss} />,
            },
          ]
        : []
    }
  />
);

/** The content of the error for a message that couldn't be sent. The user can retry or dismiss it. */
const Retry = ({ onRetry, onDismiss }: { onRetry(): void; onDismiss(): void }) => (
  <>
    {localize('navixAI.errors.badRequest')}
    <br />
    <InlineButton
      title={localize('core.retry')}
      ariaLabel={localize('navixAI.retrySendingMessage')}
      trackingId={AI_AGENT_TRACKING_IDS.RETRY_SEND_MESSAGE_BUTTON_ID}
      onClick={onRetry}
    >
      {localize('core.retry')}
    </InlineButton>
    {' · '}
    <InlineButton onClick={onDismiss}>{localize('actions.notNow')}</InlineButton>
  </>
);
