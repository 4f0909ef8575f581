import { type TouchEvent, useRef } from 'react';
import { useTimer } from './useTimer';

/** How long a finger has to rest on an element for a long press, in ms. */
const LONG_PRESS = 400;

/** Calls back with the element under a resting finger, and prevents the click that would follow. */
export function useLongPress(onLongPress: (target: EventTarget) => void) {
  const { start, cancel } = useTimer();
  const isPressed = useRef(false);
  return {
    onTouchStart({ target }: TouchEvent) {
      isPressed.current = false;
      start(() => {
        isPressed.current = true;
        onLongPress(target);
      }, LONG_PRESS);
    },
    onTouchEnd(event: TouchEvent) {
      cancel();
      if (isPressed.current && event.cancelable) event.preventDefault();
    },
    // Moving the finger ends the long press, since it scrolls the page.
    onTouchMove: cancel,
    onTouchCancel: cancel,
  };
}
