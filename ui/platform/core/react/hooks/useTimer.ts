import { useEffect, useRef } from 'react';

/** One timer, which a new start replaces and which ends with its component. */
export function useTimer() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    cancel,
    start(run: () => void, delay: number) {
      cancel();
      timer.current = setTimeout(run, delay);
    },
  };
}
