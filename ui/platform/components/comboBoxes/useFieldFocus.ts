import { type FocusEvent, type MouseEvent, type RefObject, useEffect, useRef } from 'react';
import { getActiveElement } from '../../core/dom/domUtils';
import { Device } from '../../core/shell/Device';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';

interface FieldFocusOptions {
  input: RefObject<FieldElement | null>;
  /** The box around the input, whose icons leave the focus where it is. */
  getField: () => HTMLElement | null | undefined;
  onFocus?: (event: FocusEvent<FieldElement>) => void;
  onBlur?: (event: FocusEvent<FieldElement>) => void;
}

/** Selects the whole text of a field when one comes to it, so that typing replaces it. */
export function useFieldFocus({ input, getField, onFocus, onBlur }: FieldFocusOptions) {
  /** The newest press found the focus elsewhere. */
  const isFresh = useRef(false);
  /** The window has lost the focus, while the field had it. */
  const isAway = useRef(false);

  // A press on an icon would take the focus away for a moment, and close what hangs at the field.
  useEffect(() => {
    const field = getField();
    const keepFocus = (event: globalThis.MouseEvent) => {
      isFresh.current = getActiveElement() !== input.current;
      if (!isFresh.current && event.target !== input.current) event.preventDefault();
    };
    field?.addEventListener('mousedown', keepFocus);
    return () => field?.removeEventListener('mousedown', keepFocus);
  }, [input, getField]);

  return {
    handleFocus(event: FocusEvent<FieldElement>) {
      const isBack = isAway.current;
      isAway.current = false;
      if (isBack) return;
      selectText(event);
      onFocus?.(event);
    },
    handleBlur(event: FocusEvent<FieldElement>) {
      // Who goes to another window finds the text as it was.
      isAway.current = getActiveElement() === event.currentTarget;
      if (!isAway.current) onBlur?.(event);
    },
    /** The press has put the caret somewhere; a part that was marked with it stays. */
    endPress(event: MouseEvent<FieldElement>) {
      if (isFresh.current) selectText(event);
    },
  };
}

function selectText({ currentTarget: field }: { currentTarget: FieldElement }) {
  if (Device.mobile || !(field instanceof HTMLInputElement)) return;
  if (field.selectionStart === field.selectionEnd) field.select();
}
