import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

interface StripPlace {
  /** Whether the whole row is visible without scrolling, so that it needs no arrow buttons. */
  isFit: boolean;
  hasPrevious: boolean;
  hasNext: boolean;
}

/** Follows a row that scrolls horizontally. One click scrolls it by `part`, a fraction of its width. */
export function useStrip(strip: RefObject<HTMLElement | null>, part: number) {
  const [place, setPlace] = useState<StripPlace>({
    isFit: true,
    hasPrevious: false,
    hasNext: false,
  });
  /** Where the current scrolling will end. The next click continues from there. */
  const target = useRef<number>(undefined);

  const follow = useEvent(() => {
    if (!strip.current) return;
    const { parentElement, scrollWidth, scrollLeft, clientWidth } = strip.current;
    if (Math.abs(scrollLeft - (target.current ?? scrollLeft)) < 1) target.current = undefined;
    const next: StripPlace = {
      isFit: (parentElement?.clientWidth ?? 0) >= scrollWidth,
      hasPrevious: scrollLeft > 0,
      hasNext: Math.round(scrollWidth - scrollLeft) > clientWidth,
    };
    const isSame =
      next.isFit === place.isFit &&
      next.hasPrevious === place.hasPrevious &&
      next.hasNext === place.hasNext;
    if (!isSame) setPlace(next);
  });
  // Runs after each rendering, since the content may have changed.
  useLayoutEffect(follow);

  const shift = (direction: 1 | -1) => () => {
    if (!strip.current) return;
    const { scrollWidth, scrollLeft, clientWidth } = strip.current;
    const left = (target.current ?? scrollLeft) + direction * part * scrollWidth;
    target.current = Math.max(0, Math.min(left, scrollWidth - clientWidth));
    strip.current.scrollTo({ left: target.current });
  };
  const handleScrollEnd = () => {
    target.current = undefined;
  };
  return { ...place, follow, shift, handleScrollEnd };
}
