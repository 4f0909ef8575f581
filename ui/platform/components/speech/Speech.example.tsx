/*
 * Shows a dictation from the button to the text, with `useSpeechTranscription` doing the work. The
 * hook's callbacks fill the local state, while its flags choose the button's label and action and
 * the messages below.
 */
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { InlineMessages } from '../messages/InlineMessages';
import { useSpeechTranscription } from './useSpeechTranscription';

/** Lets the user dictate a text, and shows the state and the result of the dictation. */
export function Dictation() {
  const [text, setText] = useState('');
  const [isDone, setIsDone] = useState(false);
  const speech = useSpeechTranscription({
    // Replaces the text shown so far and doesn't append to it.
    onMessage: ({ result }) => setText(result.message),
    onDoneTranscribing: () => setIsDone(true),
  });
  // Clears what the last dictation left, or its text and "Understood" would outlast the new start.
  const start = () => {
    setText('');
    setIsDone(false);
    speech.startListening();
  };
  // Listening takes precedence. Before a dictation is done this is `false`, which renders no
  // message.
  const state = speech.isListening ? 'Listening …' : isDone && 'Understood. The microphone is off.';
  return (
    <div style={{ display: 'grid', gap: 16, maxWidth: 420, justifyItems: 'start' }}>
      <StyledButton
        iconClasses="icon-mic"
        label={speech.isListening ? 'Stop' : 'Dictate'}
        disabled={!speech.isEnabled || !speech.isAvailable}
        onClick={speech.isListening ? speech.stopListening : start}
      />
      <p aria-live="polite">{text || 'What you say appears here.'}</p>
      <InlineMessages>
        {!speech.isAvailable && (
          <InlineMessages.Warning>This browser can’t record.</InlineMessages.Warning>
        )}
        {!speech.isEnabled && (
          <InlineMessages.StaticInfo>Dictation is off for this user.</InlineMessages.StaticInfo>
        )}
        {state && <InlineMessages.StaticInfo>{state}</InlineMessages.StaticInfo>}
        {speech.error !== null && (
          <InlineMessages.Error>{String(speech.error)}</InlineMessages.Error>
        )}
      </InlineMessages>
    </div>
  );
}
