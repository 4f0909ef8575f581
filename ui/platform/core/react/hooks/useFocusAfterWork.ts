import { useEffect, useRef } from 'react';
import { findFocusableItems } from '../../dom/domUtils';

/** What had the focus may go while something is at work; what comes in its place takes it over. */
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
