import { type RefObject, useCallback, useEffect, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { PREFERS_REDUCED_MOTION } from '../../core/UiConstants';

export interface AutoplayOptions {
  isEnabled: boolean;
  /** How long each page of slides is shown, in ms. */
  interval: number;
  /** The slider's element. Autoplay pauses while the element matches a CSS selector in `pauseStates`. */
  root: RefObject<Element | null>;
  pauseStates: readonly (string | false)[];
  goOn: () => void;
}

/** Moves a slider to its next page at intervals. A change of `page` restarts the interval. */
export function useAutoplay(
  page: number,
  { isEnabled, interval, root, pauseStates, goOn }: AutoplayOptions,
) {
  /** Whether autoplay was last switched on by `play` or off by `pause`; `undefined` before that. */
  const [asked, setAsked] = useState<boolean>();
  const isPlaying = asked ?? (isEnabled && !PREFERS_REDUCED_MOTION);
  const proceed = useEvent(() => {
    const isHeld = pauseStates.some((state) => state && root.current?.matches(state));
    if (!isHeld) goOn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page restarts the interval.
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setInterval(proceed, interval);
    return () => clearInterval(timer);
  }, [isPlaying, interval, page, proceed]);
  const play = useCallback(() => setAsked(true), []);
  const pause = useCallback(() => setAsked(false), []);
  return { play, pause };
}
