import { type FocusEvent, type KeyboardEvent, useEffect, useState } from 'react';
import { OutsideClickService } from '../../../core/dom/OutsideClickService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import type { FieldElement } from '../baseInput/BaseInputProps';
import type { Mask } from '../masks/Mask';
import { CustomKeyboard } from './CustomKeyboard';
import { deleteAll, deleteLast, typeKey } from './typeKey';

/** On phones and tablets, users type numbers with the page's own keypad. */
export const isCustomKeyboardUsed = () => Device.mobile;

interface KeypadOptions {
  mask: Mask;
  /** Converts the typed text to a value. `isLeft` is false while the user is still in the field. */
  onComplete: (isLeft?: boolean) => void;
  /** Whether the field can't be edited, and so needs no keypad. */
  isOff?: boolean;
}

/** The keypad of a field, while it is open, and the handlers that the input needs. */
export function useKeypad({ mask, onComplete, isOff }: KeypadOptions) {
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

  // Reports the value before the keypad closes, since a button that was clicked may need it.
  const complete = useEvent(() => onComplete(false));
  useEffect(() => {
    if (!input) return undefined;
    OutsideClickService.subscribe(input, complete);
    return () => OutsideClickService.unsubscribe(input);
  }, [input, complete]);

  return {
    isUsed,
    open,
    /** On tablets, the keys of a physical keyboard act like those of the keypad. */
    handleKeyDown(event: KeyboardEvent<FieldElement>) {
      const { key, currentTarget: field } = event;
      const isShortcut = event.ctrlKey || event.metaKey || event.altKey;
      if (!isUsed || isShortcut || !(field instanceof HTMLInputElement)) return;
      if (key.length === 1) typeKey(field, key);
      else if (key === 'Backspace') deleteLast(field);
      else if (key === 'Delete') deleteAll(field);
      else if (key !== 'Enter' || !input) return;
      event.preventDefault();
      if (key === 'Enter') close();
      else open(field);
    },
    /** Closes the keypad when Tab moves the focus to another field. */
    handleBlur({ relatedTarget }: FocusEvent) {
      if (input && relatedTarget && !relatedTarget.closest('.c-keypad')) close();
    },
    keypad: input && isUsed && <CustomKeyboard input={input} mask={mask} onClose={close} />,
  };
}
