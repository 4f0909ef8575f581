import { useEffect, useState } from 'react';
import { PREFERS_REDUCED_MOTION } from '../../UiConstants';
import { useEvent } from './commonHooks';

/**
 * Returns the previous value of `shown` for `duration` ms after a change, so that its exit can be animated.
 * Values are compared by identity, so pass a flag or a key. A timer ends the exit, since browsers don't
 * always report the end of a transition.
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
