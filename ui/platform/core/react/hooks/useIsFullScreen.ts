/*
 * Keeps a flag that is read from `FullscreenService` for the first rendering and then follows its
 * events until the component unmounts.
 */
import { useEffect, useState } from 'react';
import { FULL_SCREEN_EVENTS, FullscreenService } from '../../dom/FullscreenService';

const { OPEN, CLOSE, ERROR } = FULL_SCREEN_EVENTS;

/** Whether the client has the whole screen. */
export function useIsFullScreen() {
  const [isApplied, setIsApplied] = useState(() => FullscreenService.isApplied());
  useEffect(() => {
    const open = () => setIsApplied(true);
    const close = () => setIsApplied(false);
    // `ERROR` shares the handler of `CLOSE`, so the flag is false after either.
    FullscreenService.subscribe(OPEN, open).subscribe(CLOSE, close).subscribe(ERROR, close);
    return () => {
      FullscreenService.unsubscribe(OPEN, open).unsubscribe(CLOSE, close).unsubscribe(ERROR, close);
    };
  }, []);
  return isApplied;
}
