import { type RefObject, useEffect, useState } from 'react';
import { debounce } from '../../async/functionUtils';
import { useEvent } from './commonHooks';
import { type ResizeSource, type SizeReport, WindowResizeSubscription } from './resizeSources';
import { RESIZE_DEBOUNCE } from './windowResizeHooks';

interface ElementSizeOptions {
  /** The element to measure; without one it is the window. */
  wrapperRef?: RefObject<Element | null>;
  /** Notifies the hook when to measure again. */
  resizeObserver?: ResizeSource;
  isActive?: boolean;
  isProvideHeight?: boolean;
}

const windowSource = new WindowResizeSubscription();

/** The size of an element or the window after the last resize; empty until the first measurement. */
export function useElementSize({
  wrapperRef,
  resizeObserver = windowSource,
  isActive = true,
  isProvideHeight = false,
}: ElementSizeOptions = {}): { width?: number; height?: number } {
  const [width, setWidth] = useState<number>();
  const [height, setHeight] = useState<number>();

  const measure = useEvent((report: SizeReport) => {
    const given: { width?: number; height?: number } = 'view' in report ? {} : report;
    const element = wrapperRef?.current;
    setWidth(given.width ?? (wrapperRef ? element?.clientWidth : window.innerWidth));
    setHeight(given.height ?? (wrapperRef ? element?.scrollHeight : window.innerHeight));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another element has to be measured, too.
  useEffect(() => {
    if (!isActive) return undefined;
    const measureSoon = debounce(measure, RESIZE_DEBOUNCE);
    const unsubscribe = resizeObserver.subscribe(measureSoon);
    measureSoon({});
    return () => {
      unsubscribe();
      measureSoon.cancel();
    };
  }, [isActive, resizeObserver, wrapperRef, isProvideHeight, measure]);

  return isProvideHeight ? { width, height } : { width };
}
