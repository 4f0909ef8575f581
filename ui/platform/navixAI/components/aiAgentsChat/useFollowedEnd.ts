import { useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';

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
  /** How much there is from the upper edge of what is in sight to the end. */
  const rest = useRef(0);
  const settle = useEvent(() => {
    const element = area.current;
    if (!element) return;
    if (isAtEnd.current) element.scrollTop = element.scrollHeight;
    rest.current = element.scrollHeight - element.scrollTop;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another first entry tells that some were added before it.
  useLayoutEffect(() => {
    const element = area.current;
    if (element && !isAtEnd.current) element.scrollTop = element.scrollHeight - rest.current;
    settle();
  }, [firstEntry, settle]);

  useEffect(() => {
    const element = area.current;
    if (!element) return undefined;
    let last = element.scrollTop;
    const follow = () => {
      const { scrollHeight, clientHeight, scrollTop } = element;
      const distance = scrollHeight - clientHeight - scrollTop;
      // What has been added since isn't the user's doing; only a way up is.
      if (scrollTop < last) isAtEnd.current = distance <= 1;
      else if (distance < NEAR) isAtEnd.current = true;
      last = scrollTop;
      rest.current = scrollHeight - scrollTop;
    };
    const observer = new ResizeObserver(settle);
    observer.observe(element);
    if (element.firstElementChild) observer.observe(element.firstElementChild);
    element.addEventListener('scroll', follow, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', follow);
    };
  }, [settle]);

  const scrollToEnd = useEvent(() => {
    isAtEnd.current = true;
    settle();
  });
  return { area, scrollToEnd };
}
