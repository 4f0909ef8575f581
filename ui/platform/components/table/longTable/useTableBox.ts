import { useEffect, useLayoutEffect, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { findScrollParent } from '../../../core/scrolling/getScrollParent';
import { stickyElements } from '../../../core/scrolling/stickyElements';
import {
  type ColumnShape,
  type KnownWidths,
  layOutTable,
  markEnds,
  markSample,
  pickSample,
  readLength,
  writeBoxWidth,
} from './layOutTable';
import './tableBox.css';

export type { ColumnShape };

interface TableBoxOptions {
  /** The table's columns, one for each cell of the first header row. A new list is measured again. */
  columns: readonly ColumnShape[];
  /** The columns are measured again for a new page of data, but not if some rows change. */
  page?: number | string;
  /** Whether the browser skips rows while they aren't visible. */
  isLong?: boolean;
  /** Whether the table's box also scrolls vertically, so that the header sticks to the box by itself. */
  isScrolledBothWays?: boolean;
  /**
   * Whether columns of texts get the room that the others leave, and the last visible column ends at the box's
   * edge. Columns without names are measured again whenever the box changes its width.
   */
  isRoomShared?: boolean;
}

const FOCUSED_FIELD = 'tbody :is(input:not([type=checkbox], [type=radio]), textarea):focus';

/** How many frames browsers need at most to learn the heights of the rows around a field. */
const SETTLING_FRAMES = 10;

/** Keeps the field in view in which the user is typing, as rotating a phone changes all row heights. */
function keepInSight(field: Element, frames = SETTLING_FRAMES) {
  requestAnimationFrame(() => {
    field.scrollIntoView({ block: 'nearest' });
    if (frames > 1) keepInSight(field, frames - 1);
  });
}

/**
 * Sets the widths of a table's columns by their content. Returns a ref for the box around the table. The box
 * needs the class "c-table-box", and the table the class "c-measured-table".
 */
export function useTableBox({
  columns,
  page,
  isLong = false,
  isScrolledBothWays = false,
  isRoomShared = false,
}: TableBoxOptions) {
  const box = useRef<HTMLDivElement>(null);
  const isMeasured = useRef(false);
  const height = useRef(0);
  const scrollTop = useRef(0);
  const sample = useRef<readonly HTMLTableRowElement[]>([]);
  const known = useRef<KnownWidths>(new Map());
  const laidOut = useRef<readonly ColumnShape[]>(undefined);
  const isHeadPointed = useRef(false);
  const isHeld = useRef(false);
  const isSampleWhole = useEvent(() => sample.current.every(({ isConnected }) => isConnected));

  const findTable = () => box.current?.querySelector<HTMLTableElement>('.c-measured-table');
  const measure = useEvent(() => {
    const table = findTable();
    if (!box.current || !table) return;
    if (!isSampleWhole()) sample.current = markSample(pickSample(table));
    // While the user sorts, columns stay in place, so that the next click hits the same button.
    isHeld.current = isLong && isHeadPointed.current && laidOut.current === columns;
    const layout = {
      columns,
      isLong,
      known: known.current,
      isRoomShared,
      isHeld: isHeld.current,
    };
    const isOtherwise = layOutTable(box.current, table, {
      ...layout,
      heightBefore: isScrolledBothWays ? height.current : undefined,
      scrollTop: scrollTop.current,
    });
    isMeasured.current = isOtherwise !== undefined;
    // Columns that may stay as they are aren't laid out again once the mouse has left the header.
    if (isOtherwise === false) isHeld.current = false;
    // Without rows, columns are as narrow as their headers. They don't keep these widths once rows load.
    const hasRows = table.tBodies.length > 0;
    laidOut.current = isMeasured.current && hasRows ? columns : undefined;
  });

  // Both effects run before the browser paints, so that the user doesn't see columns move.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new page has its own sample of rows.
  useLayoutEffect(() => {
    const table = findTable();
    known.current.clear();
    if (table) sample.current = markSample([...table.rows]);
  }, [page]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the layout depends on these values.
  useLayoutEffect(() => {
    const isFirst = !isMeasured.current;
    measure();
    const field = isFirst ? null : box.current?.querySelector(FOCUSED_FIELD);
    if (field) keepInSight(field);
  }, [columns, page, isLong]);

  useEffect(() => {
    const element = box.current;
    if (!element) return undefined;
    // The box's last width. Changes are measured a frame later, since the observer mustn't resize the box.
    let width = readLength(element, '--box-width');
    const observer = new ResizeObserver(([entry]) => {
      height.current = entry?.borderBoxSize[0]?.blockSize ?? 0;
      requestAnimationFrame(() => {
        const isOtherWidth = width !== element.clientWidth;
        width = element.clientWidth;
        writeBoxWidth(element);
        // Measures when the table first has a size, for example after its section was expanded.
        if (!isMeasured.current || (isRoomShared && isOtherWidth)) measure();
      });
    });
    observer.observe(element);
    const followScroll = () => {
      scrollTop.current = element.scrollTop;
      markEnds(element);
    };
    element.addEventListener('scroll', followScroll, { passive: true });
    // Measures with a new font, unless rows are missing: the columns would become too narrow.
    const followFonts = () => {
      if (!isSampleWhole()) return;
      known.current.clear();
      measure();
    };
    document.fonts.addEventListener('loadingdone', followFonts);
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', followScroll);
      document.fonts.removeEventListener('loadingdone', followFonts);
    };
  }, [measure, isSampleWhole, isRoomShared]);

  useEffect(() => {
    const table = box.current?.querySelector<HTMLTableElement>('.c-measured-table');
    if (!box.current || !table?.tHead || isScrolledBothWays) return undefined;
    // Whether the box lets the header stick to an outer element, which it does if it clips vertically.
    const isLetThrough = getComputedStyle(findScrollParent(table)).overflowY === 'clip';
    const isStuck = getComputedStyle(table.tHead).position === 'sticky';
    if (isLetThrough || !isStuck) return undefined;
    table.dataset.movedHead = '';
    const release = stickyElements.makeSticky({ element: table, subSelector: 'thead' });
    return () => {
      delete table.dataset.movedHead;
      release();
    };
  }, [isScrolledBothWays]);

  useEffect(() => {
    const element = box.current;
    const followPointer = ({ type, target, pointerType }: PointerEvent) => {
      const isInHead = target instanceof Element && target.closest('thead') !== null;
      isHeadPointed.current = isInHead && type === 'pointerover' && pointerType === 'mouse';
      if (isHeld.current && !isHeadPointed.current) measure();
    };
    element?.addEventListener('pointerover', followPointer);
    element?.addEventListener('pointerleave', followPointer);
    return () => {
      element?.removeEventListener('pointerover', followPointer);
      element?.removeEventListener('pointerleave', followPointer);
    };
  }, [measure]);

  useEffect(() => {
    const element = box.current;
    element?.addEventListener('focusin', uncover);
    return () => element?.removeEventListener('focusin', uncover);
  }, []);
  return box;
}

/**
 * Scrolls to an element that is focused by keyboard, with the rest of its cell as far as that fits. If a part of
 * the element is visible, browsers do so only for text fields, even if frozen columns cover the element.
 */
function uncover({ target, currentTarget: box }: FocusEvent) {
  if (!(target instanceof Element && target.matches(':focus-visible:not(:read-write)'))) return;
  for (const element of [target.closest(':is(th, td):not([colspan])'), target]) {
    element?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    // The styles of a scrolled box keep the element clear of the fade at the edge.
    if (box instanceof HTMLElement) markEnds(box);
  }
}
