// biome-ignore-all lint/a11y/useSemanticElements: table cells can't be laid out like this.
import {
  type KeyboardEvent,
  type ReactNode,
  type RefObject,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { findTreeMove } from './findTreeMove';
import { useRowFocus } from './useRowFocus';
import './TreeGrid.css';

/** A row of the tree. Rows of collapsed branches aren't passed to the tree. */
export interface TreeGridRow {
  id: string | number;
  name: string;
  /** The row's level in the tree. The top rows have level 0. */
  depth: number;
  /** The row's position among the rows with the same parent, from 1, and the number of these rows. */
  position: number;
  setSize: number;
  isExpandable: boolean;
  isOpen: boolean;
  /** `undefined` for rows that can't be selected. */
  isSelected?: boolean;
  isDisabled?: boolean;
  className?: string;
}

interface TreeGridProps<Row extends TreeGridRow> {
  rows: readonly Row[];
  ariaLabel: string;
  isMultiSelect?: boolean;
  /** Renders the content of a row. Its controls are reached with the arrow keys, not with Tab. */
  renderRow: (row: Row) => ReactNode;
  /** Expands or collapses a branch. */
  onToggle: (row: Row) => void;
  /** Selects or deselects a row. */
  onChoose: (row: Row) => void;
  className?: string;
}

/**
 * A tree of any size that scrolls. Only the rows near its visible part are rendered, all with the same
 * height. The tree is a single tab stop.
 */
export function TreeGrid<Row extends TreeGridRow>({
  rows,
  ariaLabel,
  isMultiSelect,
  renderRow,
  onToggle,
  onChoose,
  className,
}: TreeGridProps<Row>) {
  const box = useRef<HTMLDivElement>(null);
  const { first, end, follow } = useRowWindow(box, rows.length);
  const { current, focus, keep } = useRowFocus(box, rows);

  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const row = rows[current];
    const move = row && findTreeMove(event, rows, current);
    if (!move) return;
    event.preventDefault();
    event.stopPropagation();
    if (move === 'toggle') onToggle(row);
    else if (move === 'choose') onChoose(row);
    else if (move instanceof HTMLElement) move.focus();
    else focus(move.row);
  };

  // Whether the focused row is scrolled out of view. It stays rendered all the same.
  const isOutside = current < first || current >= end;
  const rendered = [
    ...(isOutside && rows[current] ? [current] : []),
    ...Array.from({ length: end - first }, (_, offset) => first + offset),
  ];
  return (
    <div
      ref={box}
      className={classNames('c-tree-grid', className)}
      role="treegrid"
      aria-label={ariaLabel}
      aria-rowcount={rows.length}
      aria-multiselectable={isMultiSelect || undefined}
      onScroll={follow}
      onKeyDown={handleKeyDown}
      onFocus={keep}
    >
      <div className="c-tree-grid__rows" style={{ '--row-count': rows.length }}>
        {rendered.map((index) => {
          const row = rows[index];
          return (
            row && (
              <div
                key={row.id}
                className={classNames('c-tree-grid__row', row.className)}
                role="row"
                aria-label={row.name}
                aria-rowindex={index + 1}
                aria-level={row.depth + 1}
                aria-posinset={row.position}
                aria-setsize={row.setSize}
                aria-expanded={row.isExpandable ? row.isOpen : undefined}
                aria-selected={row.isSelected}
                aria-disabled={row.isDisabled || undefined}
                tabIndex={index === current ? 0 : -1}
                data-index={index}
                style={{ '--row': index, '--depth': row.depth }}
              >
                {/* biome-ignore lint/a11y/useFocusableInteractive: the row takes the focus. */}
                <div className="c-tree-grid__cell" role="gridcell">
                  {renderRow(row)}
                </div>
              </div>
            )
          );
        })}
      </div>
    </div>
  );
}

/** How many rows are added or removed at once while the user scrolls. */
const STEP = 10;

/** The range of rows near the visible part of a long list. All rows have the same height. */
function useRowWindow(box: RefObject<HTMLElement | null>, rowCount: number) {
  const [range, setRange] = useState({ first: 0, end: 4 * STEP });
  const follow = useEvent(() => {
    const { scrollTop = 0, firstElementChild } = box.current ?? {};
    const rowHeight =
      ((firstElementChild as HTMLElement | null)?.offsetHeight ?? 0) / rowCount || 1;
    // Uses the window's height, since the visible part of the tree is never higher.
    const bottom = scrollTop + window.innerHeight;
    const first = Math.max(0, Math.floor(scrollTop / rowHeight / STEP) - 1) * STEP;
    const end = Math.ceil(bottom / rowHeight / STEP) * STEP + STEP;
    setRange((now) => (now.first === first && now.end === end ? now : { first, end }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another number of rows can change the scroll position.
  useLayoutEffect(follow, [rowCount]);

  const end = Math.min(range.end, rowCount);
  return { first: Math.min(range.first, end), end, follow };
}
