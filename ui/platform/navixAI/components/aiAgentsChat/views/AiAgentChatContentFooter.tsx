import type { ReactNode } from 'react';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatDisclaimer } from './AiAgentsChatDisclaimer';
import {
  AiAgentFooterBackOnlineMessage,
  AiAgentFooterErrorMessage,
  AiAgentFooterStatusMessages,
} from './footerMessages';
import type { ReadOnlyConfig } from './readOnlyConfig';
import './AiAgentChatContentFooter.css';

interface AiAgentChatContentFooterProps {
  renderChatSuggestions(): ReactNode;
  renderChatInput(): ReactNode;
  isShowBackOnlineMessage?: boolean;
  onDismissBackOnlineMessage?(): void;
  /** What the user has written and couldn't be sent. */
  errorMessage?: AiAgentMessage;
  handleRetryErrorMessage(): void;
  handleDismissErrorMessage(): void;
  statusMessages: readonly InlineMessageItem[];
  readOnlyConfig?: ReadOnlyConfig;
}

/** What stays in reach below the conversation. */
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
