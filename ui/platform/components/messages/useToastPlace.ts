import { type RefObject, useLayoutEffect, useState } from 'react';
import { PAGE_FOOTER_ID, PORTAL_IDS } from '../../core/UiConstants';

/** These float above a toast, and go where it goes. */
const FLOATING = `#_go-top-btn, #${PORTAL_IDS.EMBED_PANEL_BUTTON_PORTAL}`;

/**
 * Keeps a toast out of the way. It stands above the page's footer, whether that is in sight or not, and
 * the page gets as much room at its end as the toast covers. The style sheet does both, with the heights
 * that are measured here. Neither of them depends on how far the page is scrolled.
 */
export function useToastPlace(toast: RefObject<HTMLElement | null>) {
  const [isAtTop, setIsAtTop] = useState(false);

  useLayoutEffect(() => {
    const footer = document.getElementById(PAGE_FOOTER_ID);
    const { style } = document.documentElement;
    const measure = () => {
      style.setProperty('--toast-height', `${toast.current?.offsetHeight ?? 0}px`);
      style.setProperty('--toast-footer', `${footer?.offsetHeight ?? 0}px`);
    };
    measure();
    const sizes = new ResizeObserver(measure);
    for (const element of [toast.current, footer]) if (element) sizes.observe(element);
    return () => {
      sizes.disconnect();
      style.removeProperty('--toast-height');
      style.removeProperty('--toast-footer');
    };
  }, [toast]);

  // What can't be scrolled, or was pressed where it is, has the toast at the window's other end.
  useLayoutEffect(() => {
    let frame = 0;
    const stepAside = () => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(() => {
        const { current } = toast;
        if (current) setIsAtTop((isNow) => isBetterAtTop(current, isNow));
      });
    };
    stepAside();
    const events = ['focusin', 'focusout', 'resize'];
    for (const event of events) window.addEventListener(event, stepAside);
    return () => {
      cancelAnimationFrame(frame);
      for (const event of events) window.removeEventListener(event, stepAside);
    };
  }, [toast]);

  return isAtTop ? 'm-at-top' : undefined;
}

/** Whether the toast covers the focused element at the lower end of the window, and wouldn't at the upper. */
function isBetterAtTop(toast: HTMLElement, isAtTop: boolean) {
  const focused = document.activeElement;
  // Who presses a button of the toast finds the next one in its place.
  if (toast.contains(focused)) return isAtTop;
  if (!focused || focused === document.body || focused.closest(FLOATING)) return false;
  // A table has the focus once somebody has pressed a row. Nobody needs all of it in sight.
  if (focused.matches(':not(select):has(a, button, input, select, textarea)')) return false;
  const { left, right, top, bottom } = toast.getBoundingClientRect();
  const field = focused.getBoundingClientRect();
  const covers = (from: number, to: number) =>
    field.left < right && field.right > left && field.top < to && field.bottom > from;
  const isCoveredHere = covers(top, bottom);
  const isCoveredThere = covers(window.innerHeight - bottom, window.innerHeight - top);
  return isAtTop ? isCoveredThere && !isCoveredHere : isCoveredHere && !isCoveredThere;
}
