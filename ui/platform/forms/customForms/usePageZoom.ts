import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { WindowResizeService } from '../../core/dom/WindowResizeService';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { PageSize } from './customFormTypes';

/** How far one can zoom, measured by the factor at which the page fits. */
const LEAST = 1 / 2;
const MOST = 3;

interface Zoom {
  /** 1 is 100%. */
  scale: number;
  /** At which the page is as wide as its place. */
  initialScale: number;
  /** The width of that place when it was measured. */
  room: number;
}

export interface PageZoom extends Zoom {
  maxScale: number;
  /** Takes the nearest factor that is allowed, draws with it, and returns it. */
  changeScale(scale: number): number;
  reset(): void;
}

/** How large a page is drawn: fitted at first and in each new width, and then as the person wants it. */
export function usePageZoom(
  wrapper: RefObject<HTMLElement | null>,
  size: PageSize | undefined,
  isFullScale: boolean,
): PageZoom {
  const [zoom, setZoom] = useState<Zoom>({ scale: 1, initialScale: 1, room: 0 });
  const { scale, initialScale, room } = zoom;
  const width = size?.width ?? 0;

  const fitPage = useEvent(() => {
    const measured = wrapper.current?.clientWidth ?? 0;
    const factor = isFullScale || !width ? 1 : (measured || width) / width;
    setZoom({ scale: factor, initialScale: factor, room: measured });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page of another width is fitted anew.
  useLayoutEffect(fitPage, [width, isFullScale]);
  // The page itself can bring up a scroll bar, which takes some of the room.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what was fitted is measured again.
  useLayoutEffect(() => {
    if ((wrapper.current?.clientWidth ?? room) < room) fitPage();
  }, [initialScale]);

  useEffect(() => {
    let windowWidth = window.innerWidth;
    const handleResize = () => {
      // Phones change the height alone when they hide the address bar or show their keyboard.
      if (window.innerWidth === windowWidth) return;
      windowWidth = window.innerWidth;
      fitPage();
    };
    WindowResizeService.subscribe(handleResize);
    return () => WindowResizeService.unsubscribe(handleResize);
  }, [fitPage]);

  return {
    ...zoom,
    maxScale: initialScale * MOST,
    changeScale(asked) {
      const next = Math.min(Math.max(asked, initialScale * LEAST), initialScale * MOST);
      // Whoever zooms scrolls next, which needs the new size.
      if (next !== scale) flushSync(() => setZoom({ ...zoom, scale: next }));
      return next;
    },
    reset: () => setZoom({ ...zoom, scale: initialScale }),
  };
}
