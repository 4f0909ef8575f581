import { type RefObject, useLayoutEffect } from 'react';
import { findScrollParent } from '../../core/scrolling/getScrollParent';
import './useRoomAbove.css';

/** A share of the window's height. A table that begins further down isn't fitted into the window. */
const GREATEST_SHARE = 0.4;

/**
 * Sets `--room-above` to the element's distance from the top of the page, so that the element can end with
 * the window: the first rows and the pager are then visible at once.
 */
export function useRoomAbove(ref: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const element = ref.current;
    const around = element?.parentElement;
    if (!element || !around) return undefined;
    const scroller = findScrollParent(around);
    const measure = () => {
      // If the body is the scroll container, the window may hold the scroll position.
      const scrolled = scroller === document.body ? window.scrollY : scroller.scrollTop;
      const above = Math.round(element.getBoundingClientRect().top + scrolled);
      const isNear = above > 0 && above < window.innerHeight * GREATEST_SHARE;
      element.style.setProperty('--room-above', isNear ? `${above}px` : '');
    };
    measure();
    // Measures again when elements above the table grow.
    const observer = new ResizeObserver(() => requestAnimationFrame(measure));
    observer.observe(around);
    window.addEventListener('resize', measure);
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', measure);
    };
  }, [ref]);
}
