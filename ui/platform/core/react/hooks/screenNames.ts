import { useRef } from 'react';
import { useEvent } from './commonHooks';

export interface ScreenSize {
  name: string;
  /** Widths below it, in px, have this name. */
  maxWidth: number;
}

/** The name of a width; near a boundary, less than the threshold away from it, the old one stays. */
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

/** Passes a resize on only when it changes the screen's name. */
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
