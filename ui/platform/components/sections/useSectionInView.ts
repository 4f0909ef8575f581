import { useEffect, useRef, useState } from 'react';
import { SECTION_ID_PREFIX } from './sectionConstants';

/** The upper half of the window, below the bars of the page and the room above what was jumped to. */
const VIEW: IntersectionObserverInit = { rootMargin: '-112px 0px -50% 0px' };

/** What shows that the user reads on. */
const OWN_MOVES = ['wheel', 'touchmove', 'keydown'];

/**
 * The number of the section that is read, and what to call with one that was jumped to: that one counts
 * until the user scrolls, since the last ones of a page can't reach its top.
 */
export function useSectionInView(count: number) {
  const [current, setCurrent] = useState(0);
  const isJumping = useRef(false);
  useEffect(() => {
    const inView = new Map<Element, boolean>();
    for (let index = 0; index < count; index++) {
      const section = document.getElementById(`${SECTION_ID_PREFIX}${index}`);
      if (section) inView.set(section, false);
    }
    const observer = new IntersectionObserver((entries) => {
      for (const { target, isIntersecting } of entries) inView.set(target, isIntersecting);
      const first = [...inView.values()].indexOf(true);
      if (!isJumping.current && first >= 0) setCurrent(first);
    }, VIEW);
    for (const section of inView.keys()) observer.observe(section);
    const readOn = () => {
      isJumping.current = false;
    };
    for (const move of OWN_MOVES) document.addEventListener(move, readOn, { passive: true });
    return () => {
      observer.disconnect();
      for (const move of OWN_MOVES) document.removeEventListener(move, readOn);
    };
  }, [count]);
  const mark = (index: number) => {
    isJumping.current = true;
    setCurrent(index);
  };
  return [current, mark] as const;
}
