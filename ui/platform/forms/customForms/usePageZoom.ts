import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { WindowResizeService } from '../../core/dom/WindowResizeService';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { PageSize } from './customFormTypes';

/** `MIN_ZOOM` and `MAX_ZOOM` are relative to the scale that the page has before the user zooms. */
const MIN_ZOOM = 1 / 2;
const MAX_ZOOM = 3;

interface Zoom {
  /** The current scale of the document's page. 1 is 100%. */
  scale: number;
  /** The scale before the user zooms, at which the page usually fits the available width. */
  initialScale: number;
  /** The width that was available to the document's page when it was last measured, in px. */
  room: number;
}

export interface PageZoom extends Zoom {
  maxScale: number;
  /** Renders the page with the nearest allowed scale, and returns that scale. */
  changeScale(scale: number): number;
  reset(): void;
}

/** The scale of a page, which is fitted at first and in each new width. The user can change the scale. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page with another width is fitted again.
  useLayoutEffect(fitPage, [width, isFullScale]);
  // The page itself can cause a scroll bar, which reduces the available width.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a newly fitted page is measured again.
  useLayoutEffect(() => {
    if ((wrapper.current?.clientWidth ?? room) < room) fitPage();
  }, [initialScale]);

  useEffect(() => {
    let windowWidth = window.innerWidth;
    const handleResize = () => {
      // Ignores changes of the height alone: phones hide the address bar, or show their keyboard.
      if (window.innerWidth === windowWidth) return;
      windowWidth = window.innerWidth;
      fitPage();
    };
    WindowResizeService.subscribe(handleResize);
    return () => WindowResizeService.unsubscribe(handleResize);
  }, [fitPage]);

  return {
    ...zoom,
    maxScale: initialScale * MAX_ZOOM,
    changeScale(asked) {
      const next = Math.min(Math.max(asked, initialScale * MIN_ZOOM), initialScale * MAX_ZOOM);
      // Renders at once, since callers scroll the page right afterwards, which requires its new size.
      if (next !== scale) flushSync(() => setZoom({ ...zoom, scale: next }));
      return next;
    },
    reset: () => setZoom({ ...zoom, scale: initialScale }),
  };
}
