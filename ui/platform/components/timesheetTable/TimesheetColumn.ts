import type { ReactNode } from 'react';
import type { VerticalAlignment } from '../table/tableConstants';

export const TEXT_ALIGN = { LEFT: 'left', RIGHT: 'right', CENTER: 'center' } as const;
export type TextAlign = (typeof TEXT_ALIGN)[keyof typeof TEXT_ALIGN];

/** A timesheet's entry for a day. An id with "exception" stands for a problem, such as a missed punch. */
export interface TimesheetItem {
  id: string | number;
  shift_id?: string | number;
  /** Which columns phones show for a timesheet entry, by name. `isAvailable: false` hides the entry. */
  mobileViewSettings?: Readonly<Record<string, boolean | undefined>> & { isAvailable?: boolean };
}

/** A day of a timesheet with its entries. */
export interface TimesheetGroup {
  id: number;
  entries?: readonly TimesheetItem[];
  canExpandDay?: boolean;
  isWeekendDay?: boolean;
  /** Whether phones leave out the day's entries. */
  isEmpty?: boolean;
}

type Toggle = (groupKey: unknown) => void;

interface SpanCell {
  /** A day's timesheet entries, or the one entry whose cell spans several columns. */
  data: readonly TimesheetItem[] | TimesheetItem;
  rowIndex: number;
  columnIndex: number;
  isExpanded: boolean;
  onGroupExpandStateChange?: Toggle;
}

/** A timesheet's cell that spans several rows or columns. */
export interface Span {
  span?: number;
  spanRender?(cell: SpanCell): ReactNode;
}

interface GroupCell {
  data: TimesheetGroup;
  columnIndex: number;
  rowIndex: number;
  isWeekendDay?: boolean;
  onGroupExpandStateChange?: Toggle;
}

/** A column of a timesheet. Its functions render all totals: the table itself calculates none. */
export interface TimesheetColumn {
  /** The field of a timesheet entry that the column shows if there is no `cellRender`. */
  name: string;
  id?: string;
  label?: ReactNode | (() => ReactNode);
  cellRender?(cell: {
    data: TimesheetItem;
    rowIndex: number;
    columnIndex: number;
    onGroupExpandStateChange?: Toggle;
  }): ReactNode;
  /** Renders the column's cell in the header row of a day. */
  groupCellRender?(cell: GroupCell, name: string): ReactNode;
  groupFooterCellRender?(cell: GroupCell, name: string): ReactNode;
  tableTotalsCellRender?(
    cell: { data: readonly object[]; columnIndex: number; rowIndex: number },
    name: string,
  ): ReactNode;
  cellClasses?: string;
  alignment?: TextAlign;
  verticalAlignment?: VerticalAlignment;
  /** Whether the column stays visible when the table scrolls horizontally. */
  isFixed?: boolean;
  isCellWithControl?: boolean;
  isMobileColumn?: boolean;
  /** Whether phones show the column in the header and in the header rows of days. */
  isHeaderOnMobile?: boolean;
  /** Whether phones show the column's value above each timesheet entry. */
  isColumnOnMobile?: boolean;
  isSortable?: boolean;
  onSortChange?(sorting: { name: string; isDescending: boolean }): void;
  isFilterable?: boolean;
  /** Returns the column's cells, if some of them span several timesheet entries. */
  rowSpan?(day: { data: readonly TimesheetItem[] }): readonly Span[];
  /** Returns the column's cells in rows for problems, such as missed punches, if some span columns. */
  colSpan?(day: { data: readonly TimesheetItem[]; columnCount: number }): readonly Span[];
  /** Returns groups of successive timesheet entries that share a cell of this column. */
  mergeRows?(day: { data: TimesheetGroup }): readonly (readonly TimesheetItem[])[];
  /** Returns sets of the day's timesheet entries. `rowRender` renders a row above each set. */
  mergeColumns?(day: { data: TimesheetGroup }): readonly (readonly TimesheetItem[])[];
  rowRender?(set: { data: readonly TimesheetItem[] }): ReactNode;
}

/** How the entries of a timesheet are grouped by day. */
export interface TimesheetGrouping {
  isEnabled: boolean;
  /** Names the field with a day's id, `groupDataPropName` its date, `subItemsPropName` its entries. */
  groupRowKey: string;
  groupDataPropName: string;
  subItemsPropName: string;
}
