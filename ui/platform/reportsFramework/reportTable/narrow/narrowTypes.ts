import type { ReportDataRow } from '../../model/reportRecords';
import type { GridProps } from '../grid/gridTypes';
import type { NarrowColumns } from './narrowColumns';

/** What the narrow table has once all its wrappers have added theirs. */
export interface NarrowTableProps
  extends Omit<GridProps, 'actionsColumn' | 'onColumnChangeFailure'> {
  className?: string;
  hasAggregatedControlColumnsColumn?: boolean;
}

/** What all rows share. Each is the same until it changes, or all would be drawn anew. */
export interface SharedNarrowRowProps
  extends Pick<
    NarrowTableProps,
    | ('visibleColumns' | 'groupedColumns' | 'convertersFactoryInstance' | 'reportContext')
    | ('reportRowSelectionMode' | 'hasRowSelectionColumn' | 'isCompactView')
    | ('uniqueReportInstanceId' | 'onRowCheck')
  > {
  layout: NarrowColumns;
  hasGroups: boolean;
  onToggleRow: (row: ReportDataRow) => void;
  onToggleGroup: (row: ReportDataRow) => void;
  onShowGroupTotals: (row: ReportDataRow) => void;
}
