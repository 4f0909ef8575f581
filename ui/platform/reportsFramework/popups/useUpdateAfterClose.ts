import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/**
 * Brings the list behind a popup up to date when the popup has closed. Call what it returns before
 * anything is written: the write may have been made though its answer got lost and somebody gave up.
 */
export function useUpdateAfterClose(onUpdate: () => unknown) {
  const update = useEvent(onUpdate);
  const isWritten = useRef(false);
  useEffect(
    () => () => {
      if (isWritten.current) update();
    },
    [update],
  );
  return () => {
    isWritten.current = true;
  };
}
