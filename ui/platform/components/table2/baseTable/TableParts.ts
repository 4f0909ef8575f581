import type { ButtonAttributes } from '../../buttons/ButtonProps';
import type { Cell, CellModifications } from '../cellModel';
import type { ItemRef } from '../features/itemRefs';

export interface BaseTableColumn {
  /** A symbol for those that features add, in front of the owner's. */
  key: string | symbol;
  /** In px. Without it a column is as wide as what it holds, up to a limit. */
  width?: number;
  /** For an icon or a control: never narrower than that. */
  isNarrow?: boolean;
  /** Shares the room that is left in the row. */
  isStretched?: boolean;
  /** Stays in sight at the left edge, or at the right one. */
  isFrozen?: boolean;
  isFrozenFromRightSide?: boolean;
  isSelected?: boolean;
  /** On phones its cells stand under their rows. */
  isTransformOnMobile?: boolean;
  /** Of every cell in it. */
  modifications?: CellModifications;
}

/** A small button beside the content of a cell. */
export interface CellControl {
  title: string;
  icon: string;
  onClick: () => void;
  attrs?: ButtonAttributes;
  /** Only while one points at the cell. */
  isShownOnHover?: boolean;
}

export interface BaseTableCell extends Cell {
  /** A cell up to the last column goes on to the end of the row. */
  colSpan?: number;
  title?: string;
  /** It names its row. */
  isRowHead?: boolean;
  leftControl?: CellControl;
  rightControl?: CellControl;
  /** How the rows are sorted by the column of this head. */
  sort?: 'ascending' | 'descending';
}

/** The same record until something in it changes, or its row is drawn anew. */
export interface BaseTableRow {
  /** Unique in its part of the table. */
  id: string;
  cells: Readonly<Record<string, BaseTableCell | undefined>>;
  /** The cells of the columns that features add: they change apart from the others. */
  controls?: Readonly<Record<symbol, BaseTableCell | undefined>>;
  /** Takes the place of all others. */
  singleCell?: BaseTableCell;
  /** The record that it shows, or the group. */
  data?: object;
  itemRef?: ItemRef;
  /** The records that it stands for: its own, or those of the group. */
  refs?: readonly ItemRef[];
  isHeader?: boolean;
  isHidden?: boolean;
  isSelected?: boolean;
  isGroup?: boolean;
  /** It doesn't light up under the pointer. */
  isNoFocus?: boolean;
  /** Of every cell in it. */
  cellModifications?: CellModifications;
  /** A press on the row. */
  onClick?: () => void;
  /** Arrow keys lead to it, and Tab stops at one of these only. */
  isStop?: boolean;
}

export interface BaseTableSection {
  /** Stays in sight while the body scrolls. */
  isFrozen?: boolean;
  rows: readonly BaseTableRow[];
}

/** What a table is drawn from. */
export interface TableParts {
  columns: readonly BaseTableColumn[];
  header?: BaseTableSection;
  body: readonly BaseTableRow[];
  footer?: BaseTableSection;
  isLightView?: boolean;
  isMobile?: boolean;
  /** Begins the tracking ids of the controls in the head. */
  buttonsTrackingId?: string;
}
