import { useLayoutEffect, useRef, useState } from 'react';
import { useReportFrame } from '../api/useReport';
import { getReportSize, type ReportSize } from '../model/reportSizes';

/** While the user drags an edge of the window, the layout stays until this time has passed. In ms. */
const REPORT_RESIZE_DEBOUNCE = 200;

/** The size class of a report's width. Known before the report becomes visible. */
export function useReportSize() {
  const { resizeObserver } = useReportFrame();
  const ref = useRef<HTMLDivElement>(null);
  const [size, setSize] = useState<ReportSize>();
  useLayoutEffect(() => {
    const measure = (width = ref.current?.offsetWidth) => setSize(getReportSize(width ?? 0));
    if (!resizeObserver) return measure();
    return resizeObserver.subscribe({
      callback: measure,
      debounceMs: REPORT_RESIZE_DEBOUNCE,
      isInvokeImmediately: true,
    });
  }, [resizeObserver]);
  return { ref, size };
}
