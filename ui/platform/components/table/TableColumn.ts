import type { ReactNode } from 'react';
import type { ColumnAlignment, VerticalAlignment } from './tableConstants';

/** A column of a table. Its functions are methods, so that each may declare its own type of row. */
export interface TableColumn<Row extends object = object, Group extends object = object> {
  /** The field of the row that the column shows. It also identifies the column in callbacks. */
  name: string;
  label?: string;
  /** Renders a cell. By default, a cell shows the value of its field. */
  cellRender?(cell: { data: Row; column: TableColumn; highlightQuery?: string }): ReactNode;
  /** Renders the column's cell in the header row of a group. */
  groupCellRender?(cell: { data: Group }): ReactNode;
  /** Renders the column's total. `data` contains all rows or groups that the table shows. */
  pageTotalsCellRender?(cell: { data: readonly (Row | Group)[] }): ReactNode;
  tableTotalsCellRender?(cell: { data: readonly (Row | Group)[] }): ReactNode;
  /** Whether the column is only as wide as its content. */
  isWidthByContent?: boolean;
  /**
   * The column's usual width in px, whatever its values, so that the header stays in place when users sort.
   * Such columns share the table's width in proportion.
   */
  width?: number;
  /** Whether the column's texts take one line, and end in "…" if other columns need the room. */
  isOneLine?: boolean;
  /** Whether phones show the column's values below their rows, with the column's label. */
  isTransformOnMobile?: boolean;
  /** Whether phones show the column's value as the heading of the other values below its row. */
  isHeaderOnMobile?: boolean;
  cellClasses?: string;
  headerCellClasses?: string;
  groupCellClasses?: string;
  /** Classes of the line on which phones show the column's value below its row. */
  overflowLineClasses?: string;
  isSortable?: boolean;
  /** Whether the column's header has a button that calls the table's `onClearColumn`. */
  isClearable?: boolean;
  alignment?: ColumnAlignment;
  verticalAlignment?: VerticalAlignment;
  groupRowVerticalAlignment?: VerticalAlignment;
  noPaddings?: boolean;
  /** Marks the column's cell in a group's header row as a total, which `groupCellRender` renders. */
  isGroupCellTotals?: boolean;
}

/** Describes data that comes in groups. Pass in the same object, as a new one resets collapsed groups. */
export interface TableGrouping<Group extends object = object> {
  isEnabled?: boolean;
  /** Names the field that identifies a group. */
  groupRowKey: string;
  /** Names the field with the group's title. */
  groupDataPropName: string;
  /** Names the field with the group's rows, a list in every group. */
  subItemsPropName: string;
  /** Returns whether a group is collapsed until the user expands it. */
  isFoldedAtFirst?(cell: { data: Group }): boolean;
  /** Whether a group's title is followed by the number of its rows. */
  isShowSubItemsQuantity?: boolean;
  /** Renders the group's title, in place of the field's value. */
  groupRender?(cell: { data: Group }): ReactNode;
  /** Renders content in place of the group's rows. */
  contentRender?(cell: { group: Group }): ReactNode;
  isAlignColumnsByGroupRow?: boolean;
  /** Renders buttons in the header row of a group. */
  renderActions?(cell: { data: Group }): ReactNode;
}

export interface TableSortItem {
  /** The name of the column by which the rows are sorted. */
  name: string;
  isDescending?: boolean;
}

/** The value of a row's or a group's field. */
export const readField = (record: object, name: string): unknown => Reflect.get(record, name);

/** Returns a key as text, since the keys in props may be texts where the rows have numbers. */
export const readKey = (record: object, name: string) => String(readField(record, name));

/** The rows of a group, or an empty list if the service hasn't sent any. */
export function readGroupRows(group: object, { subItemsPropName }: TableGrouping) {
  const rows = readField(group, subItemsPropName);
  return Array.isArray(rows) ? (rows as readonly object[]) : [];
}
