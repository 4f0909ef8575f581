import { useEffect, useRef } from 'react';
import { OutsideClickService } from '../../dom/OutsideClickService';
import { useIsMobileBreakpoint } from './modifierHooks';

type Handler = (event: MouseEvent) => void;

/** Calls the handler for clicks outside the element that gets the returned ref. */
export function useOutSideClick<Target extends HTMLElement = HTMLDivElement>(
  handler?: Handler | null | false,
) {
  const ref = useRef<Target>(null);
  // Runs after each rendering, since the element may be rendered later than the component mounts.
  useEffect(() => {
    const element = ref.current;
    if (!element || typeof handler !== 'function') return undefined;
    OutsideClickService.subscribe(element, handler);
    return () => OutsideClickService.unsubscribe(element);
  });
  return { ref };
}

/** Calls the handler for clicks outside the element, but only in windows as narrow as a phone's. */
export function useOutSideMobileCLick<Target extends HTMLElement = HTMLDivElement>(
  handler?: Handler | null | false,
) {
  const isMobile = useIsMobileBreakpoint();
  return useOutSideClick<Target>(isMobile && handler);
}
