import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { PageSize } from './customFormTypes';

interface PreviewContentProps {
  /** Called with the size at 100%, and whenever that changes. */
  onMeasure: (size: PageSize) => void;
  /** Called with whether pictures are still to come. */
  onWait: (isWaiting: boolean) => void;
  children: ReactNode;
}

/** Content that is a page by itself, and as large as it needs to be. */
export function MeasuredContent({ onMeasure, onWait, children }: PreviewContentProps) {
  const root = useRef<HTMLDivElement>(null);
  const measure = useEvent(() => {
    const { offsetWidth: width = 0, offsetHeight: height = 0 } = root.current ?? {};
    onMeasure({ width, height });
  });
  const report = useEvent(() => {
    const pictures = [...(root.current?.querySelectorAll('img') ?? [])];
    onWait(pictures.some(({ complete }) => !complete));
  });
  useLayoutEffect(() => {
    if (!root.current) return undefined;
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(root.current);
    return () => observer.disconnect();
  }, [measure]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other content brings other pictures.
  useEffect(report, [children, report]);

  return (
    <div ref={root} className="c-preview__content" onLoad={report} onError={report}>
      {children}
    </div>
  );
}
