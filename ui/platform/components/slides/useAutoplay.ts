import { type RefObject, useCallback, useEffect, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { PREFERS_REDUCED_MOTION } from '../../core/UiConstants';

export interface AutoplayOptions {
  isEnabled: boolean;
  /** In ms. */
  interval: number;
  /** The slider, and selectors of states in which it waits. */
  root: RefObject<Element | null>;
  pauseStates: readonly (string | false)[];
  goOn: () => void;
}

/** Goes on to the next page now and then; each change of `page` starts the wait anew. */
export function useAutoplay(
  page: number,
  { isEnabled, interval, root, pauseStates, goOn }: AutoplayOptions,
) {
  /** What was asked for last, through the owner's reference. */
  const [asked, setAsked] = useState<boolean>();
  const isPlaying = asked ?? (isEnabled && !PREFERS_REDUCED_MOTION);
  const proceed = useEvent(() => {
    const isHeld = pauseStates.some((state) => state && root.current?.matches(state));
    if (!isHeld) goOn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that has just come stays its time.
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setInterval(proceed, interval);
    return () => clearInterval(timer);
  }, [isPlaying, interval, page, proceed]);
  const play = useCallback(() => setAsked(true), []);
  const pause = useCallback(() => setAsked(false), []);
  return { play, pause };
}
