import { createContext } from 'react';

interface RowContextValue {
  /** Of the cell by which the controls of a row are named. */
  nameId: string;
  /** Tab stops in this row, of all those between which arrow keys lead. */
  isTabStop: boolean;
  /** Tells that the row has the focus. */
  onFocus: () => void;
}

/** The row in which a control stands. */
export const RowContext = createContext<RowContextValue>({
  nameId: '',
  isTabStop: true,
  onFocus: () => {},
});
