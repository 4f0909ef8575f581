import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { PageSize } from './customFormTypes';

interface PreviewContentProps {
  /** Called with the content's size at 100% zoom, and again whenever this size changes. */
  onMeasure: (size: PageSize) => void;
  /** Called with `true` while pictures in the content are loading, and then with `false`. */
  onWait: (isWaiting: boolean) => void;
  children: ReactNode;
}

/** Renders content in place of the picture of a document's page. The page is as large as the content. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: other content has other pictures.
  useEffect(report, [children, report]);

  return (
    <div ref={root} className="c-preview__content" onLoad={report} onError={report}>
      {children}
    </div>
  );
}
