import { type FocusEvent, type RefObject, useLayoutEffect, useState } from 'react';
import { findFocusableItems } from '../../../core/dom/focusableItems';
import type { TreeGridRow } from './TreeGrid';

/** The row at which Tab stops: the one that had the focus, else the first that is chosen, else the first. */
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
    // Controls of any kind stand in the rows, and none of them may be a tab stop.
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
    /** Brings the focus to a row, also to one that isn't drawn yet. */
    focus: (index: number) => setStop({ id: rows[index]?.id, isWanted: true }),
    /** For the focus that comes by a press or by Tab. */
    keep({ target, currentTarget }: FocusEvent<HTMLElement>) {
      const row = currentTarget.contains(target) && target.closest<HTMLElement>('[data-index]');
      const id = row ? rows[Number(row.dataset.index)]?.id : undefined;
      if (id !== undefined && id !== stop.id) setStop({ id });
    },
  };
}

/** Scrolls the box alone, and only as far as it must. */
function reveal(box: HTMLElement, { offsetTop, offsetHeight }: HTMLElement) {
  const lowest = offsetTop + offsetHeight - box.clientHeight;
  box.scrollTop = Math.max(lowest, Math.min(box.scrollTop, offsetTop));
}
