import { useEffect, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';

/** Whoever is as near to the end as this, in px, is about to be there. */
const NEAR = 32;

/**
 * An area that scrolls with what is added at its end, for those who are there. Whoever has scrolled up to
 * read is left in peace.
 */
export function useFollowedEnd() {
  const area = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  const scrollToEnd = useEvent(() => {
    isAtEnd.current = true;
    area.current?.scrollTo(0, area.current.scrollHeight);
  });

  useEffect(() => {
    const element = area.current;
    if (!element) return undefined;
    let last = element.scrollTop;
    const follow = () => {
      const distance = element.scrollHeight - element.clientHeight - element.scrollTop;
      // What was added since the last scroll isn't the user's doing; only a way up is.
      if (element.scrollTop < last) isAtEnd.current = distance <= 1;
      else if (distance < NEAR) isAtEnd.current = true;
      last = element.scrollTop;
    };
    const observer = new ResizeObserver(() => {
      if (isAtEnd.current) scrollToEnd();
    });
    observer.observe(element);
    for (const child of element.children) observer.observe(child);
    element.addEventListener('scroll', follow, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', follow);
    };
  }, [scrollToEnd]);
  return { area, scrollToEnd };
}
