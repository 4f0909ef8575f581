import type { KeyboardEvent, SyntheticEvent } from 'react';
import { isForRow } from './isForRow';

interface RowPress {
  isSelected: boolean;
  /** The one row of the table at which Tab stops. */
  isTabStop: boolean;
  onFocus: () => void;
  onPress: () => void;
}

/** What lets a row of a grid be pressed; keys and clicks on a control in it are the control's. */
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
