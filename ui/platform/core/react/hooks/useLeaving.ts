import { useEffect, useState } from 'react';
import { PREFERS_REDUCED_MOTION } from '../../UiConstants';
import { useEvent } from './commonHooks';

/**
 * What was shown until something else, or nothing (`undefined`), took its place: it stays for
 * `duration` ms, so that it can be drawn while it goes. Compared by identity: give a flag or a key.
 * A timer ends it, since the end of a transition isn't always reported.
 */
export function useLeaving<Shown extends string | number | boolean | object>(
  shown: Shown | undefined,
  duration: number,
  onLeft?: (left: Shown) => void,
): Shown | undefined {
  const [{ current, leaving }, setState] = useState<{ current?: Shown; leaving?: Shown }>({
    current: shown,
  });
  if (current !== shown) setState({ current: shown, leaving: current });

  const finish = useEvent((left: Shown) => {
    setState((state) => ({ current: state.current }));
    onLeft?.(left);
  });
  useEffect(() => {
    if (leaving === undefined) return undefined;
    const timer = setTimeout(finish, PREFERS_REDUCED_MOTION ? 0 : duration, leaving);
    return () => clearTimeout(timer);
  }, [leaving, duration, finish]);
  return leaving;
}
