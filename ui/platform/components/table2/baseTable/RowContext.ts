import { createContext } from 'react';

interface RowContextValue {
  /** The id of the cell that names the row's controls. */
  nameId: string;
  /** Whether Tab stops in this row. Arrow keys move to the other rows. */
  isTabStop: boolean;
  /** Notifies the table that the row has the focus. */
  onFocus: () => void;
}

/** Data about the row that a control is part of. */
export const RowContext = createContext<RowContextValue>({
  nameId: '',
  isTabStop: true,
  onFocus: () => {},
});
