import { useLayoutEffect, useRef } from 'react';
import { PREFERS_REDUCED_MOTION } from '../../../core/UiConstants';
import type { Items } from './columnEditorItems';
import { getRowHeight } from './useDrawnRows';

interface RowsInView {
  items: Items;
  filter: string;
  /** Rows that have come or moved are scrolled into view. */
  autoScrollOnNew: boolean;
  /** Gets the number of rows that a search has found. */
  onDisplayedItemsChange?: (count: number) => void;
}

/** Keeps in view what has just changed: the rows that were found, moved or added. */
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

/** The first ticked row that stands elsewhere, or the last one that is new. */
function findChanged(before: Items, now: Items) {
  if (before.length === now.length) {
    return now.findIndex(({ name, selected }, index) => selected && before[index]?.name !== name);
  }
  const names = new Set(before.map(({ name }) => name));
  return now.length > before.length ? now.findLastIndex(({ name }) => !names.has(name)) : -1;
}

/** Only as far as needed. The head covers the first row. */
function scrollToRow(scroller: HTMLElement, place: number) {
  const height = getRowHeight(scroller);
  const highest = place * height;
  const lowest = highest + 2 * height - scroller.clientHeight;
  const top = Math.min(highest, Math.max(lowest, scroller.scrollTop));
  if (top === scroller.scrollTop) return;
  scroller.scrollTo({ top, behavior: PREFERS_REDUCED_MOTION ? 'instant' : 'smooth' });
}
