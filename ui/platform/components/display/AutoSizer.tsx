import { type ReactNode, type Ref, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { mergeRefs, useEvent } from '../../core/react/hooks/commonHooks';

export interface Size {
  width: number;
  height: number;
}

interface AutoSizerProps {
  /** Renders content that depends on the measured size. */
  children?: (size: Size) => ReactNode;
  onResize?: (size: Size) => void;
  /** Whether the width isn't measured, and stays 0. */
  isWidthDisabled?: boolean;
  isHeightDisabled?: boolean;
  DEPRECATED_isMakeParentRelative?: boolean;
  ref?: Ref<HTMLDivElement>;
}

/** Measures the space inside the parent element, initially and after each change. */
export function AutoSizer({
  children,
  onResize,
  isWidthDisabled = false,
  isHeightDisabled = false,
  DEPRECATED_isMakeParentRelative = false,
  ref,
}: AutoSizerProps) {
  const element = useRef<HTMLDivElement>(null);
  const [refs] = useState(() => mergeRefs(element, ref));
  const [size, setSize] = useState<Size>();
  const known = useRef<Size>(undefined);

  const report = useEvent((room: Size) => {
    const next = {
      width: isWidthDisabled ? 0 : room.width,
      height: isHeightDisabled ? 0 : room.height,
    };
    const { width, height } = known.current ?? {};
    if (width === next.width && height === next.height) return;
    known.current = next;
    if (children) setSize(next);
    onResize?.(next);
  });

  useLayoutEffect(() => {
    const parent = element.current?.parentElement;
    if (!parent) return undefined;
    // The observer is called before the browser paints, so rendering at once never shows a wrong size.
    const observer = new ResizeObserver(([entry]) => {
      if (entry) flushSync(() => report(entry.contentRect));
    });
    observer.observe(parent);
    return () => observer.disconnect();
  }, [report]);

  useLayoutEffect(() => {
    const parent = element.current?.parentElement;
    if (!DEPRECATED_isMakeParentRelative || !parent) return;
    if (getComputedStyle(parent).position === 'static') parent.style.position = 'relative';
  }, [DEPRECATED_isMakeParentRelative]);

  // The element takes up no space. Otherwise, it would measure its own content.
  const style = {
    width: isWidthDisabled ? undefined : 0,
    height: isHeightDisabled ? undefined : 0,
    overflow: 'visible',
  };
  return (
    <div ref={refs} hidden={!children} style={style}>
      {size && children?.(size)}
    </div>
  );
}
