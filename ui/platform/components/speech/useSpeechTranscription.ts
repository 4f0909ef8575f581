import { useEffect, useRef, useState } from 'react';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { SpeechCapabilitiesService } from './SpeechCapabilitiesService';
import type { SpeechIntents, TranscriptionMessage } from './speechMessages';
import { canRecord, TranscriptionRun } from './TranscriptionRun';

/** The length of a recorded segment in ms, unless the service names one. */
const DEFAULT_RATE = 150;

interface SpeechTranscriptionOptions {
  onMessage: (message: TranscriptionMessage) => void;
  /** Called when the service has the whole dictation as text, and the microphone is off. */
  onDoneTranscribing?: (intents?: SpeechIntents) => void;
}

/** Turns what the user says into text. Turns the microphone off when the component unmounts. */
export function useSpeechTranscription({
  onMessage,
  onDoneTranscribing,
}: SpeechTranscriptionOptions) {
  const [{ enabled = false, rate = DEFAULT_RATE }, setProperties] = useState<{
    enabled?: boolean;
    rate?: number;
  }>({});
  const [isListening, setIsListening] = useState(false);
  const [error, setError] = useState<unknown>(null);
  const newest = useRef<TranscriptionRun>(undefined);

  useEffectOnce(() => {
    SpeechCapabilitiesService.getSpeechCapabilities().then(
      (information) => setProperties(information?.transcription_properties ?? {}),
      (failure) => console.error('Could not get speech capabilities', failure),
    );
  });
  useEffect(
    () => () => {
      newest.current?.end();
      newest.current = undefined;
    },
    [],
  );

  const startListening = useEvent(async () => {
    if (newest.current && !newest.current.isStopped) return;
    setError(null);
    /** Calls a handler only for the latest recording, since an earlier one may still send messages. */
    const ifNewest =
      <Args extends unknown[]>(handler: (...args: Args) => void) =>
      (...args: Args) => {
        if (newest.current === run) handler(...args);
      };
    const run: TranscriptionRun = new TranscriptionRun({
      onListening: ifNewest(setIsListening),
      onError: ifNewest(setError),
      onMessage: ifNewest(tellMessage),
      onDone: ifNewest(tellDone),
    });
    newest.current = run;
    await run.start(rate);
  });
  const stopListening = useEvent(async () => newest.current?.stop());
  const tellMessage = useEvent(onMessage);
  const tellDone = useEvent((intents?: SpeechIntents) => onDoneTranscribing?.(intents));

  return {
    isEnabled: enabled,
    isAvailable: canRecord(),
    isListening,
    error,
    startListening,
    stopListening,
  };
}
