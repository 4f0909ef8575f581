import { useLayoutEffect, useRef } from 'react';
import { passFocusMark } from '../../../ui/platform/components/popups/stack/PopupFocus';
import { focusPage, getPage } from '../layout/keepFocus';

/**
 * For an element that may be removed while the focus is in it, or in a dialog that it has opened. The focus
 * moves to the element that `findHeir` returns. By default, that is a button beside the removed element, or
 * else the page.
 */
export function usePassFocusOn<Leaving extends HTMLElement>(
  findHeir: (leaving: HTMLElement) => HTMLElement | null | undefined = findNextButton,
) {
  const ref = useRef<Leaving>(null);
  useLayoutEffect(() => {
    const leaving = ref.current;
    return () => {
      if (!leaving) return;
      const heir = findHeir(leaving);
      // If the removed element has opened a dialog, closing the dialog focuses the button beside it instead.
      passFocusMark(leaving, heir ?? getPage());
      if (!leaving.contains(document.activeElement)) return;
      if (heir) heir.focus();
      else focusPage();
    };
  }, [findHeir]);
  return ref;
}

function findNextButton(leaving: HTMLElement) {
  const neighbour = leaving.nextElementSibling ?? leaving.previousElementSibling;
  return neighbour?.closest('button') ?? neighbour?.querySelector('button');
}
