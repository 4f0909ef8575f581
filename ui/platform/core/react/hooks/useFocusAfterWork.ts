import { useEffect, useRef } from 'react';
import { findFocusableItems } from '../../dom/domUtils';

/** Moves a lost focus to the first focusable element under the returned ref once work has ended. */
export function useFocusAfterWork<Root extends HTMLElement>(isAtWork: boolean) {
  const root = useRef<Root>(null);
  const wasAtWork = useRef(false);
  useEffect(() => {
    const isOver = wasAtWork.current && !isAtWork;
    wasAtWork.current = isAtWork;
    const { activeElement } = document;
    const isLost = activeElement === document.body || activeElement?.matches(':disabled');
    if (isOver && isLost && root.current) findFocusableItems(root.current)[0]?.focus();
  }, [isAtWork]);
  return root;
}
