import type { KeyboardEvent, SyntheticEvent } from 'react';
import { isForRow } from './isForRow';

interface RowPress {
  isSelected: boolean;
  /** Whether the Tab key focuses this row, and no other row of the table. */
  isTabStop: boolean;
  onFocus: () => void;
  onPress: () => void;
}

/** Props that let the user click a row, or press Enter on it. Controls in the row aren't affected. */
export const getRowPressProps = ({ isSelected, isTabStop, onFocus, onPress }: RowPress) => ({
  'data-row-stop': '',
  tabIndex: isTabStop ? 0 : -1,
  'aria-selected': isSelected,
  onFocus,
  onClick: (event: SyntheticEvent) => {
    if (isForRow(event)) onPress();
  },
  onKeyDown: (event: KeyboardEvent) => {
    if (event.target !== event.currentTarget || ![' ', 'Enter'].includes(event.key)) return;
    event.stopPropagation();
    event.preventDefault();
    onPress();
  },
});
