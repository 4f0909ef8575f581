import { type RefObject, useLayoutEffect, useState } from 'react';

/** So many rows come and go at once. */
const STEP = 10;
/** More than are in sight, for the next key or turn of the wheel. */
const SPARE = 5;
const FIRST_ROWS = 30;

/** All rows and the head are as high as the style sheet says. */
export const getRowHeight = (scroller: Element) =>
  Number.parseFloat(getComputedStyle(scroller).getPropertyValue('--column-row-height'));

/** Which rows of a long table are drawn: those in sight and some around them. */
export function useDrawnRows(scroller: RefObject<HTMLElement | null>, count: number) {
  const [{ first, last, height }, setDrawn] = useState({ first: 0, last: FIRST_ROWS, height: 0 });
  useLayoutEffect(() => {
    const element = scroller.current;
    if (!element) return undefined;
    const update = () => {
      const rowHeight = getRowHeight(element);
      const top = Math.floor(element.scrollTop / rowHeight / STEP) * STEP;
      const next = {
        first: Math.max(0, top - SPARE),
        last: top + STEP + Math.ceil(element.clientHeight / rowHeight) + SPARE,
        height: rowHeight,
      };
      setDrawn((now) =>
        now.first === next.first && now.last === next.last && now.height === next.height
          ? now
          : next,
      );
    };
    const observer = new ResizeObserver(update);
    observer.observe(element);
    element.addEventListener('scroll', update, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', update);
    };
  }, [scroller]);
  // The list may have become shorter since.
  const start = Math.min(first, Math.max(0, count - STEP));
  const end = Math.min(last, count);
  return { start, end, heightBefore: start * height, heightAfter: (count - end) * height };
}
