import type { ReactNode } from 'react';
import type { VerticalAlignment } from '../table/tableConstants';

export const TEXT_ALIGN = { LEFT: 'left', RIGHT: 'right', CENTER: 'center' } as const;
export type TextAlign = (typeof TEXT_ALIGN)[keyof typeof TEXT_ALIGN];

/** An entry of a day. One whose id contains "exception" is an exception, which has a row to itself. */
export interface TimesheetItem {
  id: string | number;
  shift_id?: string | number;
  /** Which columns a phone shows of it, if it shows it at all. */
  mobileViewSettings?: Readonly<Record<string, boolean | undefined>> & { isAvailable?: boolean };
}

/** A day. */
export interface TimesheetGroup {
  id: number;
  entries?: readonly TimesheetItem[];
  canExpandDay?: boolean;
  isWeekendDay?: boolean;
  /** Phones leave it out. */
  isEmpty?: boolean;
}

type Toggle = (groupKey: unknown) => void;

interface SpanCell {
  /** The day's entries, or the one entry whose cell goes over several columns. */
  data: readonly TimesheetItem[] | TimesheetItem;
  rowIndex: number;
  columnIndex: number;
  isExpanded: boolean;
  onGroupExpandStateChange?: Toggle;
}

/** A cell over several rows or columns. */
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

/** A column of a timesheet. All figures come from its functions. */
export interface TimesheetColumn {
  /** The field of an entry that it shows, when it draws nothing itself. */
  name: string;
  id?: string;
  label?: ReactNode | (() => ReactNode);
  cellRender?(cell: {
    data: TimesheetItem;
    rowIndex: number;
    columnIndex: number;
    onGroupExpandStateChange?: Toggle;
  }): ReactNode;
  /** In the head row of a day, and in the row that ends it. */
  groupCellRender?(cell: GroupCell, name: string): ReactNode;
  groupFooterCellRender?(cell: GroupCell, name: string): ReactNode;
  tableTotalsCellRender?(
    cell: { data: readonly object[]; columnIndex: number; rowIndex: number },
    name: string,
  ): ReactNode;
  cellClasses?: string;
  alignment?: TextAlign;
  verticalAlignment?: VerticalAlignment;
  /** Stays in sight while the table scrolls sideways. */
  isFixed?: boolean;
  isCellWithControl?: boolean;
  isMobileColumn?: boolean;
  /** On phones it stands in the head and in the head rows of days. */
  isHeaderOnMobile?: boolean;
  /** On phones its value stands above each entry. */
  isColumnOnMobile?: boolean;
  isSortable?: boolean;
  onSortChange?(sorting: { name: string; isDescending: boolean }): void;
  isFilterable?: boolean;
  /** Its cells, where they go over several entries. */
  rowSpan?(day: { data: readonly TimesheetItem[] }): readonly Span[];
  /** Its cells in the rows of exceptions, where they go over several columns. */
  colSpan?(day: { data: readonly TimesheetItem[]; columnCount: number }): readonly Span[];
  /** Entries that follow one another and share a cell of this column. */
  mergeRows?(day: { data: TimesheetGroup }): readonly (readonly TimesheetItem[])[];
  /** Sets of entries, each below a row of its own. */
  mergeColumns?(day: { data: TimesheetGroup }): readonly (readonly TimesheetItem[])[];
  rowRender?(set: { data: readonly TimesheetItem[] }): ReactNode;
}

/** How the data of a timesheet comes in days. */
export interface TimesheetGrouping {
  isEnabled: boolean;
  /** Names the fields with a day's key, with its date, and with its entries. */
  groupRowKey: string;
  groupDataPropName: string;
  subItemsPropName: string;
}
