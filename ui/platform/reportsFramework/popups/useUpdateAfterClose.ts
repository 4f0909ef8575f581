import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/**
 * Updates the list behind a popup when the popup has closed. Call the returned function before each write:
 * the write may succeed even if its response is lost and the user gives up.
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
