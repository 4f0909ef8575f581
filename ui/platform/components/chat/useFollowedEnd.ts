import { useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** What the user does with a scroll bar, a wheel, a finger or a key shows within this time, in ms. */
const HANDLING_TIME = 150;
const HANDLING = ['wheel', 'touchmove', 'pointerdown', 'keydown'] as const;

/** Whoever is as near to the end as this, in px, is about to be there. */
const NEAR = 32;

/**
 * An area that scrolls with what is added at its end, for those who are there; whoever has scrolled up to
 * read is left in peace. What is added before its first entry moves nothing either. The area has one
 * child, which holds all else.
 */
export function useFollowedEnd(firstEntry?: string) {
  const area = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  /** Where the area stood when it was last looked at. */
  const last = useRef({ scrollTop: 0, scrollHeight: 0 });
  const settle = useEvent(() => {
    const element = area.current;
    if (!element) return;
    if (isAtEnd.current) element.scrollTop = element.scrollHeight;
    const { scrollTop, scrollHeight } = element;
    last.current = { scrollTop, scrollHeight };
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another first entry tells that some were added before it.
  useLayoutEffect(() => {
    const element = area.current;
    if (element && !isAtEnd.current) {
      // As far from the end as before. The browser may have seen to that already.
      const { scrollTop, scrollHeight } = last.current;
      element.scrollTop = scrollTop + element.scrollHeight - scrollHeight;
    }
    settle();
  }, [firstEntry, settle]);

  useEffect(() => {
    const element = area.current;
    if (!element) return undefined;
    let handledAt = Number.NEGATIVE_INFINITY;
    const handle = () => {
      handledAt = performance.now();
    };
    const follow = () => {
      const { scrollHeight, clientHeight, scrollTop } = element;
      const distance = scrollHeight - clientHeight - scrollTop;
      // The browser scrolls up, too, where something shrinks, and more may have been added since.
      const isByUser =
        scrollHeight === last.current.scrollHeight || performance.now() - handledAt < HANDLING_TIME;
      const isUp = scrollTop < last.current.scrollTop;
      if (distance < NEAR && !isUp) isAtEnd.current = true;
      else if (isUp && isByUser) isAtEnd.current = distance <= 1;
      last.current = { scrollTop, scrollHeight };
    };
    const observer = new ResizeObserver(settle);
    observer.observe(element);
    if (element.firstElementChild) observer.observe(element.firstElementChild);
    const ending = new AbortController();
    const options = { passive: true, signal: ending.signal };
    element.addEventListener('scroll', follow, options);
    for (const name of HANDLING) element.addEventListener(name, handle, options);
    return () => {
      observer.disconnect();
      ending.abort();
    };
  }, [settle]);

  const scrollToEnd = useEvent(() => {
    isAtEnd.current = true;
    settle();
  });
  return { area, scrollToEnd };
}
