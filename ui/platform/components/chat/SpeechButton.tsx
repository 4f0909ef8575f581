import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { StateIconButton } from '../display/StateIconButton';
import type { SpeechProps } from './chatInputConstants';
import './texts';

interface SpeechButtonProps {
  speechProps: SpeechProps;
  isListening: boolean;
  isDisabled?: boolean;
  startListening: () => Promise<unknown>;
  stopListening: () => Promise<unknown>;
}

/** Turns the microphone on and off, by click or keyboard shortcut. */
export function SpeechButton({
  speechProps: { keybind },
  isListening,
  isDisabled = false,
  startListening,
  stopListening,
}: SpeechButtonProps) {
  const toggle = () => (isListening ? stopListening() : startListening());
  const handleKey = useEvent((event: KeyboardEvent) => {
    if (isDisabled || !keybind?.(event)) return;
    event.preventDefault();
    // Ignores the events that repeat while the key is held down.
    if (!event.repeat) toggle();
  });
  const hasKey = Boolean(keybind);
  useEffect(() => {
    if (!hasKey) return undefined;
    window.addEventListener('keydown', handleKey);
    return () => window.removeEventListener('keydown', handleKey);
  }, [hasKey, handleKey]);

  const name = localize('core.chatInput.dictate');
  return (
    <StateIconButton
      iconName="icon-mic"
      unread={isListening}
      isDisabled={isDisabled}
      title={name}
      attrs={{
        'aria-label': name,
        'aria-pressed': isListening,
        // Keeps the focus in the text field, where Enter sends the message.
        onMouseDown: (event) => event.preventDefault(),
      }}
      onClick={toggle}
    />
  );
}
