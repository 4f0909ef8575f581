import type { ButtonAttributes } from '../../buttons/ButtonProps';
import type { Cell, CellModifications } from '../cellModel';
import type { ItemRef } from '../features/itemRefs';

export interface BaseTableColumn {
  /** The column's key: a symbol if a table feature has added the column, such as one of checkboxes. */
  key: string | symbol;
  /** The column's width in px. By default, it is as wide as its content, up to a limit. */
  width?: number;
  /** Whether the column holds only an icon or a control. */
  isNarrow?: boolean;
  /** Whether the column takes a share of the space that is left in the row. */
  isStretched?: boolean;
  /** Whether the column stays visible at the left edge while the table scrolls sideways. */
  isFrozen?: boolean;
  isFrozenFromRightSide?: boolean;
  isSelected?: boolean;
  /** Whether the column's cells stand below their rows on phones. */
  isTransformOnMobile?: boolean;
  /** The look of all cells in the column, such as their alignment and background. */
  modifications?: CellModifications;
}

/** A small button beside the content of a cell. */
export interface CellControl {
  title: string;
  icon: string;
  onClick: () => void;
  attrs?: ButtonAttributes;
  /** Whether the cell's button is visible only while the user points at the cell. */
  isShownOnHover?: boolean;
}

export interface BaseTableCell extends Cell {
  /** How many columns the cell covers. If it reaches the last column, it spans the rest of the row. */
  colSpan?: number;
  title?: string;
  /** Whether the cell is the row's header, which names the row for screen readers. */
  isRowHead?: boolean;
  leftControl?: CellControl;
  rightControl?: CellControl;
  /** How the rows are sorted by this header's column. */
  sort?: 'ascending' | 'descending';
}

/** A row. Pass the same object until something in it changes: a new object is rendered again. */
export interface BaseTableRow {
  /** The row's id, unique within the table's header, body or footer. */
  id: string;
  cells: Readonly<Record<string, BaseTableCell | undefined>>;
  /** The cells of additional columns, such as one of checkboxes. They change independently of `cells`. */
  controls?: Readonly<Record<symbol, BaseTableCell | undefined>>;
  /** A cell that takes the place of all others, across the whole row. */
  singleCell?: BaseTableCell;
  /** The record or the group that the row shows. */
  data?: object;
  itemRef?: ItemRef;
  /** The record that the row shows, or all records of the group whose title it shows. */
  refs?: readonly ItemRef[];
  isHeader?: boolean;
  isHidden?: boolean;
  isSelected?: boolean;
  isGroup?: boolean;
  /** Whether the row isn't highlighted under the pointer. */
  isNoFocus?: boolean;
  /** The look of all cells in the row, such as their alignment and background. */
  cellModifications?: CellModifications;
  onClick?: () => void;
  /** Whether arrow keys move to the row. Tab stops at only one such row. */
  isStop?: boolean;
}

export interface BaseTableSection {
  /** Whether the table's header or footer stays visible while the rows scroll. */
  isFrozen?: boolean;
  rows: readonly BaseTableRow[];
}

/** The columns and rows from which a table is rendered. */
export interface TableParts {
  columns: readonly BaseTableColumn[];
  header?: BaseTableSection;
  body: readonly BaseTableRow[];
  footer?: BaseTableSection;
  isLightView?: boolean;
  isMobile?: boolean;
  /** The start of the tracking ids of the controls in the header. */
  buttonsTrackingId?: string;
}
