import { type FocusEvent, type MouseEvent, type RefObject, useEffect, useRef } from 'react';
import { getActiveElement } from '../../core/dom/domUtils';
import { Device } from '../../core/shell/Device';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';

interface FieldFocusOptions {
  input: RefObject<FieldElement | null>;
  /** The frame of the input. Clicking an icon inside it doesn't move the focus. */
  getField: () => HTMLElement | null | undefined;
  onFocus?: (event: FocusEvent<FieldElement>) => void;
  onBlur?: (event: FocusEvent<FieldElement>) => void;
}

/** Selects the whole text when a field is focused, so that typing replaces it. */
export function useFieldFocus({ input, getField, onFocus, onBlur }: FieldFocusOptions) {
  /** Whether the field wasn't focused before the latest click. */
  const isFresh = useRef(false);
  /** Whether the window has lost the focus while the field had it. */
  const isAway = useRef(false);

  // Keeps the focus in the field when an icon is clicked. Otherwise, the field's list would close.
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
      // If the user has only switched to another window, the field is still the active element.
      isAway.current = getActiveElement() === event.currentTarget;
      if (!isAway.current) onBlur?.(event);
    },
    /** Selects the text after the click that has focused the field, unless the user has selected a part. */
    endPress(event: MouseEvent<FieldElement>) {
      if (isFresh.current) selectText(event);
    },
  };
}

function selectText({ currentTarget: field }: { currentTarget: FieldElement }) {
  if (Device.mobile || !(field instanceof HTMLInputElement)) return;
  if (field.selectionStart === field.selectionEnd) field.select();
}
