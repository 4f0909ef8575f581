import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useReportFrame } from '../../api/useReport';

/** In ms: how long the table's width has to stay the same before the table is measured again. */
const RESIZE_DEBOUNCE = 300;

interface OverflowTableContainerProps {
  /** Renders the table. Takes the table's width in px. */
  children: (width: number) => ReactNode;
}

/** Measures the width of the table before any row is rendered. */
export function WithOverflowTableContainer({ children }: OverflowTableContainerProps) {
  const { resizeObserver } = useReportFrame();
  const box = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  const measure = useEvent(() => {
    // Ignores the width of a hidden table, which is 0.
    if (box.current?.offsetWidth) setWidth(box.current.offsetWidth);
  });
  useLayoutEffect(() => {
    measure();
    return resizeObserver?.subscribe({ callback: measure, debounceMs: RESIZE_DEBOUNCE });
  }, [resizeObserver, measure]);
  return (
    <div ref={box} className="c-report-area-overflow report-table">
      {width > 0 && children(width)}
    </div>
  );
}
