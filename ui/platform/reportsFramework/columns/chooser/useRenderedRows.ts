import { type RefObject, useLayoutEffect, useState } from 'react';

/** The number of a table's rows that are rendered or removed together while scrolling. */
const STEP = 10;
/** Rows rendered beyond the visible ones, for the next key press or turn of the wheel. */
const SPARE = 5;
const FIRST_ROWS = 30;

/** The height of the table's header and of each row in px, as the style sheet defines it. */
export const getRowHeight = (scroller: Element) =>
  Number.parseFloat(getComputedStyle(scroller).getPropertyValue('--column-row-height'));

/** The rows of a long table that are rendered: the visible ones and some around them. */
export function useRenderedRows(scroller: RefObject<HTMLElement | null>, count: number) {
  const [{ first, last, height }, setRendered] = useState({
    first: 0,
    last: FIRST_ROWS,
    height: 0,
  });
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
      setRendered((now) =>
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
  // Keeps the start within the list, which may be shorter than at the last scroll event.
  const start = Math.min(first, Math.max(0, count - STEP));
  const end = Math.min(last, count);
  return { start, end, heightBefore: start * height, heightAfter: (count - end) * height };
}
