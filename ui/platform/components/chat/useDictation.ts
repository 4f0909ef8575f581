import { useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { SpeechIntents } from '../speech/speechMessages';
import { useSpeechTranscription } from '../speech/useSpeechTranscription';
import type { SpeechProps } from './chatInputConstants';
import { handleTranscriptionMessage } from './chatInputUtils';
import type { useChatInputMessage } from './useChatInputMessage';

/** How long a message waits until the microphone is off, in ms. */
const PATIENCE = 1000;

interface DictationOptions {
  autoSend: SpeechProps['autoSend'];
  message: ReturnType<typeof useChatInputMessage>;
  /** Called when a dictated message is to go by itself. */
  onSend: () => void;
}

/** Writes what is said into the message. */
export function useDictation({ autoSend, message, onSend }: DictationOptions) {
  /** What is still heard belongs to the message until that is sent, or changed by hand. */
  const isAwaited = useRef(false);
  const speech = useSpeechTranscription({
    onMessage(data) {
      if (!isAwaited.current) return;
      handleTranscriptionMessage({
        data,
        // It does so by itself.
        stopListening() {},
        onTranscriptionUpdate: message.updateTranscription,
        onTranscriptionComplete: message.persistTranscription,
      });
    },
    onDoneTranscribing(intents) {
      if (isAwaited.current && isSentAtTheEnd(autoSend, intents)) onSend();
    },
  });

  const startListening = useEvent(() => {
    // The next words would take the place of those from before.
    if (message.transcription) message.updateMessage(message.getCurrentMessage());
    isAwaited.current = true;
    return speech.startListening();
  });
  const finish = useEvent(async () => {
    const limit = new Promise((resolve) => setTimeout(resolve, PATIENCE));
    try {
      await Promise.race([speech.stopListening(), limit]);
    } catch (error) {
      console.error('The microphone could not be turned off', error);
    }
  });
  const forget = () => {
    isAwaited.current = false;
  };
  return { ...speech, startListening, finish, forget };
}

function isSentAtTheEnd(autoSend: SpeechProps['autoSend'], intents?: SpeechIntents) {
  if (autoSend?.type === 'on-pause') return true;
  return (
    autoSend?.type === 'on-intent' &&
    intents?.send_message === true &&
    intents.complete_thought === true
  );
}
