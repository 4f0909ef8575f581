import type { MouseEvent } from 'react';
import type { DragStart } from '../../../components/dragging/useDragging';
import type { ReportDataTableProps, ReportTableFeatures } from '../../api/ReportDataTableProps';
import type { ReportColumn, ReportSortItem } from '../../model/reportRecords';
import type { MoveDirection } from '../dragging/columnRules';

export interface SortItemChange {
  /** Without one, the column is sorted no more. */
  newSortItem?: ReportSortItem | null;
  column: ReportColumn;
  isMultiSort?: boolean;
}
export type SortItemHandler = (change: SortItemChange) => void;

/** What comes with moving columns. Without it, they stay where they are. */
export interface ColumnDragAndDropApi {
  /** Those that move together. */
  selectedColumnNames: readonly string[];
  onColumnSelect: (name: string, event: MouseEvent) => void;
  isColumnSelectable: (name: string) => boolean;
  /** For a press on what the column is dragged by. */
  startDrag: DragStart;
  canMoveColumn: (name: string, direction: MoveDirection) => boolean;
  moveColumn: (name: string, direction: MoveDirection) => void;
}

/** What the grid has once all its wrappers have added theirs. */
export interface GridProps
  extends ReportDataTableProps,
    ReportTableFeatures,
    Partial<ColumnDragAndDropApi> {
  onSortItemChange: SortItemHandler;
  /** Says above the table why a column hasn't changed. */
  onColumnChangeFailure: (error: unknown) => void;
  /** Until the settings of a column can be drawn, there is none. */
  onShowSettings?: (column: ReportColumn) => void;
  onEditCustomColumn?: (name: string) => void;
  /** The menus of the rows. */
  actionsColumn?: ReportColumn;
}
