import type { MouseEvent } from 'react';
import './busyButton.css';

/**
 * For the capture phase of each button's click. A button that is at work has `aria-busy`: it does
 * nothing when it is pressed, nor does it submit a form, but unlike a disabled one it keeps the focus.
 */
export function ignoreWhileBusy(event: MouseEvent<HTMLButtonElement>) {
  if (event.currentTarget.ariaBusy !== 'true') return;
  event.preventDefault();
  event.stopPropagation();
}
