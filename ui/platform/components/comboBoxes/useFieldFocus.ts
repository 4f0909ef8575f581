import { type FocusEvent, type RefObject, useEffect, useRef } from 'react';
import { getActiveElement } from '../../core/dom/domUtils';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';

interface FieldFocusOptions {
  input: RefObject<FieldElement | null>;
  /** The frame of the input. Clicking an icon inside it doesn't move the focus. */
  getField: () => HTMLElement | null | undefined;
  onFocus?: (event: FocusEvent<FieldElement>) => void;
  onBlur?: (event: FocusEvent<FieldElement>) => void;
}

/** Tells when the user enters and leaves a field, but not when they switch to another window and back. */
export function useFieldFocus({ input, getField, onFocus, onBlur }: FieldFocusOptions) {
  /** Whether the window has lost the focus while the field had it. */
  const isAway = useRef(false);

  // Keeps the focus in the field when an icon is clicked. Otherwise, the field's list would close.
  useEffect(() => {
    const field = getField();
    const keepFocus = (event: globalThis.MouseEvent) => {
      const hasFocus = getActiveElement() === input.current;
      if (hasFocus && event.target !== input.current) event.preventDefault();
    };
    field?.addEventListener('mousedown', keepFocus);
    return () => field?.removeEventListener('mousedown', keepFocus);
  }, [input, getField]);

  return {
    handleFocus(event: FocusEvent<FieldElement>) {
      const isBack = isAway.current;
      isAway.current = false;
      if (!isBack) onFocus?.(event);
    },
    handleBlur(event: FocusEvent<FieldElement>) {
      // If the user has only switched to another window, the field is still the active element.
      isAway.current = getActiveElement() === event.currentTarget;
      if (!isAway.current) onBlur?.(event);
    },
  };
}
