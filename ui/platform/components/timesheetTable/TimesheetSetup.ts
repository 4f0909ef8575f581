import type { ComponentType, ReactNode } from 'react';
import type {
  TimesheetColumn,
  TimesheetGroup,
  TimesheetGrouping,
  TimesheetItem,
} from './TimesheetColumn';

export interface MobileEntryProps {
  data: TimesheetItem;
  columns: readonly TimesheetColumn[];
  groupRowData?: TimesheetGroup;
  grouping?: TimesheetGrouping;
}

export interface MobileDayProps {
  groupRowData: TimesheetGroup;
  columns: readonly TimesheetColumn[];
  grouping: TimesheetGrouping;
  rowRef?: RowRef;
  groupExpandState?: Readonly<Record<string, boolean>>;
  children?: ReactNode;
}

/** Gets the element of each row, and null when that goes. */
export type RowRef = (row: { rowId: unknown; ref: HTMLElement | null }) => void;

/** What all rows of a timesheet share. The same object until some of it changes, or every day is drawn anew. */
export interface TimesheetSetup {
  columns: readonly TimesheetColumn[];
  isMobile: boolean;
  /** Gets the key of a day. */
  onGroupExpandStateChange: (groupKey: unknown) => void;
  isHideGroupHeaderWhenExpand?: boolean;
  isHideGroupFooterWhenCollapse?: boolean;
  /** Draw a day and an entry on phones. */
  mobileRowGroupComponent?: ComponentType<MobileDayProps>;
  mobileRowComponent?: ComponentType<MobileEntryProps>;
  rowRef?: RowRef;
  /** Which days are open, where the owner draws them. */
  groupExpandState?: Readonly<Record<string, boolean>>;
}

/** The columns that have room in the head, and in the rows of days and totals. */
export const listHeadColumns = ({
  columns,
  isMobile,
}: Pick<TimesheetSetup, 'columns' | 'isMobile'>) =>
  isMobile ? columns.filter(({ isHeaderOnMobile }) => isHeaderOnMobile) : columns;
