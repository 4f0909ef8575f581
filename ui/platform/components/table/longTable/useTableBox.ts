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
  /** One for each cell of the head's first row. Another list is measured anew. */
  columns: readonly ColumnShape[];
  /** Another page of data is measured anew; rows that change, come or go aren't. */
  page?: number | string;
  /** The rows are skipped while they are out of sight. */
  isLong?: boolean;
  /** The box also scrolls in height, so the head sticks to it by itself. */
  isScrolledBothWays?: boolean;
  /** Texts get what the other columns leave of what one sees. All columns need names. */
  isRoomShared?: boolean;
}

const FOCUSED_FIELD = 'tbody :is(input:not([type=checkbox], [type=radio]), textarea):focus';

/** On a turned phone all rows have other heights. Whoever is typing in one goes on there. */
function keepInSight(field: Element) {
  // Only by then the browser knows the heights of the rows around it.
  requestAnimationFrame(() =>
    requestAnimationFrame(() => field.scrollIntoView({ block: 'nearest' })),
  );
}

/**
 * Lays a table out by the widths that its columns need. The reference goes to the box around it, of the
 * class "c-table-box"; the table's class is "c-measured-table".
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
    // Other rows come while one sorts, and the next click is for the same button.
    isHeld.current = isLong && isHeadPointed.current && laidOut.current === columns;
    const layout = {
      columns,
      isLong,
      known: known.current,
      isRoomShared,
      isHeld: isHeld.current,
    };
    isMeasured.current = layOutTable(box.current, table, {
      ...layout,
      heightBefore: isScrolledBothWays ? height.current : undefined,
    });
    laidOut.current = isMeasured.current ? columns : undefined;
  });

  // All of this before the browser paints, so that nobody sees a column move.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the sample is taken from each new page.
  useLayoutEffect(() => {
    const table = findTable();
    known.current.clear();
    if (table) sample.current = markSample([...table.rows]);
  }, [page]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what a layout is good for.
  useLayoutEffect(() => {
    const isFirst = !isMeasured.current;
    measure();
    const field = isFirst ? null : box.current?.querySelector(FOCUSED_FIELD);
    if (field) keepInSight(field);
  }, [columns, page, isLong]);

  useEffect(() => {
    const element = box.current;
    if (!element) return undefined;
    // Not at once, or the box would change its size while that is reported.
    let width = readLength(element, '--box-width');
    const observer = new ResizeObserver(([entry]) => {
      height.current = entry?.borderBoxSize[0]?.blockSize ?? 0;
      requestAnimationFrame(() => {
        const isOtherWidth = width !== element.clientWidth;
        width = element.clientWidth;
        writeBoxWidth(element);
        // In a folded section the table has no boxes at first.
        if (!isMeasured.current || (isRoomShared && isOtherWidth)) measure();
      });
    });
    observer.observe(element);
    const followScroll = () => markEnds(element);
    element.addEventListener('scroll', followScroll, { passive: true });
    // Without some of the rows, as in a folded group, the columns would shrink.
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
    // Only a box that clips in height lets the head stick to what is around it. It may be the page's.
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
 * Browsers leave what has the focus where it is when a part of it is in sight, be it below frozen columns.
 * Only fields to type in are scrolled from there.
 */
function uncover({ target }: FocusEvent) {
  const isByKey = target instanceof Element && target.matches(':focus-visible:not(:read-write)');
  if (isByKey) target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}
