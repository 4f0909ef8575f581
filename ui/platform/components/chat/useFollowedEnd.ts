import { useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** Scrolling within this time after an event of mouse, touch or keyboard is the user's, in ms. */
const USER_EVENT_PERIOD = 150;
const USER_EVENTS = ['wheel', 'touchmove', 'pointerdown', 'keydown'] as const;

/** Scrolling the chat to a position nearer to its end than this counts as reaching the end, in px. */
const NEAR = 32;

/** The space that is left above an entry when the chat scrolls to the entry's beginning, in px. */
const GAP = 12;

/**
 * A scrollable area that follows content added at its end, unless the user has scrolled up. Entries added at
 * the beginning don't move the visible ones. The area must have a single child around its content.
 *
 * `findNewest` can return an entry that the user should read from its beginning. The area stops there until
 * the user scrolls to the end.
 */
export function useFollowedEnd(
  firstEntry?: string,
  findNewest: (area: HTMLElement) => Element | null | undefined = () => undefined,
) {
  const area = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  /** The chat's scroll position and height after the latest change. */
  const last = useRef({ scrollTop: 0, scrollHeight: 0 });
  const handledAt = useRef(Number.NEGATIVE_INFINITY);
  /** Whether the user has scrolled, and not the browser because the content's height has changed. */
  const isMovedByUser = useEvent(
    ({ scrollHeight }: HTMLElement) =>
      scrollHeight === last.current.scrollHeight ||
      performance.now() - handledAt.current < USER_EVENT_PERIOD,
  );
  /** An entry of the chat that the user has scrolled past. Scrolling no longer stops at its beginning. */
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
    // Whether the scrollable area follows new content, which the browser's scroll anchoring would disturb.
    const isFollowing = isAtEnd.current && scrollTop <= findTop(element);
    element.style.overflowAnchor = isFollowing ? 'none' : '';
  });
  const settle = useEvent(() => {
    const element = area.current;
    if (!element) return;
    // Notes the user's scrolling first: new content may change the height before the scroll event arrives.
    notePassing(element);
    if (isAtEnd.current) element.scrollTop = Math.max(element.scrollTop, findTop(element));
    remember(element);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new first entry means that older entries were added.
  useLayoutEffect(() => {
    const element = area.current;
    if (element && !isAtEnd.current) {
      // Starts from the previous position, since the browser may have adjusted the current one already.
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
    for (const name of USER_EVENTS) element.addEventListener(name, handle, options);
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
