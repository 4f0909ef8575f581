import type { ReactNode } from 'react';
import type { TableColumn, TableGrouping } from './TableColumn';

/** How rows are selected: by a checkbox or radio button in front of each, or by a click on the row. */
export type SelectionMode = 'none' | 'checkbox' | 'radio' | 'press';

/** The settings that all rows of a table share. Each new object renders all rows again. */
export interface TableSetup {
  rowKey: string;
  rowDisabledKey?: string;
  /** The columns that are shown in the rows. */
  columns: readonly TableColumn[];
  /** The columns that are shown below the rows on phones. */
  foldedColumns: readonly TableColumn[];
  grouping?: TableGrouping;
  selection: SelectionMode;
  isFirstColumnFreeze?: boolean;
  isViewMode?: boolean;
  renderCustomRow?: (options: { row: object }) => ReactNode;
  selectRow: (isSelected: boolean, key: unknown) => void;
  selectGroup: (isSelected: boolean, group: object) => void;
  toggleGroup: (key: string) => void;
  /** Called when a row gets the focus. */
  focusRow: (key: string) => void;
}

/** Whether each row begins with a cell for a checkbox or radio button. */
export const hasSelectionCell = ({ selection }: Pick<TableSetup, 'selection'>) =>
  selection === 'checkbox' || selection === 'radio';

export const countCells = (setup: Pick<TableSetup, 'selection' | 'columns'>) =>
  setup.columns.length + (hasSelectionCell(setup) ? 1 : 0);
