import { type ReactElement, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { GenericPopup } from './stack/GenericPopup';
import { PopupStack } from './stack/PopupStack';

interface Portal {
  isOpened: boolean;
  content: ReactElement;
  /** Without one the popup gets an id of its own. */
  id?: string;
  open(id: string): GenericPopup;
}

/**
 * Keeps a popup in step with the component that draws it. This runs before the browser draws and within
 * the owner's own update, so that a field whose value the owner holds keeps its caret.
 */
export function usePortalLife({ isOpened, content, id, open }: Portal) {
  const popup = useRef<GenericPopup>(undefined);
  const wasOpened = useRef(false);
  useLayoutEffect(() => {
    const stack = PopupStack.get();
    // One that has refused to close is still there when it is wanted again.
    const isThere = popup.current && stack.has(popup.current);
    if (isOpened && !wasOpened.current && !isThere) {
      popup.current = open(id ?? stack.genNextId());
    } else if (isOpened) {
      popup.current?.setContent(content);
      popup.current?.update();
    } else if (wasOpened.current) {
      popup.current?.close();
    }
    wasOpened.current = isOpened;
  });

  const isMounted = useRef(false);
  const closeUnlessBack = useEvent(() => {
    if (!isMounted.current && wasOpened.current) popup.current?.close();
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
