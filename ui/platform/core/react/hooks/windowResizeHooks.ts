import { useCallback, useEffect, useRef, useState } from 'react';
import { debounce as debounceCalls } from '../../async/functionUtils';
import { WindowResizeService } from '../../dom/WindowResizeService';
import { useEvent } from './commonHooks';

export { getScreenName, useHandleWidthBreakpointChange } from './screenNames';

/** The pause after the last resize event, in ms, before listeners get the new width. */
export const RESIZE_DEBOUNCE = 150;

interface Subscription {
  listener: (width: number) => void;
  debounce?: number;
  isTriggerImmediately?: boolean;
}

/** Calls the listener with the window's width, now and after each resize. Returns a function to stop. */
export function subscribeOnWindowResize({
  listener,
  debounce = RESIZE_DEBOUNCE,
  isTriggerImmediately = true,
}: Subscription) {
  const handleResize = debounceCalls(() => listener(window.innerWidth), debounce);
  WindowResizeService.subscribe(handleResize);
  if (isTriggerImmediately) listener(window.innerWidth);
  return () => {
    handleResize.cancel();
    WindowResizeService.unsubscribe(handleResize);
  };
}

/** The window's width, or what is derived from it. */
export function useWindowResize<Value>(options: {
  debounce?: number;
  onCalculateDerivedValue: (width: number) => Value;
}): Value;
export function useWindowResize(options?: { debounce?: number }): number;
export function useWindowResize({
  debounce = RESIZE_DEBOUNCE,
  onCalculateDerivedValue,
}: {
  debounce?: number;
  onCalculateDerivedValue?: (width: number) => unknown;
} = {}) {
  const [width, setWidth] = useState(() => window.innerWidth);
  useEffect(() => subscribeOnWindowResize({ listener: setWidth, debounce }), [debounce]);
  return onCalculateDerivedValue ? onCalculateDerivedValue(width) : width;
}

export function useIsLessThanBreakPoint(width: number) {
  return useWindowResize() < width;
}

/**
 * The value of the largest breakpoint below the width, rendered again only when it changes. The width
 * is the window's, or that of the element that gets the returned ref.
 */
export function useWidthBreakpoints<Value>(breakpoints: Readonly<Record<number, Value>>) {
  const target = useRef<Window | HTMLElement>(window);
  const getValue = () => findBreakpoint(breakpoints, getWidth(target.current));
  const [value, setValue] = useState(getValue);
  const measure = useEvent(() => setValue(getValue));

  const ref = useCallback(
    (element: HTMLElement | null) => {
      if (!element) return;
      target.current = element;
      measure();
    },
    [measure],
  );
  useEffect(() => subscribeOnWindowResize({ listener: measure }), [measure]);
  return [value, ref] as const;
}

function getWidth(target: Window | HTMLElement) {
  return 'innerWidth' in target ? target.innerWidth : target.clientWidth;
}

function findBreakpoint<Value>(breakpoints: Readonly<Record<number, Value>>, width: number) {
  const passed = Object.keys(breakpoints)
    .map(Number)
    .filter((breakpoint) => breakpoint < width);
  return passed.length ? breakpoints[Math.max(...passed)] : undefined;
}
