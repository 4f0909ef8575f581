import type { ReportDataTableProps, ReportTableFeatures } from '../../api/ReportDataTableProps';
import type { ReportColumn, ReportSortItem } from '../../model/reportRecords';

export interface SortItemChange {
  /** Without one, the column is sorted no more. */
  newSortItem?: ReportSortItem | null;
  column: ReportColumn;
  isMultiSort?: boolean;
}
export type SortItemHandler = (change: SortItemChange) => void;

/** Where a column goes by its menu. */
export type MoveDirection = 'backward' | 'forward';

/** What comes with dragging. Without it, columns stay where they are. */
export interface GridColumnMoves {
  selectedColumnNames?: readonly string[];
  isColumnSelectable?: (name: string) => boolean;
  canMoveColumn?: (name: string, direction: MoveDirection) => boolean;
  moveColumn?: (name: string, direction: MoveDirection) => void;
  onAnnounce?: (message: string) => void;
}

/** What the grid has once all its wrappers have added theirs. */
export interface GridProps extends ReportDataTableProps, ReportTableFeatures, GridColumnMoves {
  onSortItemChange: SortItemHandler;
  /** Until the settings of a column can be drawn, there is none. */
  onShowSettings?: (column: ReportColumn) => void;
  onEditCustomColumn?: (name: string) => void;
  /** The menus of the rows. */
  actionsColumn?: ReportColumn;
}
