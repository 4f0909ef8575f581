import { type FocusEvent, type RefObject, useEffect, useRef } from 'react';
import { Device } from '../../../core/shell/Device';

/**
 * Moves the focus to the text field if a new message removes or disables the focused element, so that
 * keyboard users can go on typing. On touch screens, the focus isn't moved, as the keyboard would cover the
 * reply.
 */
export function useKeptFocus(field: RefObject<HTMLElement | null>) {
  const focused = useRef<Element>(undefined);
  useEffect(() => {
    const { current } = focused;
    if (!current || (current.isConnected && !current.matches(':disabled'))) return;
    focused.current = undefined;
    const { activeElement } = document;
    const isLost = activeElement === document.body || activeElement === current;
    if (isLost && !Device.touch) field.current?.focus();
  });
  return {
    onFocus: ({ target }: FocusEvent) => {
      focused.current = target;
    },
    /** Called only if the user moves the focus, not if React removes the element. */
    onBlur: () => {
      focused.current = undefined;
    },
  };
}
