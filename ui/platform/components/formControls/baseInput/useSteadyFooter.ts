import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Listeners } from '../../../core/collections/Listeners';

/** How often to look whether a press is over, in ms. */
const STEP = 50;

let isPressed = false;
const released = new Listeners();

/** For a field that is left, before its owner hears of it: a press may have taken the focus. */
export function holdFooters() {
  if (isPressed || !document.querySelector(':active')) return;
  isPressed = true;
  // Not every press ends with an event: a drag or a menu can swallow that.
  const timer = setInterval(() => {
    if (document.querySelector(':active')) return;
    clearInterval(timer);
    isPressed = false;
    released.call();
  }, STEP);
}

/**
 * What stands below a field, or comes and goes beside a form's buttons. While a press goes on that has
 * left a field, it stays as it was: the pressed button would move away from under the mouse, and the
 * press would be lost.
 */
export function useSteadyFooter(newest: ReactNode) {
  const shown = useRef(newest);
  const [, redraw] = useState({});
  const footer = isPressed ? shown.current : newest;
  useLayoutEffect(() => {
    shown.current = footer;
    if (footer === newest) return undefined;
    if (isPressed) return released.add(() => redraw({}));
    redraw({});
    return undefined;
  });
  return footer;
}
