/*
 * Shows the errors of the files, followed by a warning that can be dismissed if the microphone
 * can't be used.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { InlineMessages } from '../messages/InlineMessages';
import type { InlineMessageItem } from '../messages/messageKinds';
import './texts';

interface ChatInputMessagesProps {
  fileErrors: readonly InlineMessageItem[];
  /** Why dictation isn't possible, or null. */
  speechError: unknown;
}

/** Messages about the files or the microphone. */
export function ChatInputMessages({ fileErrors, speechError }: ChatInputMessagesProps) {
  const [seenError, setSeenError] = useState<unknown>(null);
  // Forgets the dismissal once the error is gone, so that the same error is shown when it comes
  // back. React repeats the render at once.
  if (speechError === null && seenError !== null) setSeenError(null);
  // A copy, because the caller's array must not receive the warning.
  const messages = [...fileErrors];
  if (speechError !== null && speechError !== seenError) {
    messages.push({
      id: 'microphone',
      type: 'warning',
      message: localize('core.chatInput.noMicrophone'),
      onDismiss: () => setSeenError(speechError),
    });
  }
  if (!messages.length) return null;
  return (
    <InlineMessages className="c-chat-input__error-message">
      <InlineMessages.Messages messages={messages} />
    </InlineMessages>
  );
}
