import { useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { SpeechIntents } from '../speech/speechMessages';
import { useSpeechTranscription } from '../speech/useSpeechTranscription';
import type { SpeechProps } from './chatInputConstants';
import { handleTranscriptionMessage } from './chatInputUtils';
import type { useChatInputMessage } from './useChatInputMessage';

/** How long sending waits for the microphone to turn off, in ms. */
const STOP_TIMEOUT = 1000;

interface DictationOptions {
  autoSend: SpeechProps['autoSend'];
  message: ReturnType<typeof useChatInputMessage>;
  /** Called when a dictated message should be sent automatically. */
  onSend: () => void;
}

/** Appends dictated text to the message. */
export function useDictation({ autoSend, message, onSend }: DictationOptions) {
  /** Whether transcriptions are still added to the message. Ends when the user sends or edits it. */
  const isAwaited = useRef(false);
  const speech = useSpeechTranscription({
    onMessage(data) {
      if (!isAwaited.current) return;
      handleTranscriptionMessage({
        data,
        // Nothing to do here, since the microphone turns off by itself.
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
    // Adds the previous dictation's text to the message, since the next one would replace it.
    if (message.transcription) message.updateMessage(message.getCurrentMessage());
    isAwaited.current = true;
    return speech.startListening();
  });
  const finish = useEvent(async () => {
    const limit = new Promise((resolve) => setTimeout(resolve, STOP_TIMEOUT));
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
