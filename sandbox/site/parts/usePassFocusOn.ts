import { useLayoutEffect, useRef } from 'react';
import { focusPage } from '../layout/keepFocus';

/** For an element that can go while the focus is in it: its neighbour takes over, or else the page. */
export function usePassFocusOn<Leaving extends HTMLElement>() {
  const ref = useRef<Leaving>(null);
  useLayoutEffect(() => {
    const leaving = ref.current;
    return () => {
      if (!leaving?.contains(document.activeElement)) return;
      const neighbour = leaving.nextElementSibling ?? leaving.previousElementSibling;
      const heir = neighbour?.closest('button') ?? neighbour?.querySelector('button');
      if (heir) heir.focus();
      else focusPage();
    };
  }, []);
  return ref;
}
