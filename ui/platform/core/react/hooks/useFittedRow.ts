import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useEvent } from './commonHooks';

interface FittedRowOptions<Measures, Layout> {
  /** Identifies the row's contents: when this text changes, the row is measured again. */
  contents: string;
  /** Measures the row while all of its contents are rendered, as they are when there is no `layout`. */
  measure: (row: HTMLElement) => Measures;
  /** Returns the layout that fits into a width in px. */
  arrange: (measures: Measures, width: number) => Layout;
  /** Converts a layout to a text, by which layouts are compared. */
  toText?: (layout: Layout) => string;
  /** The width available to the row, in px, if it is known without measuring. */
  width?: number;
}

/**
 * Decides which of a row's contents, such as tabs or buttons, are rendered. All are rendered and measured
 * once; after that, a new width only needs a calculation, and a rendering if the layout changes. The user
 * never sees a row that doesn't fit.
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
  const [renderedWidth, setRenderedWidth] = useState(Number.POSITIVE_INFINITY);
  const newestWidth = useRef(renderedWidth);
  const layout =
    known?.contents === contents ? arrange(known.measures, width ?? renderedWidth) : undefined;

  const follow = useEvent(() => {
    if (!known || !layout) {
      // Measures the row only while it is visible, since a hidden row has no size.
      if (row.current?.getClientRects().length) {
        setKnown({ contents, measures: measure(row.current) });
      }
    } else if (width === undefined) {
      const next = arrange(known.measures, newestWidth.current);
      if (toText(next) !== toText(layout)) setRenderedWidth(newestWidth.current);
    }
  });
  // A layout effect, so that the layout is ready before the browser paints.
  useLayoutEffect(follow);

  useEffect(() => {
    const forget = () => setKnown(undefined);
    document.fonts.addEventListener('loadingdone', forget);
    return () => document.fonts.removeEventListener('loadingdone', forget);
  }, []);

  /** Has to be called when the space for the row, such as a row of tabs or buttons, changes its size. */
  const handleResize = (size: { width: number }) => {
    newestWidth.current = size.width;
    follow();
  };
  return { row, layout, handleResize };
}
