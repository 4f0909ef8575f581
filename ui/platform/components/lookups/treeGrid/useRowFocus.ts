import { type FocusEvent, type RefObject, useLayoutEffect, useState } from 'react';
import { findFocusableItems } from '../../../core/dom/focusableItems';
import type { TreeGridRow } from './TreeGrid';

/** The row at which Tab stops: the last focused row, else the first selected row, else the first row. */
export function useRowFocus(box: RefObject<HTMLElement | null>, rows: readonly TreeGridRow[]) {
  const [stop, setStop] = useState<{ id?: TreeGridRow['id']; isWanted?: boolean }>({});
  const found = rows.findIndex(({ id }) => id === stop.id);
  const current =
    found < 0
      ? Math.max(
          0,
          rows.findIndex(({ isSelected }) => isSelected),
        )
      : found;

  useLayoutEffect(() => {
    // Removes all controls in the rows from the tab order, since only a row may be a tab stop.
    for (const control of findFocusableItems(box.current)) {
      if (control.role !== 'row') control.tabIndex = -1;
    }
  });
  useLayoutEffect(() => {
    const row = box.current?.querySelector<HTMLElement>('[role=row][tabindex="0"]');
    if (!stop.isWanted || !row || !box.current) return;
    reveal(box.current, row);
    row.focus({ preventScroll: true });
  }, [box, stop]);

  return {
    current,
    /** Focuses a row, also one that isn't rendered yet. */
    focus: (index: number) => setStop({ id: rows[index]?.id, isWanted: true }),
    /** Stores the row that the user has focused by a click or with Tab. */
    keep({ target, currentTarget }: FocusEvent<HTMLElement>) {
      const row = currentTarget.contains(target) && target.closest<HTMLElement>('[data-index]');
      const id = row ? rows[Number(row.dataset.index)]?.id : undefined;
      if (id !== undefined && id !== stop.id) setStop({ id });
    },
  };
}

/** Scrolls only the given box, and only as far as necessary. */
function reveal(box: HTMLElement, { offsetTop, offsetHeight }: HTMLElement) {
  const lowest = offsetTop + offsetHeight - box.clientHeight;
  box.scrollTop = Math.max(lowest, Math.min(box.scrollTop, offsetTop));
}
