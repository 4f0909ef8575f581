import { type RefObject, useEffect } from 'react';

/**
 * Browsers lay their keyboard over the page, and what stands at its foot would lie below it. The field in
 * which somebody types stays in sight, too.
 */
export function useRoomAboveKeyboard(element: RefObject<HTMLElement | null>) {
  useEffect(() => {
    const viewport = window.visualViewport;
    if (!viewport) return undefined;
    const follow = () => {
      const { current } = element;
      const isCovered = viewport.scale === 1 && viewport.height < window.innerHeight - 1;
      if (!current) return;
      current.style.height = isCovered ? `${viewport.height}px` : '';
      current.style.marginTop = isCovered ? `${viewport.offsetTop}px` : '';
      const { activeElement } = document;
      if (current.contains(activeElement)) activeElement?.scrollIntoView({ block: 'nearest' });
    };
    viewport.addEventListener('resize', follow);
    return () => viewport.removeEventListener('resize', follow);
  }, [element]);
}
