import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import { getActiveElement } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { focusWithoutScroll } from '../../../core/scrolling/focusWithoutScroll';

/** Found on the element that gets the focus back. */
const MARKER = 'popover-focus';

/** Remembers what had the focus outside a popover, and gives it back. */
export function useFocusReturn(contentRef: RefObject<HTMLElement | null>) {
  const opener = useRef<Element>(null);
  const isFocusLost = useRef(false);

  const hasFocus = useEvent(() => Boolean(contentRef.current?.contains(getActiveElement())));
  const returnFocus = useEvent(() => {
    // An action in the popover may have moved it elsewhere on purpose.
    if (hasFocus() || getActiveElement() === document.body) focusWithoutScroll(opener.current);
  });
  const unmark = useEvent(() => opener.current?.removeAttribute(MARKER));
  const markFocus = useEvent(() => {
    if (hasFocus()) return;
    unmark();
    opener.current = getActiveElement();
    opener.current.setAttribute(MARKER, '');
  });

  // Content that goes while it holds the focus would take it along.
  useLayoutEffect(
    () => () => {
      isFocusLost.current = hasFocus();
    },
    [hasFocus],
  );
  useEffect(
    () => () => {
      unmark();
      if (isFocusLost.current) returnFocus();
    },
    [unmark, returnFocus],
  );
  return { markFocus, returnFocus, hasFocus };
}
