import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from './commonHooks';

interface FittedRowOptions<Measures, Layout> {
  /** Names what the row holds; with other contents it is measured anew. */
  contents: string;
  /** Called while all of it is drawn, as it is whenever there is no layout. */
  measure: (row: HTMLElement) => Measures;
  /** What is drawn when there are so many px for it. */
  arrange: (measures: Measures, width: number) => Layout;
  /** Tells whether two layouts are the same. */
  toText?: (layout: Layout) => string;
  /** The room for the row, in px, when the owner knows it. */
  width?: number;
}

/**
 * Decides what of a row is drawn. All of it is drawn and measured once; after that, a new width only
 * costs some arithmetic, and a drawing when the outcome changes. Nobody sees a row that doesn't fit.
 */
export function useFittedRow<Measures, Layout>({
  contents,
  measure,
  arrange,
  toText = JSON.stringify,
  width,
}: FittedRowOptions<Measures, Layout>) {
  const row = useRef<HTMLDivElement>(null);
  const [known, setKnown] = useState<{ contents: string; measures: Measures }>();
  const [drawnWidth, setDrawnWidth] = useState(Number.POSITIVE_INFINITY);
  const newestWidth = useRef(drawnWidth);
  const layout =
    known?.contents === contents ? arrange(known.measures, width ?? drawnWidth) : undefined;

  const follow = useEvent(() => {
    if (!known || !layout) {
      // A hidden row waits until it is shown.
      if (row.current?.getClientRects().length) {
        setKnown({ contents, measures: measure(row.current) });
      }
    } else if (width === undefined) {
      const next = arrange(known.measures, newestWidth.current);
      if (toText(next) !== toText(layout)) setDrawnWidth(newestWidth.current);
    }
  });
  // Before the browser paints.
  useLayoutEffect(follow);

  useEffect(() => {
    const forget = () => setKnown(undefined);
    document.fonts.addEventListener('loadingdone', forget);
    return () => document.fonts.removeEventListener('loadingdone', forget);
  }, []);

  /** Takes the reports of the room's size. */
  const handleResize = (size: { width: number }) => {
    newestWidth.current = size.width;
    follow();
  };
  return { row, layout, handleResize };
}
