import { type ReactNode, useContext } from 'react';
import { ExpandButton } from '../../buttons/ExpandButton';
import { RowContext } from '../baseTable/RowContext';
import './cells.css';

interface GroupCellContentProps {
  isExpanded: boolean;
  onToggleExpand: () => void;
  /** How many rows the group has, if the title shows the number. */
  itemsCount?: number;
  children: ReactNode;
}

/** The title of a group of rows, with a button that expands and collapses the group. */
export function GroupCellContent({
  isExpanded,
  onToggleExpand,
  itemsCount,
  children,
}: GroupCellContentProps) {
  const { nameId } = useContext(RowContext);
  return (
    <div className="c-group-cell-content">
      <ExpandButton isExpanded={isExpanded} onToggle={onToggleExpand} ariaLabelledby={nameId} />
      <span id={nameId} className="c-group-cell-content__text">
        {children}
      </span>
      {itemsCount !== undefined && (
        <span className="c-group-cell-content__amount">({itemsCount})</span>
      )}
    </div>
  );
}
