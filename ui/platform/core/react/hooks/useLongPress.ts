import { type TouchEvent, useRef } from 'react';
import { useTimer } from './useTimer';

/** How long a finger rests, in ms. */
const LONG_PRESS = 400;

/** Called with what a finger rests on. The click that follows when it lifts is left out. */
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
    // A finger that moves scrolls the page.
    onTouchMove: cancel,
    onTouchCancel: cancel,
  };
}
