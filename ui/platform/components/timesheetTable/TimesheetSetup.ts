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

/** Called with the element of each row, and with null when the row is unmounted. */
export type RowRef = (row: { rowId: unknown; ref: HTMLElement | null }) => void;

/** The settings that all rows of a timesheet share. Each new object renders all days again. */
export interface TimesheetSetup {
  columns: readonly TimesheetColumn[];
  isMobile: boolean;
  /** Called with the key of the day that the user expands or collapses. */
  onGroupExpandStateChange: (groupKey: unknown) => void;
  isHideGroupHeaderWhenExpand?: boolean;
  isHideGroupFooterWhenCollapse?: boolean;
  /** Renders a day on phones. `mobileRowComponent` renders an entry. */
  mobileRowGroupComponent?: ComponentType<MobileDayProps>;
  mobileRowComponent?: ComponentType<MobileEntryProps>;
  rowRef?: RowRef;
  /** Which days are expanded, by id. Only set on phones, for `mobileRowGroupComponent`. */
  groupExpandState?: Readonly<Record<string, boolean>>;
}

/** The columns in the header, and in the rows of days and totals. Phones only show some of them. */
export const listHeadColumns = ({
  columns,
  isMobile,
}: Pick<TimesheetSetup, 'columns' | 'isMobile'>) =>
  isMobile ? columns.filter(({ isHeaderOnMobile }) => isHeaderOnMobile) : columns;
