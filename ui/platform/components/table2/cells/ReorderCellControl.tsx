import { useLayoutEffect, useRef } from 'react';
import { ArrowButton } from '../../buttons/ArrowButton';
import type { ItemRef } from '../features/itemRefs';
import './cells.css';

interface ReorderCellControlProps {
  itemRef: ItemRef;
  isFirst: boolean;
  isLast: boolean;
  onMove: (itemRef: ItemRef, step: 1 | -1) => void;
}

/** Two arrow buttons, which move a table's row up and down in its list. */
export function ReorderCellControl({ itemRef, isFirst, isLast, onMove }: ReorderCellControlProps) {
  const root = useRef<HTMLDivElement>(null);
  // At either end of the list, one arrow is disabled. The focus moves to the other arrow then.
  useLayoutEffect(() => {
    const isLost = (isFirst || isLast) && root.current?.querySelector(':disabled:focus');
    if (isLost) root.current?.querySelector<HTMLElement>(':enabled')?.focus();
  }, [isFirst, isLast]);
  return (
    <div ref={root} className="c-reorder-cell-control">
      <ArrowButton
        direction="UP"
        buttonClasses="m-small-items"
        isDisabled={isFirst}
        onClick={() => onMove(itemRef, -1)}
      />
      <ArrowButton
        direction="DOWN"
        buttonClasses="m-small-items"
        isDisabled={isLast}
        onClick={() => onMove(itemRef, 1)}
      />
    </div>
  );
}
