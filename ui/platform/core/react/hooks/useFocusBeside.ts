import { useLayoutEffect, useRef } from 'react';
import { findFocusableBeside } from '../../dom/findFocusableBeside';
import { focusWithoutScroll } from '../../scrolling/focusWithoutScroll';

/** For a button that is disabled by its own click: moves the focus to the element beside it. */
export function useFocusBeside(isDisabled: boolean) {
  const button = useRef<HTMLButtonElement>(null);
  useLayoutEffect(() => {
    const { current } = button;
    if (isDisabled && current && current === document.activeElement) {
      focusWithoutScroll(findFocusableBeside(current));
    }
  }, [isDisabled]);
  return button;
}
