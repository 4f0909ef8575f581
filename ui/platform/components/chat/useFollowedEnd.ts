import { useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** What the user does with a scroll bar, a wheel, a finger or a key shows within this time, in ms. */
const HANDLING_TIME = 150;
const HANDLING = ['wheel', 'touchmove', 'pointerdown', 'keydown'] as const;

/** Whoever is as near to the end as this, in px, is about to be there. */
const NEAR = 32;

/** What stays free above an entry that is read from its top, in px. */
const GAP = 12;

/**
 * An area that scrolls with what is added at its end, for those who are there; whoever has scrolled up to
 * read is left in peace. What is added before its first entry moves nothing either. The area has one
 * child, which holds all else.
 *
 * An entry that is still being read can be named: the area then stops at its top, until the user goes to
 * the end.
 */
export function useFollowedEnd(
  firstEntry?: string,
  findNewest: (area: HTMLElement) => Element | null | undefined = () => undefined,
) {
  const area = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  /** Where the area stood when it was last looked at. */
  const last = useRef({ scrollTop: 0, scrollHeight: 0 });
  const handledAt = useRef(Number.NEGATIVE_INFINITY);
  /** The browser scrolls, too, where something changes its height. */
  const isMovedByUser = useEvent(
    ({ scrollHeight }: HTMLElement) =>
      scrollHeight === last.current.scrollHeight ||
      performance.now() - handledAt.current < HANDLING_TIME,
  );
  /** The entry beyond whose top the user has gone. */
  const passed = useRef<Element>(undefined);
  const notePassing = useEvent((element: HTMLElement) => {
    const { scrollTop, scrollHeight, clientHeight } = element;
    const end = Math.min(scrollHeight, last.current.scrollHeight) - clientHeight;
    const isPassing = scrollTop > last.current.scrollTop && end - scrollTop < NEAR;
    if (isPassing && isMovedByUser(element)) passed.current = findNewest(element) ?? undefined;
  });
  const findTop = (element: HTMLElement) => {
    const newest = findNewest(element);
    if (!newest || newest === passed.current) return element.scrollHeight;
    const distance = newest.getBoundingClientRect().top - element.getBoundingClientRect().top;
    return element.scrollTop + distance - GAP;
  };
  const remember = useEvent((element: HTMLElement) => {
    const { scrollTop, scrollHeight } = element;
    last.current = { scrollTop, scrollHeight };
    // The browser keeps the place of who reads further up or down, but would push on who goes along.
    const isFollowing = isAtEnd.current && scrollTop <= findTop(element);
    element.style.overflowAnchor = isFollowing ? 'none' : '';
  });
  const settle = useEvent(() => {
    const element = area.current;
    if (!element) return;
    // What comes into sight may change its height, and this be called before the move itself is told.
    notePassing(element);
    if (isAtEnd.current) element.scrollTop = Math.max(element.scrollTop, findTop(element));
    remember(element);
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
    const handle = () => {
      handledAt.current = performance.now();
    };
    const follow = () => {
      const { scrollHeight, clientHeight, scrollTop } = element;
      const distance = scrollHeight - clientHeight - scrollTop;
      const isUp = scrollTop < last.current.scrollTop;
      notePassing(element);
      if (distance < NEAR && !isUp) isAtEnd.current = true;
      else if (isUp && isMovedByUser(element)) isAtEnd.current = distance <= 1;
      remember(element);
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
  }, [settle, remember, notePassing, isMovedByUser]);

  const scrollToEnd = useEvent(() => {
    isAtEnd.current = true;
    settle();
  });
  return { area, scrollToEnd };
}
