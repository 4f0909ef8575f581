import { useEffect, useRef } from 'react';
import { OutsideClickService } from '../../dom/OutsideClickService';
import { useIsMobileBreakpoint } from './modifierHooks';

type Handler = (event: MouseEvent) => void;

/** Calls the handler for presses outside the element that gets the reference. */
export function useOutSideClick<Target extends HTMLElement = HTMLDivElement>(
  handler?: Handler | null | false,
) {
  const ref = useRef<Target>(null);
  // After each drawing, since the element may come later than the component.
  useEffect(() => {
    const element = ref.current;
    if (!element || typeof handler !== 'function') return undefined;
    OutsideClickService.subscribe(element, handler);
    return () => OutsideClickService.unsubscribe(element);
  });
  return { ref };
}

/** The same, on windows as narrow as a phone's only. */
export function useOutSideMobileCLick<Target extends HTMLElement = HTMLDivElement>(
  handler?: Handler | null | false,
) {
  const isMobile = useIsMobileBreakpoint();
  return useOutSideClick<Target>(isMobile && handler);
}
