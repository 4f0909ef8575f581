import { useEffect, useRef, useState } from 'react';
import { SECTION_ID_PREFIX } from './sectionConstants';

/** Where a section counts as being read: in the window's upper half, but not below the sticky bars. */
const VIEW: IntersectionObserverInit = { rootMargin: '-180px 0px -50% 0px' };

/** Events that show that the user scrolls on after a jump. */
const OWN_MOVES = ['wheel', 'touchmove', 'keydown'];

/**
 * Returns the index of the section that the user is reading, and a function that sets it after a jump. The
 * index then stays until the user scrolls, since a page's last sections can't scroll up to where the section
 * is detected.
 */
export function useSectionInView(count: number) {
  const [current, setCurrent] = useState(0);
  const isJumping = useRef(false);
  useEffect(() => {
    const inView = new Map<Element, boolean>();
    let isAtEnd = false;
    const follow = () => {
      const current = isAtEnd ? count - 1 : [...inView.values()].indexOf(true);
      if (!isJumping.current && current >= 0) setCurrent(current);
    };
    for (let index = 0; index < count; index++) {
      const section = document.getElementById(`${SECTION_ID_PREFIX}${index}`);
      if (section) inView.set(section, false);
    }
    const observer = new IntersectionObserver((entries) => {
      for (const { target, isIntersecting } of entries) inView.set(target, isIntersecting);
      follow();
    }, VIEW);
    for (const section of inView.keys()) observer.observe(section);
    // Used to recognize the element that scrolls the sections: it contains the first section.
    const [section] = inView.keys();
    const checkEnd = ({ target }: Event) => {
      const scroller = target === document ? document.scrollingElement : target;
      if (!(scroller instanceof Element && section && scroller.contains(section))) return;
      const { scrollTop, clientHeight, scrollHeight } = scroller;
      const wasAtEnd = isAtEnd;
      isAtEnd = scrollTop > 0 && scrollTop + clientHeight >= scrollHeight - 1;
      if (isAtEnd !== wasAtEnd) follow();
    };
    document.addEventListener('scroll', checkEnd, { capture: true, passive: true });
    const readOn = () => {
      isJumping.current = false;
    };
    for (const move of OWN_MOVES) document.addEventListener(move, readOn, { passive: true });
    return () => {
      observer.disconnect();
      document.removeEventListener('scroll', checkEnd, { capture: true });
      for (const move of OWN_MOVES) document.removeEventListener(move, readOn);
    };
  }, [count]);
  const mark = (index: number) => {
    isJumping.current = true;
    setCurrent(index);
  };
  return [current, mark] as const;
}
