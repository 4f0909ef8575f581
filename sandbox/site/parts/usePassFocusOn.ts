import { useLayoutEffect, useRef } from 'react';
import { passFocusMark } from '../../../ui/platform/components/popups/stack/PopupFocus';
import { focusPage, getPage } from '../layout/keepFocus';

/**
 * For an element that may be removed while the focus is in it, or in a dialog that it has opened. The focus
 * moves to a button beside the element, or else to the page.
 */
export function usePassFocusOn<Leaving extends HTMLElement>() {
  const ref = useRef<Leaving>(null);
  useLayoutEffect(() => {
    const leaving = ref.current;
    return () => {
      if (!leaving) return;
      const siblings = [...(leaving.parentElement?.children ?? [])];
      const place = siblings.indexOf(leaving);
      const nearest = [...siblings.slice(place + 1), ...siblings.slice(0, place).reverse()];
      const heir = nearest
        .map((sibling) => sibling.closest('button') ?? sibling.querySelector('button'))
        .find((button) => button);
      // If the removed element has opened a dialog, closing the dialog focuses the button beside it instead.
      passFocusMark(leaving, heir ?? getPage());
      if (!leaving.contains(document.activeElement)) return;
      if (heir) heir.focus();
      else focusPage();
    };
  }, []);
  return ref;
}
