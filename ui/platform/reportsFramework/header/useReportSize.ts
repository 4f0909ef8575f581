import { useLayoutEffect, useRef, useState } from 'react';
import { useReportFrame } from '../api/useReport';
import { getReportSize, type ReportSize } from '../model/reportSizes';

/** In ms; while somebody drags an edge, nothing is laid out anew. */
const REPORT_RESIZE_DEBOUNCE = 200;

/** How much room a report has, known before anything of it is seen. */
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
