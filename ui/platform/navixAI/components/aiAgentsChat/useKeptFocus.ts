import { type FocusEvent, type RefObject, useEffect, useRef } from 'react';
import { Device } from '../../../core/shell/Device';

/**
 * What has the focus may go, or be disabled, with the next message. The field then takes it over, so that
 * whoever uses the keyboard can type on. On phones the keyboard would cover the answer.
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
    /** Called only when the user goes elsewhere, not for what React takes away. */
    onBlur: () => {
      focused.current = undefined;
    },
  };
}
