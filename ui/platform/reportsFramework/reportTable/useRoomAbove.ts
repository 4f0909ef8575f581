import { type RefObject, useLayoutEffect } from 'react';
import { findScrollParent } from '../../core/scrolling/getScrollParent';
import './useRoomAbove.css';

/** Of the window: a table that begins further down is scrolled up to be read. */
const GREATEST_SHARE = 0.4;

/**
 * Tells the element in "--room-above" how far down the page it begins, so that it can end with the window: one
 * sees the first rows and the pager at once.
 */
export function useRoomAbove(ref: RefObject<HTMLElement | null>) {
  useLayoutEffect(() => {
    const element = ref.current;
    const around = element?.parentElement;
    if (!element || !around) return undefined;
    const scroller = findScrollParent(around);
    const measure = () => {
      // The body may leave scrolling to the window.
      const scrolled = scroller === document.body ? window.scrollY : scroller.scrollTop;
      const above = Math.round(element.getBoundingClientRect().top + scrolled);
      const isNear = above > 0 && above < window.innerHeight * GREATEST_SHARE;
      element.style.setProperty('--room-above', isNear ? `${above}px` : '');
    };
    measure();
    // What stands above the table may still grow.
    const observer = new ResizeObserver(() => requestAnimationFrame(measure));
    observer.observe(around);
    window.addEventListener('resize', measure);
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', measure);
    };
  }, [ref]);
}
