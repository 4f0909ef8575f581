import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import './texts';

interface MessageWrapperProps {
  /** What the ids of the elements begin with. */
  messageId: string;
  messageSender: string;
  className?: string;
  /** "14:05". */
  messageTimeStamp: string;
  messageDateTimeISO: string;
  /** It is read aloud when it changes, as a whole. */
  isLive?: boolean;
  /** More is to come, so it isn't read yet. */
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
