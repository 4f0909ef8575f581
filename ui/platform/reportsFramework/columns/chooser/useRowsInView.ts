import { useLayoutEffect, useRef } from 'react';
import { PREFERS_REDUCED_MOTION } from '../../../core/UiConstants';
import type { Items } from './columnEditorItems';
import { getRowHeight } from './useRenderedRows';

interface RowsInView {
  items: Items;
  filter: string;
  /** Whether rows that were added or moved scroll into view. */
  autoScrollOnNew: boolean;
  /** Called with the number of rows that a search has found. */
  onDisplayedItemsChange?: (count: number) => void;
}

/** Scrolls to the latest change: the rows that were found, moved or added. */
export function useRowsInView({
  items,
  filter,
  autoScrollOnNew,
  onDisplayedItemsChange,
}: RowsInView) {
  const scroller = useRef<HTMLDivElement>(null);
  const before = useRef({ items, filter: filter.trim() });
  useLayoutEffect(() => {
    const previous = before.current;
    before.current = { items, filter: filter.trim() };
    if (previous.filter !== filter.trim()) {
      scroller.current?.scrollTo({ top: 0, behavior: 'instant' });
      onDisplayedItemsChange?.(items.length);
      return;
    }
    if (!autoScrollOnNew || previous.items === items) return;
    const place = findChanged(previous.items, items);
    if (scroller.current && place >= 0) scrollToRow(scroller.current, place);
  });
  return scroller;
}

/** The index of the first selected row that has moved, or of the last new row. */
function findChanged(before: Items, now: Items) {
  if (before.length === now.length) {
    return now.findIndex(({ name, selected }, index) => selected && before[index]?.name !== name);
  }
  const names = new Set(before.map(({ name }) => name));
  return now.length > before.length ? now.findLastIndex(({ name }) => !names.has(name)) : -1;
}

/** Scrolls no further than needed to show the row below the table's sticky header. */
function scrollToRow(scroller: HTMLElement, place: number) {
  const height = getRowHeight(scroller);
  const highest = place * height;
  const lowest = highest + 2 * height - scroller.clientHeight;
  const top = Math.min(highest, Math.max(lowest, scroller.scrollTop));
  if (top === scroller.scrollTop) return;
  scroller.scrollTo({ top, behavior: PREFERS_REDUCED_MOTION ? 'instant' : 'smooth' });
}
