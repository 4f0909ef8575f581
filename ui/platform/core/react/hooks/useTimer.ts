import { useEffect, useRef } from 'react';

/** A single timer: `start` replaces the running one, and it is cleared when the component unmounts. */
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
