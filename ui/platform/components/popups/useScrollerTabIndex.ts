/*
 * Returns 0 as the tab index while an element overflows and contains no control, and undefined
 * otherwise. Size changes of the element or its direct children trigger the check, and children
 * added later are observed as well.
 */
import { type RefObject, useEffect, useState } from 'react';

const CONTROLS = 'a[href], button, input, select, textarea, [tabindex="0"]';

/** Lets the keyboard reach an element that scrolls, if nothing in it can take the focus. */
export function useScrollerTabIndex(scroller: RefObject<HTMLElement | null>) {
  const [isStop, setIsStop] = useState(false);
  useEffect(() => {
    const element = scroller.current;
    if (!element) return undefined;
    const sizes = new ResizeObserver(() => {
      const isScrollable =
        element.scrollHeight > element.clientHeight || element.scrollWidth > element.clientWidth;
      setIsStop(isScrollable && !element.querySelector(CONTROLS));
    });
    const observe = () => {
      // Content can grow while the scroller keeps its size, so its children are observed too.
      for (const part of [element, ...element.children]) sizes.observe(part);
    };
    observe();
    const children = new MutationObserver(observe);
    children.observe(element, { childList: true });
    return () => {
      sizes.disconnect();
      children.disconnect();
    };
  }, [scroller]);
  return isStop ? 0 : undefined;
}
