import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useState } from 'react';
import './texts';

/** How long, in ms, a screen reader has to notice that an answer is there. */
const NOTICE_TIME = 1500;

interface MessageWrapperProps {
  /** What the ids of the elements begin with. */
  messageId: string;
  messageSender: string;
  className?: string;
  /** "14:05". */
  messageTimeStamp: string;
  messageDateTimeISO: string;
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
  isBusy = false,
  children,
}: MessageWrapperProps) {
  const isUser = messageSender === 'user';
  const isKnownSender = isUser || messageSender === 'agent';
  const isHeard = useHeardOnce(isBusy);
  return (
    <article
      className={className}
      aria-roledescription={localize(isUser ? 'navixAI.userMessage' : 'navixAI.chatbotMessage')}
      aria-labelledby={`${messageId}-author ${messageId}-text`}
      aria-describedby={`${messageId}-time`}
      aria-live={isHeard ? 'off' : 'polite'}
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

/**
 * Whether a message has been read aloud. That happens when it is complete; what changes in it later, such
 * as a field that is filled in, would have all of it read again.
 */
function useHeardOnce(isBusy: boolean) {
  const [isHeard, setIsHeard] = useState(!isBusy);
  if (isBusy && isHeard) setIsHeard(false);
  useEffect(() => {
    if (isBusy || isHeard) return undefined;
    const timer = setTimeout(() => setIsHeard(true), NOTICE_TIME);
    return () => clearTimeout(timer);
  }, [isBusy, isHeard]);
  return isHeard;
}
