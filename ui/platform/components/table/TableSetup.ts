import type { ReactNode } from 'react';
import type { TableColumn, TableGrouping } from './TableColumn';

/** How rows are selected: by a box or a button in front of each, or by a press on the row. */
export type SelectionMode = 'none' | 'checkbox' | 'radio' | 'press';

/** What all rows of a table share. The same object until some of it changes, or every row is drawn anew. */
export interface TableSetup {
  rowKey: string;
  rowDisabledKey?: string;
  /** Those that stand in the rows. */
  columns: readonly TableColumn[];
  /** Those that stand under them, on phones. */
  foldedColumns: readonly TableColumn[];
  grouping?: TableGrouping;
  selection: SelectionMode;
  isFirstColumnFreeze?: boolean;
  isViewMode?: boolean;
  renderCustomRow?: (options: { row: object }) => ReactNode;
  selectRow: (isSelected: boolean, key: unknown) => void;
  selectGroup: (isSelected: boolean, group: object) => void;
  toggleGroup: (key: string) => void;
  /** Tells which row has the focus. */
  focusRow: (key: string) => void;
}

/** Whether a cell with a box or a button stands in front of the others. */
export const hasSelectionCell = ({ selection }: Pick<TableSetup, 'selection'>) =>
  selection === 'checkbox' || selection === 'radio';

/** How many cells a row has. */
export const countCells = (setup: Pick<TableSetup, 'selection' | 'columns'>) =>
  setup.columns.length + (hasSelectionCell(setup) ? 1 : 0);
