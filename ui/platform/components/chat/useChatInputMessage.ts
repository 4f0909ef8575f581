import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { SpeechIntents } from '../speech/speechMessages';

interface ChatInputMessageOptions {
  /** Whether the service's corrected text replaces the dictated one. */
  persistence: { useCleanMessage?: boolean };
  elementRef: RefObject<HTMLTextAreaElement | null>;
  draft?: string;
  /** Receives the whole text of the chat message after each change. */
  onChange?: (text: string) => void;
}

/** The typed text of a message, followed by the text that is being dictated. */
export function useChatInputMessage({
  persistence,
  elementRef,
  draft = '',
  onChange,
}: ChatInputMessageOptions) {
  const [shown, setShown] = useState({ message: draft, transcription: '' });
  /** The latest typed and dictated text. Callbacks of an earlier render need it, too. */
  const latest = useRef(shown);
  const { message, transcription } = shown;

  const change = (next: typeof shown) => {
    latest.current = next;
    setShown(next);
    onChange?.(next.message + next.transcription);
  };
  const updateMessage = useEvent((text: string) => change({ message: text, transcription: '' }));
  const updateTranscription = useEvent((text: string) => {
    const typed = latest.current.message;
    change({ message: typed, transcription: /\S$/.test(typed) ? ` ${text}` : text });
  });
  const persistTranscription = useEvent((text: string, intents?: SpeechIntents) => {
    const said = (persistence.useCleanMessage && intents?.clean_message) || text;
    const typed = latest.current.message.trimEnd();
    change({ message: typed ? `${typed} ${said}` : said, transcription: '' });
  });
  const getCurrentMessage = useEvent(() => latest.current.message + latest.current.transcription);

  useLayoutEffect(() => {
    if (transcription) elementRef.current?.scrollTo(0, elementRef.current.scrollHeight);
  }, [transcription, elementRef]);

  return {
    message,
    transcription,
    getCurrentMessage,
    updateMessage,
    updateTranscription,
    persistTranscription,
  };
}
