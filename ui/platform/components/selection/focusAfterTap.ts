import type { FocusEvent, MouseEvent } from 'react';
import { Device } from '../../core/shell/Device';

/** Also called with click events, since a tap doesn't always cause a focus event. */
export type FocusHandler = (
  event: FocusEvent<HTMLInputElement> | MouseEvent<HTMLInputElement>,
) => void;

/** On iOS, a tap doesn't focus a checkbox or radio button, so `onFocus` is called after the tap. */
export function focusAfterTap(event: MouseEvent<HTMLInputElement>, onFocus?: FocusHandler) {
  if (onFocus && Device.ios && Device.mobile) setTimeout(() => onFocus(event));
}
