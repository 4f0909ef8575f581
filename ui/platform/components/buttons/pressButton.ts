import type { FocusEvent, MouseEvent } from 'react';
import { Device } from '../../core/shell/Device';

type Press = MouseEvent<HTMLButtonElement>;

export interface PressHandlers {
  onClick?: (event: Press) => void;
  /** Receives the event of the click if a click replaces the focus event. */
  onFocus?: (event: FocusEvent<HTMLButtonElement> | Press) => void;
}

/** Calls the click handler and, on iOS, the focus handler, since a tap doesn't focus a button there. */
export function pressButton(event: Press, { onClick, onFocus }: PressHandlers) {
  if (onFocus && Device.ios && Device.mobile) setTimeout(() => onFocus(event));
  onClick?.(event);
}
