import { type FocusEvent, type KeyboardEvent, useEffect, useState } from 'react';
import { OutsideClickService } from '../../../core/dom/OutsideClickService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import type { FieldElement } from '../baseInput/BaseInputProps';
import type { Mask } from '../masks/Mask';
import { CustomKeyboard } from './CustomKeyboard';
import { deleteAll, deleteLast, typeKey } from './typeKey';

/** On phones and tablets numbers come from a keypad of the page's own. */
export const isCustomKeyboardUsed = () => Device.mobile;

interface KeypadOptions {
  mask: Mask;
  /** Something has been typed since the field was entered. */
  isTyping: boolean;
  /** Makes a value of what was typed; the field isn't left yet when it is told so. */
  onComplete: (isLeft?: boolean) => void;
  /** Nothing can be typed into the field. */
  isOff?: boolean;
}

/** The keypad of a field: what the input has to hear, and the keypad itself while it is open. */
export function useKeypad({ mask, isTyping, onComplete, isOff }: KeypadOptions) {
  /** The input that the keypad is open for. */
  const [input, setInput] = useState<HTMLInputElement | null>(null);
  const isUsed = isCustomKeyboardUsed() && !isOff;
  const open = (field: FieldElement) => {
    if (isUsed && field instanceof HTMLInputElement) setInput(field);
  };
  const close = () => {
    setInput(null);
    onComplete();
  };

  // A button that is pressed next acts before the keypad has gone, and must find the value.
  const complete = useEvent(() => onComplete(false));
  useEffect(() => {
    if (!input) return undefined;
    OutsideClickService.subscribe(input, complete);
    return () => OutsideClickService.unsubscribe(input);
  }, [input, complete]);

  return {
    isUsed,
    open,
    /** The keys of a keyboard at a tablet count as the keypad's own. */
    handleKeyDown(event: KeyboardEvent<FieldElement>) {
      const { key, currentTarget: field } = event;
      const isShortcut = event.ctrlKey || event.metaKey || event.altKey;
      if (!isUsed || isShortcut || !(field instanceof HTMLInputElement)) return;
      if (key.length === 1) typeKey(field, key, isTyping);
      else if (key === 'Backspace') deleteLast(field);
      else if (key === 'Delete') deleteAll(field);
      else if (key !== 'Enter' || !input) return;
      event.preventDefault();
      if (key === 'Enter') close();
      else open(field);
    },
    /** Tab leads on, and the keypad doesn't stay behind. */
    handleBlur({ relatedTarget }: FocusEvent) {
      if (input && relatedTarget && !relatedTarget.closest('.c-keypad')) close();
    },
    keypad: input && isUsed && (
      <CustomKeyboard input={input} mask={mask} isTyping={isTyping} onClose={close} />
    ),
  };
}
