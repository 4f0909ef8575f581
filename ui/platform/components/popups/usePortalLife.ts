import { useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

interface PortalActions {
  open(): void;
  update(): void;
  close(): void;
}

/**
 * Keeps what is shown elsewhere in step with its owner. This runs before the browser draws and within
 * the owner's own update, so that a field whose value the owner holds keeps its caret.
 */
export function usePortalLife(isOpened: boolean, actions: PortalActions) {
  const wasOpened = useRef(false);
  useLayoutEffect(() => {
    if (isOpened) actions[wasOpened.current ? 'update' : 'open']();
    else if (wasOpened.current) actions.close();
    wasOpened.current = isOpened;
  });

  const isMounted = useRef(false);
  const closeUnlessBack = useEvent(() => {
    if (!isMounted.current && wasOpened.current) actions.close();
  });
  useLayoutEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      // The owner may only be moving.
      queueMicrotask(closeUnlessBack);
    };
  }, [closeUnlessBack]);
}
