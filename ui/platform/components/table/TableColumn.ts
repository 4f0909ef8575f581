import type { ReactNode } from 'react';
import type { ColumnAlignment, VerticalAlignment } from './tableConstants';

/** A column of a table. Its functions are written as methods, so that they may name their own kind of row. */
export interface TableColumn<Row extends object = object, Group extends object = object> {
  /** The field of the row that it shows, by which it is also known to sorting and clearing. */
  name: string;
  label?: string;
  /** What a cell shows, in place of the row's value. */
  cellRender?(cell: { data: Row; column: TableColumn; highlightQuery?: string }): ReactNode;
  /** What stands in this column in the head row of a group. */
  groupCellRender?(cell: { data: Group }): ReactNode;
  /** Both get all that the table shows: its rows, or its groups. */
  pageTotalsCellRender?(cell: { data: readonly (Row | Group)[] }): ReactNode;
  tableTotalsCellRender?(cell: { data: readonly (Row | Group)[] }): ReactNode;
  /** As narrow as its content. */
  isWidthByContent?: boolean;
  /** Its text takes one line, and ends in "…" where other columns need the room. */
  isOneLine?: boolean;
  /** On phones it stands under its row, with its label. */
  isTransformOnMobile?: boolean;
  /** Of the columns that stand under their row on phones, it is the heading. */
  isHeaderOnMobile?: boolean;
  cellClasses?: string;
  headerCellClasses?: string;
  groupCellClasses?: string;
  /** Of its line under the row, on phones. */
  overflowLineClasses?: string;
  isSortable?: boolean;
  /** The head offers to clear it. */
  isClearable?: boolean;
  alignment?: ColumnAlignment;
  verticalAlignment?: VerticalAlignment;
  groupRowVerticalAlignment?: VerticalAlignment;
  noPaddings?: boolean;
  /** Its cell in the head row of a group shows a total. */
  isGroupCellTotals?: boolean;
}

/** How data is read that comes in groups. With a new record the groups open and close as at first, so keep it steady. */
export interface TableGrouping<Group extends object = object> {
  isEnabled?: boolean;
  /** Names the field that identifies a group. */
  groupRowKey: string;
  /** Names the field with the group's title. */
  groupDataPropName: string;
  /** Names the field with the group's rows, a list in every group. */
  subItemsPropName: string;
  /** Which groups are closed until somebody opens them. */
  isFoldedAtFirst?(cell: { data: Group }): boolean;
  /** The title is followed by the number of rows. */
  isShowSubItemsQuantity?: boolean;
  /** In place of the title. */
  groupRender?(cell: { data: Group }): ReactNode;
  /** What it returns stands in place of the group's rows. */
  contentRender?(cell: { group: Group }): ReactNode;
  isAlignColumnsByGroupRow?: boolean;
  /** Buttons in the head row of a group. */
  renderActions?(cell: { data: Group }): ReactNode;
}

export interface TableSortItem {
  /** Of the column. */
  name: string;
  isDescending?: boolean;
}

/** The value of a row's or a group's field. */
export const readField = (record: object, name: string): unknown => Reflect.get(record, name);

/** Owners hand in texts for numbers, so that keys are compared as texts. */
export const readKey = (record: object, name: string) => String(readField(record, name));

/** The rows of a group; none where the service has left them out. */
export function readGroupRows(group: object, { subItemsPropName }: TableGrouping) {
  const rows = readField(group, subItemsPropName);
  return Array.isArray(rows) ? (rows as readonly object[]) : [];
}
