import type { FocusEvent, MouseEvent } from 'react';
import { Device } from '../../core/shell/Device';

type Press = MouseEvent<HTMLButtonElement>;

export interface PressHandlers {
  onClick?: (event: Press) => void;
  /** Gets the click's event when a press stands in for the focus. */
  onFocus?: (event: FocusEvent<HTMLButtonElement> | Press) => void;
}

/** A tap doesn't focus a button on iOS, so the focus handler is called after it there. */
export function pressButton(event: Press, { onClick, onFocus }: PressHandlers) {
  if (onFocus && Device.ios && Device.mobile) setTimeout(() => onFocus(event));
  onClick?.(event);
}
