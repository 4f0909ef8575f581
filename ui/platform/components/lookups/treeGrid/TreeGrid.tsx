// biome-ignore-all lint/a11y/useSemanticElements: the cells of a table can't be laid out like this.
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

/** A row in sight: those of closed branches aren't in the list. */
export interface TreeGridRow {
  id: string | number;
  name: string;
  /** The top rows have 0. */
  depth: number;
  /** Its place among those that hang on the same row, from 1, and their number. */
  position: number;
  setSize: number;
  isExpandable: boolean;
  isOpen: boolean;
  /** Missing in rows that can't be chosen. */
  isSelected?: boolean;
  isDisabled?: boolean;
  className?: string;
}

interface TreeGridProps<Row extends TreeGridRow> {
  rows: readonly Row[];
  ariaLabel: string;
  isMultiSelect?: boolean;
  /** What stands in a row. Tab passes its controls by: the arrow keys lead to them. */
  drawRow: (row: Row) => ReactNode;
  /** Opens or closes a branch. */
  onToggle: (row: Row) => void;
  /** Chooses a row, or no longer. */
  onChoose: (row: Row) => void;
  className?: string;
}

/**
 * A tree of any size in a box that scrolls: only rows near its view are drawn, all in one height. It is
 * one tab stop.
 */
export function TreeGrid<Row extends TreeGridRow>({
  rows,
  ariaLabel,
  isMultiSelect,
  drawRow,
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

  // The row that has the focus stays, wherever the others are scrolled to.
  const isOutside = current < first || current >= end;
  const drawn = [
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
        {drawn.map((index) => {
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
                {/* biome-ignore lint/a11y/useFocusableInteractive: its row takes the focus. */}
                <div className="c-tree-grid__cell" role="gridcell">
                  {drawRow(row)}
                </div>
              </div>
            )
          );
        })}
      </div>
    </div>
  );
}

/** How many rows are drawn and dropped at once. */
const STEP = 10;

/** Which rows of a long list lie near the view of its box. They all have one height. */
function useRowWindow(box: RefObject<HTMLElement | null>, rowCount: number) {
  const [range, setRange] = useState({ first: 0, end: 4 * STEP });
  const follow = useEvent(() => {
    const { scrollTop = 0, firstElementChild } = box.current ?? {};
    const rowHeight =
      ((firstElementChild as HTMLElement | null)?.offsetHeight ?? 0) / rowCount || 1;
    // No box is higher than the window.
    const bottom = scrollTop + window.innerHeight;
    const first = Math.max(0, Math.floor(scrollTop / rowHeight / STEP) - 1) * STEP;
    const end = Math.ceil(bottom / rowHeight / STEP) * STEP + STEP;
    setRange((now) => (now.first === first && now.end === end ? now : { first, end }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: with other rows the box may have scrolled.
  useLayoutEffect(follow, [rowCount]);

  const end = Math.min(range.end, rowCount);
  return { first: Math.min(range.first, end), end, follow };
}
