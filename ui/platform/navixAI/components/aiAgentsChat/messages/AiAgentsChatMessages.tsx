import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import {
  type ComponentProps,
  createContext,
  Fragment,
  memo,
  use,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { Markdown } from '../../../../components/markdown/Markdown';
import { useEffectOnce } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { StreamedTexts } from '../store/StreamedTexts';
import { useAiAgentMessages } from '../store/useAiAgentMessages';
import { useStreamedMessage } from '../store/useStreamedMessage';
import { AiAgentChatDateSeparator } from './AiAgentChatDateSeparator';
import { AiAgentsChatMessageView } from './AiAgentsChatMessageView';
import { getMessageDateKey } from './messageDates';
import { getMessageType } from './messageTypes';
import { TimelineEmptyFallback } from './TimelineEmptyFallback';
import { loadMessageView } from './useMessageView';
import './AiAgentsChatMessages.css';
import './texts';
import './AgentMessage.css';

interface AiAgentsChatMessagesProps {
  isFullPageModeOn: boolean;
  welcomeMessage?: string;
  hasHistoryLoadFailed?: boolean;
  /** The message that was sent when the chat opened. */
  initialMessage?: string;
  selectedAgent?: AiAgent;
  /** Whether the chat waits for a reply. */
  isPollingMessages: boolean;
  onClosePanel?(): void;
}

/** The texts of awaited replies, as far as they have arrived. */
const Streamed = createContext(new StreamedTexts());

/** The messages of a conversation. A new piece of a reply renders only this reply again. */
export function AiAgentsChatMessages({ isPollingMessages, ...props }: AiAgentsChatMessagesProps) {
  const { setEnableStreaming, streamedMessage } = useStreamedMessage();
  useEffect(() => setEnableStreaming(isPollingMessages), [setEnableStreaming, isPollingMessages]);
  useEffectOnce(() => {
    // Loads the view for texts early, since most replies are texts. After a failure, the reply retries.
    const text = getMessageType('text');
    if (text) loadMessageView(text).catch(() => {});
  });
  return (
    <Streamed value={streamedMessage}>
      <Messages {...props} />
    </Streamed>
  );
}

const Messages = memo(function Messages({
  welcomeMessage,
  hasHistoryLoadFailed = false,
  initialMessage,
  ...view
}: Omit<AiAgentsChatMessagesProps, 'isPollingMessages'>) {
  const { state: messages } = useAiAgentMessages();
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
      {messages.map((message, index) => (
        <Fragment key={message.id}>
          {days[index] !== days[index - 1] && <AiAgentChatDateSeparator messageId={message.id} />}
          <li className="c-ai-agents-chat__message-item">
            <Message {...view} message={message} />
          </li>
        </Fragment>
      ))}
    </ul>
  );
});

/** A message. While a reply arrives, its text so far is shown, and stays if the rest fails. */
const Message = memo(function Message({
  message,
  ...view
}: ComponentProps<typeof AiAgentsChatMessageView>) {
  const { status, key } = message;
  const isStreamed = status === 'USER_POLLING' && key !== '';
  const streamed = isStreamed ? use(Streamed).get(key, '') : '';
  const [written, setWritten] = useState('');
  if (streamed && streamed !== written) setWritten(streamed);
  const shown = isStreamed ? { ...message, text: streamed || written } : message;
  return <AiAgentsChatMessageView {...view} message={shown} written={written} />;
});

/** The first message in an empty conversation. */
const WelcomeMessage = ({ welcomeMessage }: { welcomeMessage?: string }) => (
  <div className="c-ai-agents-chat__agent-message">
    <div className="c-ai-agents-chat__agent-message-content">
      <Markdown>
        {welcomeMessage || getWelcomeText(asText(User.first_name), asText(User.last_name))}
      </Markdown>
    </div>
  </div>
);

/** Escapes the characters of a name that have a meaning in Markdown. */
const asText = (name = '') => name.replace(/[!-/:-@[-`{-~]/g, '\\$&');

const getWelcomeText = (firstName: string, lastName: string) =>
  localize('navixAI.welcome.messageWithName', { firstName, lastName });
