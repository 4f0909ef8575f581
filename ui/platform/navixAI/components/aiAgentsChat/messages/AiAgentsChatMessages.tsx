import { localize } from '@tovu/i18n';
import { Fragment, useEffect, useMemo } from 'react';
import { useEffectOnce } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { useAiAgentMessages } from '../store/useAiAgentMessages';
import { useStreamedMessage } from '../store/useStreamedMessage';
import { AiAgentChatDateSeparator } from './AiAgentChatDateSeparator';
import { AiAgentsChatMessageView } from './AiAgentsChatMessageView';
import { getMessageDateKey } from './messageDates';
import { getMessageType } from './messageTypes';
import { TimelineEmptyFallback } from './TimelineEmptyFallback';
import { loadMessageView } from './useMessageView';
import { WelcomeMessage } from './WelcomeMessage';
import './AiAgentsChatMessages.css';
import './texts';

interface AiAgentsChatMessagesProps {
  isFullPageModeOn: boolean;
  welcomeMessage?: string;
  hasHistoryLoadFailed?: boolean;
  /** The question that the chat was opened with. */
  initialMessage?: string;
  selectedAgent?: AiAgent;
  /** An answer is awaited. */
  isPollingMessages: boolean;
  onClosePanel?(): void;
}

/** The conversation. */
export function AiAgentsChatMessages({
  isFullPageModeOn,
  welcomeMessage,
  hasHistoryLoadFailed = false,
  initialMessage,
  selectedAgent,
  isPollingMessages,
  onClosePanel,
}: AiAgentsChatMessagesProps) {
  const { state: messages } = useAiAgentMessages();
  const { setEnableStreaming, streamedMessage } = useStreamedMessage();
  useEffect(() => setEnableStreaming(isPollingMessages), [setEnableStreaming, isPollingMessages]);
  useEffectOnce(() => {
    // Most answers are texts, and the first one shouldn't wait for its view. If it fails, the answer tries again.
    const text = getMessageType('text');
    if (text) loadMessageView(text).catch(() => {});
  });
  const days = useMemo(() => messages.map(({ id }) => getMessageDateKey(id)), [messages]);

  return (
    <ul
      // biome-ignore lint/a11y/noRedundantRoles: Safari takes a list without bullets for none.
      role="list"
      className="c-ai-agents-chat__message-list"
      aria-label={localize('navixAI.messages')}
    >
      {messages.length === 0 && (hasHistoryLoadFailed || !initialMessage) && (
        <li className="c-ai-agents-chat__message-item">
          {hasHistoryLoadFailed ? (
            <TimelineEmptyFallback />
          ) : (
            <WelcomeMessage welcomeMessage={welcomeMessage} />
          )}
        </li>
      )}
      {messages.map((message, index) => {
        const isStreaming = isPollingMessages && message.status === 'USER_POLLING' && message.key;
        return (
          <Fragment key={message.id}>
            {days[index] !== days[index - 1] && <AiAgentChatDateSeparator messageId={message.id} />}
            <li className="c-ai-agents-chat__message-item">
              <AiAgentsChatMessageView
                {...{ isFullPageModeOn, selectedAgent, onClosePanel }}
                message={
                  isStreaming ? { ...message, text: streamedMessage.get(message.key, '') } : message
                }
              />
            </li>
          </Fragment>
        );
      })}
    </ul>
  );
}
