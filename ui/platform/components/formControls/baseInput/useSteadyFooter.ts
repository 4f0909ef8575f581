import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Listeners } from '../../../core/collections/Listeners';

/** How often to check whether the mouse button that the user has pressed is released, in ms. */
const STEP = 50;

let isPressed = false;
const released = new Listeners();

/** When a click takes the focus from a field, keeps the texts below fields unchanged until it ends. */
export function holdFooters() {
  if (isPressed || !document.querySelector(':active')) return;
  isPressed = true;
  // Checks at intervals whether the mouse button is released: a drag or a menu can swallow the event.
  const timer = setInterval(() => {
    if (document.querySelector(':active')) return;
    clearInterval(timer);
    isPressed = false;
    released.call();
  }, STEP);
}

/**
 * Returns the text below a field, or beside a form's buttons. While a click is in progress that has taken the
 * focus from a field, the text doesn't change: otherwise the clicked button could move away from under the
 * mouse, and the click would be lost.
 */
export function useSteadyFooter(newest: ReactNode) {
  const shown = useRef(newest);
  const [, rerender] = useState({});
  const footer = isPressed ? shown.current : newest;
  useLayoutEffect(() => {
    shown.current = footer;
    if (footer === newest) return undefined;
    if (isPressed) return released.add(() => rerender({}));
    rerender({});
    return undefined;
  });
  return footer;
}
