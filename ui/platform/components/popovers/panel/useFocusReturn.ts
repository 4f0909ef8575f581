import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import { getActiveElement } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { focusWithoutScroll } from '../../../core/scrolling/focusWithoutScroll';

/** The attribute of the element to which the focus will return. */
const MARKER = 'popover-focus';

/** Remembers which element outside a popover had the focus, and returns the focus to that element. */
export function useFocusReturn(contentRef: RefObject<HTMLElement | null>) {
  const opener = useRef<Element>(null);
  const isFocusLost = useRef(false);

  const hasFocus = useEvent(() => Boolean(contentRef.current?.contains(getActiveElement())));
  const returnFocus = useEvent(() => {
    // Leaves the focus if an action in the popover has moved it elsewhere on purpose.
    if (hasFocus() || getActiveElement() === document.body) focusWithoutScroll(opener.current);
  });
  const unmark = useEvent(() => opener.current?.removeAttribute(MARKER));
  const markFocus = useEvent(() => {
    if (hasFocus()) return;
    unmark();
    opener.current = getActiveElement();
    opener.current.setAttribute(MARKER, '');
  });

  // Notes whether the focus is lost because the content unmounts while it has the focus.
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
