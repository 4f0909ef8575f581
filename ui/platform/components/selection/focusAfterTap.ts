import type { FocusEvent, MouseEvent } from 'react';
import { Device } from '../../core/shell/Device';

/** Takes the click's event too, when a tap stands in for the focus. */
export type FocusHandler = (
  event: FocusEvent<HTMLInputElement> | MouseEvent<HTMLInputElement>,
) => void;

/** A tap doesn't focus a check box or radio button on iOS, so the handler is called after it there. */
export function focusAfterTap(event: MouseEvent<HTMLInputElement>, onFocus?: FocusHandler) {
  if (onFocus && Device.ios && Device.mobile) setTimeout(() => onFocus(event));
}
