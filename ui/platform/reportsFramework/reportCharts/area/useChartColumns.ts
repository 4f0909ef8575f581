import { type RefObject, useEffect, useState } from 'react';
import { type WindowBreakpoints, WindowResizeService } from '../../../core/dom/WindowResizeService';
import { useResizeObserver } from '../../../core/react/hooks/useResizeObserver';

/** The least width of a chart, in px. */
const LEAST_WIDTH = 220;
const GAP = 16;

/** The number of charts side by side. It depends on the window, but no chart gets too narrow to read. */
export function useChartColumns(area: RefObject<HTMLElement | null>) {
  const [ofWindow, setOfWindow] = useState(2);
  const [ofArea, setOfArea] = useState(Number.POSITIVE_INFINITY);
  useEffect(() => {
    const follow = ({ isMobile, isWide }: WindowBreakpoints) =>
      setOfWindow(isMobile ? 1 : isWide ? 3 : 2);
    WindowResizeService.onBreakpointChange(follow);
    return () => WindowResizeService.offBreakpointChange(follow);
  }, []);
  useResizeObserver(area, ({ width }) =>
    setOfArea(Math.max(1, Math.floor((width + GAP) / (LEAST_WIDTH + GAP)))),
  );
  return Math.min(ofWindow, ofArea);
}
