import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import './texts';

interface MessageWrapperProps {
  /** The beginning of the ids of the message's elements. */
  messageId: string;
  messageSender: string;
  className?: string;
  /** The time as a text, such as "14:05". */
  messageTimeStamp: string;
  messageDateTimeISO: string;
  /** Whether screen readers read the whole message each time it changes. */
  isLive?: boolean;
  /** Whether more text is to come, so that screen readers wait. */
  isBusy?: boolean;
  children: ReactNode;
}

/** A message as an article, with its author and its time for screen readers. */
export function MessageWrapper({
  messageId,
  messageSender,
  className,
  messageTimeStamp,
  messageDateTimeISO,
  isLive = false,
  isBusy = false,
  children,
}: MessageWrapperProps) {
  const isUser = messageSender === 'user';
  const isKnownSender = isUser || messageSender === 'agent';
  return (
    <article
      className={className}
      aria-roledescription={localize(isUser ? 'navixAI.userMessage' : 'navixAI.chatbotMessage')}
      aria-labelledby={`${messageId}-author ${messageId}-text`}
      aria-describedby={`${messageId}-time`}
      aria-live={isLive ? 'polite' : 'off'}
      aria-atomic="true"
      aria-busy={isBusy}
    >
      <header>
        <span id={`${messageId}-author`} className="u-visually-hidden">
          {localize(isUser ? 'navixAI.user' : 'navixAI.chatbot')}
        </span>
        <time
          id={`${messageId}-time`}
          className={isKnownSender ? 'u-visually-hidden' : 'c-ai-agents-chat__message-timestamp'}
          dateTime={messageDateTimeISO}
        >
          {messageTimeStamp}
        </time>
      </header>
      {children}
    </article>
  );
}
