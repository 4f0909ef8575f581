import { type RefObject, useLayoutEffect, useState } from 'react';
import { PAGE_FOOTER_ID, PORTAL_IDS } from '../../core/UiConstants';

/** Buttons that float above a toast and move with it. */
const FLOATING = `#_go-top-btn, #${PORTAL_IDS.EMBED_PANEL_BUTTON_PORTAL}`;

/**
 * Keeps a toast from covering the page. The toast is above the page's footer, whether the footer is visible
 * or not, and the page gets additional room at its end, as high as the toast. The style sheet does both with
 * the heights that are measured here. Neither depends on the scroll position.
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

  // Moves the toast to the top if it covers the focused element, which can't always be scrolled away.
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

/** Whether the toast covers the focused element at the bottom of the window, but wouldn't at the top. */
function isBetterAtTop(toast: HTMLElement, isAtTop: boolean) {
  const focused = document.activeElement;
  // After a click in the toast, the toast stays, so that its next button is at the same position.
  if (toast.contains(focused)) return isAtTop;
  if (!focused || focused === document.body || focused.closest(FLOATING)) return false;
  // Ignores a focused table, as after a click on a row, since it needn't be completely visible.
  if (focused.matches(':not(select):has(a, button, input, select, textarea)')) return false;
  const { left, right, top, bottom } = toast.getBoundingClientRect();
  const field = focused.getBoundingClientRect();
  const covers = (from: number, to: number) =>
    field.left < right && field.right > left && field.top < to && field.bottom > from;
  const isCoveredHere = covers(top, bottom);
  const isCoveredThere = covers(window.innerHeight - bottom, window.innerHeight - top);
  return isAtTop ? isCoveredThere && !isCoveredHere : isCoveredHere && !isCoveredThere;
}
