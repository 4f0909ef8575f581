import { type RefObject, useLayoutEffect, useState } from 'react';
import { debounce } from '../../async/functionUtils';
import { useEvent } from './commonHooks';

interface Size {
  width: number;
  height: number;
}

/** Calls the callback with the size of an element's content at once, and then after each resize has ended. */
export function useResizeObserver(
  ref: RefObject<Element | null>,
  callback: (size: Size) => void,
  { debounceDelay = 100 }: { debounceDelay?: number } = {},
) {
  const [element, setElement] = useState<Element | null>(null);
  const report = useEvent(callback);
  // Runs after each rendering, since the element may be rendered later than the component mounts.
  useLayoutEffect(() => setElement(ref.current));

  useLayoutEffect(() => {
    if (!element) return undefined;
    const reportLater = debounce(report, debounceDelay);
    let isFirst = true;
    const observer = new ResizeObserver(([entry]) => {
      if (!entry) return;
      const { width, height } = entry.contentRect;
      if (isFirst) report({ width, height });
      else reportLater({ width, height });
      isFirst = false;
    });
    observer.observe(element);
    return () => {
      observer.disconnect();
      reportLater.cancel();
    };
  }, [element, debounceDelay, report]);
}
