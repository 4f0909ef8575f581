import type { ElementType, ReactNode } from 'react';

const CELL_BACKGROUND = {
  PRIMARY_DEFAULT: 'PRIMARY_DEFAULT',
  WHITE: 'WHITE',
  /** Components on this background use their look for dark backgrounds. */
  BLACK: 'BLACK',
  GRAY: 'GRAY',
  GROUP: 'GROUP',
  HOVER: 'HOVER',
} as const;
const CELL_H_ALIGN = { RIGHT: 'RIGHT', CENTER: 'CENTER' } as const;
const CELL_V_ALIGN = { BOTTOM: 'BOTTOM', CENTER: 'CENTER' } as const;
const CELL_PADDING = {
  NO_PADDING: 'NO_PADDING',
  DEFAULT: 'DEFAULT',
  EXPANDED: 'EXPANDED',
} as const;
const CELL_SIZE = {
  MAX_CONTENT: 'MAX_CONTENT',
  /** The size of a cell with an icon or a control. */
  SMALL: 'SMALL',
} as const;

/** How a cell of a grid table can look. */
export const GRID_TABLE_CELL_ENUMS = {
  CELL_BACKGROUND,
  CELL_H_ALIGN,
  CELL_PADDING,
  CELL_SIZE,
  CELL_V_ALIGN,
} as const;

export interface CellModifications {
  background?: keyof typeof CELL_BACKGROUND;
  hAlign?: keyof typeof CELL_H_ALIGN;
  vAlign?: keyof typeof CELL_V_ALIGN;
  size?: keyof typeof CELL_SIZE;
  padding?: keyof typeof CELL_PADDING;
  isGroup?: boolean;
  isSelected?: boolean;
  isNoBorder?: boolean;
  /** Despite the name, only wraps the cell's content in an element with a class of its own. */
  isSmartWidth?: boolean;
  /** Whether the cell sticks to the left edge while the table scrolls sideways. */
  isSticky?: boolean;
  reducedLeftPadding?: boolean;
  reducedRightPadding?: boolean;
}

/** What a cell shows: a component, or else a text. */
export interface CellContent {
  Component?: ElementType;
  componentProps?: object;
  text?: ReactNode;
  /**
   * Whether the component only edits its field, and reports changes by `onChange`. Each change is merged into
   * the latest record, so that changes of other fields don't render the component again.
   */
  isField?: boolean;
}

export interface Cell {
  content?: CellContent;
  modifications?: CellModifications;
}

export interface CellPlace<Item extends object = object> {
  /** The name of the record's field that the cell shows. */
  key: string;
  dataItem: Item;
  isDisabled?: boolean;
}

export interface CellRendererArgs<Item extends object = object> extends CellPlace<Item> {
  /** Takes the whole changed record. Without this callback, the cell can't be edited. */
  onChange?: (item: Item) => void;
  /** The column's label, which also names the fields in its cells. */
  label?: string;
  /** The table's width in px. Only tables that compare items pass it, so that headers can suit phones. */
  width?: number;
}

/** Makes the cells of a column. It is called again only for another record, so it has to be pure. */
export interface CellRenderer {
  (args: CellRendererArgs): Cell;
  /** The look of all cells in the column. The column's header takes over their alignment. */
  modifications?: CellModifications;
}
