import { useLayoutEffect, useRef } from 'react';
import { passFocusMark } from '../../../ui/platform/components/popups/stack/PopupFocus';
import { focusPage, getPage } from '../layout/keepFocus';

/**
 * For an element that can go while the focus is in it, or in a dialog above it: its neighbour takes over,
 * or else the page.
 */
export function usePassFocusOn<Leaving extends HTMLElement>() {
  const ref = useRef<Leaving>(null);
  useLayoutEffect(() => {
    const leaving = ref.current;
    return () => {
      if (!leaving) return;
      const neighbour = leaving.nextElementSibling ?? leaving.previousElementSibling;
      const heir = neighbour?.closest('button') ?? neighbour?.querySelector('button');
      // A dialog may be on its way that has marked the focus, and not taken it yet.
      passFocusMark(leaving, heir ?? getPage());
      if (!leaving.contains(document.activeElement)) return;
      if (heir) heir.focus();
      else focusPage();
    };
  }, []);
  return ref;
}
