import type { MouseEvent } from 'react';
import './busyButton.css';

/**
 * For `onClickCapture` of each button. While a button's action runs, it has `aria-busy`: it ignores clicks
 * and doesn't submit a form, but unlike a disabled button it keeps the focus.
 */
export function ignoreWhileBusy(event: MouseEvent<HTMLButtonElement>) {
  if (event.currentTarget.ariaBusy !== 'true') return;
  event.preventDefault();
  event.stopPropagation();
}
