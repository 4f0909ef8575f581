import { type ReactElement, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { GenericPopup } from './stack/GenericPopup';
import { PopupStack } from './stack/PopupStack';

interface Portal {
  isOpened: boolean;
  content: ReactElement;
  /** By default, the popup gets a generated id. */
  id?: string;
  open(id: string): GenericPopup;
}

/**
 * Opens, updates and closes a popup together with the component that renders it. Runs in a layout effect, so
 * that controlled fields in the popup keep their caret.
 */
export function usePortalLife({ isOpened, content, id, open }: Portal) {
  const popup = useRef<GenericPopup>(undefined);
  const wasOpened = useRef(false);
  useLayoutEffect(() => {
    const stack = PopupStack.get();
    // Whether the popup is still open, since it may have refused to close.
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
      // Closes the popup later, unless the component was only moved, and is mounted again at once.
      queueMicrotask(closeUnlessBack);
    };
  }, [closeUnlessBack]);
}
