import type { KeyboardEvent } from 'react';
import { findFocusableItems } from '../../../core/dom/focusableItems';
import type { TreeGridRow } from './TreeGrid';

/** How many rows the keys Page Up and Page Down skip. */
const PAGE = 10;

/** The row (by index) or the control that receives the focus, or what happens to the current row. */
type TreeMove = { row: number } | HTMLElement | 'toggle' | 'choose';

/**
 * What a key does in a tree. The up and down arrows move between rows. The right arrow expands a branch, then
 * moves through the controls of its row, and the left arrow goes back the same way.
 */
export function findTreeMove(
  { key, target, currentTarget, ctrlKey, altKey, metaKey }: KeyboardEvent<HTMLElement>,
  rows: readonly TreeGridRow[],
  current: number,
): TreeMove | undefined {
  // Ignores keys in a row's menu, which arrive here, although it is rendered outside the tree.
  if (!(target instanceof HTMLElement) || !currentTarget.contains(target)) return undefined;
  if (ctrlKey || altKey || metaKey) return undefined;
  const element = target.closest<HTMLElement>('[role=row]');
  const isOnRow = element === target;
  const { isExpandable, isOpen, depth } = rows[current] ?? {};
  const last = rows.length - 1;

  if (key === 'ArrowDown') return { row: Math.min(current + 1, last) };
  if (key === 'ArrowUp') return { row: Math.max(current - 1, 0) };
  if (key === 'PageDown') return { row: Math.min(current + PAGE, last) };
  if (key === 'PageUp') return { row: Math.max(current - PAGE, 0) };
  if (key === 'Home') return { row: 0 };
  if (key === 'End') return { row: last };

  if (key === 'ArrowRight') {
    if (isOnRow && isExpandable && !isOpen) return 'toggle';
    const controls = listControls(element);
    return controls[controls.indexOf(target) + 1];
  }
  if (key === 'ArrowLeft') {
    if (!isOnRow) {
      const controls = listControls(element);
      return controls[controls.indexOf(target) - 1] ?? { row: current };
    }
    if (isExpandable && isOpen) return 'toggle';
    const parent = rows.findLastIndex((row, index) => index < current && row.depth < (depth ?? 0));
    return parent < 0 ? undefined : { row: parent };
  }
  if (!isOnRow) return undefined;
  if (key === ' ') return 'choose';
  if (key === 'Enter') return isExpandable ? 'toggle' : 'choose';
  return undefined;
}

const listControls = (row: Element | null) =>
  findFocusableItems(row, { includeNegativeTabIndex: true });
