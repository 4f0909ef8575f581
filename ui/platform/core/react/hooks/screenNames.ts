import { useRef } from 'react';
import { useEvent } from './commonHooks';

export interface ScreenSize {
  name: string;
  /** The width, in px, below which a screen has this name. */
  maxWidth: number;
}

/** The screen's name for a width. After a change by less than the threshold, the previous name stays. */
export function getScreenName(
  width: number,
  previousWidth: number | undefined,
  screens: readonly ScreenSize[],
  threshold = 0,
) {
  const name = findName(width, screens);
  if (previousWidth === undefined) return name;
  return Math.abs(width - previousWidth) < threshold ? findName(previousWidth, screens) : name;
}

function findName(width: number, screens: readonly ScreenSize[]) {
  return (screens.find(({ maxWidth }) => maxWidth > width) ?? screens.at(-1))?.name;
}

/** Returns a resize handler that calls `onResize` only when the name of the screen size changes. */
export function useHandleWidthBreakpointChange<Resize extends { width: number }>({
  onResize,
  widthSizes,
  thresholdScreenNameChange = 0,
}: {
  onResize: (resize: Resize & { screenName: string }) => void;
  widthSizes: readonly ScreenSize[];
  thresholdScreenNameChange?: number;
}) {
  const last = useRef({ width: 0, screenName: '' });
  return useEvent((resize: Resize) => {
    const { width } = resize;
    const screenName =
      getScreenName(width, last.current.width, widthSizes, thresholdScreenNameChange) ?? '';
    if (screenName === last.current.screenName) return;
    last.current = { width, screenName };
    onResize({ ...resize, screenName });
  });
}
