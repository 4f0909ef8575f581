import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { computeVisibilityMap } from './computeVisibilityMap';
import { getOuterWidth, measureButtonWidths } from './measureButtonWidths';
import type { CollapsibleDescriptor } from './normalizeCollapsibleChildren';

interface FoldingOptions {
  /** The room for the row, in px, when the owner knows it. */
  width?: number;
  isHideFromRight?: boolean;
  hasCollapsedChildren: boolean;
}

/**
 * Decides which items leave the row. All are drawn and measured once; after that, a new width only
 * costs some arithmetic, and a drawing when the outcome changes.
 */
export function useRowFolding(items: readonly CollapsibleDescriptor[], options: FoldingOptions) {
  const row = useRef<HTMLDivElement>(null);
  const { measures, measure } = useMeasures(items);
  const isMobile = useIsMobileBreakpoint();
  const [drawnWidth, setDrawnWidth] = useState(Number.POSITIVE_INFINITY);
  const newestWidth = useRef(drawnWidth);

  const fold = (width: number) =>
    measures && computeVisibilityMap(items, { ...measures, width }, { ...options, isMobile });
  const folded = fold(options.width ?? drawnWidth);

  const follow = useEvent(() => {
    if (row.current) measure(row.current);
    if (options.width === undefined && toText(fold(newestWidth.current)) !== toText(folded)) {
      setDrawnWidth(newestWidth.current);
    }
  });
  // Before the browser paints, so that nobody sees a row that doesn't fit.
  useLayoutEffect(follow);

  const handleResize = ({ width }: { width: number }) => {
    newestWidth.current = width;
    follow();
  };
  return { row, folded, handleResize };
}

interface Measures {
  count: number;
  keys: ReadonlySet<string>;
  widths: ReadonlyMap<string, number>;
  popoverWidth: number;
  separatorWidth: number;
}

/** The widths of the row's elements, for as long as it holds the same items. */
function useMeasures(items: readonly CollapsibleDescriptor[]) {
  const [known, setMeasures] = useState<Measures>();
  const isCurrent = known?.count === items.length && items.every(({ key }) => known.keys.has(key));
  const measures = isCurrent ? known : undefined;

  useEffect(() => {
    const forget = () => setMeasures(undefined);
    document.fonts.addEventListener('loadingdone', forget);
    return () => document.fonts.removeEventListener('loadingdone', forget);
  }, []);

  /** Waits while the row is hidden. It holds all items now, a separator and the popover's button. */
  const measure = (row: HTMLElement) => {
    if (measures || row.getClientRects().length === 0) return;
    const elements = [...row.children];
    const keys = items.map(({ key }) => key);
    setMeasures({
      count: items.length,
      keys: new Set(keys),
      widths: measureButtonWidths(
        new Map(keys.flatMap((key, index) => (elements[index] ? [[key, elements[index]]] : []))),
      ),
      separatorWidth: getOuterWidth(elements.at(-2)),
      popoverWidth: getOuterWidth(elements.at(-1)),
    });
  };
  return { measures, measure };
}

function toText(folded: ReturnType<typeof computeVisibilityMap> | undefined) {
  return folded && String([folded.isAllVisible, ...folded.visibilityMap]);
}
