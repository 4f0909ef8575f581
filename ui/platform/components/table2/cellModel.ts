import type { ElementType, ReactNode } from 'react';

const CELL_BACKGROUND = {
  PRIMARY_DEFAULT: 'PRIMARY_DEFAULT',
  WHITE: 'WHITE',
  /** What stands on it is told that it's dark. */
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
  /** For an icon or a control. */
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
  /** Gives the content a box of its own. */
  isSmartWidth?: boolean;
  /** Sticks to the left edge while the table scrolls sideways. */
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
   * The component does nothing with its record but report it by `onChange`. What it changes is laid over
   * the newest one, so that it isn't drawn again for changes to other fields.
   */
  isField?: boolean;
}

export interface Cell {
  content?: CellContent;
  modifications?: CellModifications;
}

export interface CellPlace<Item extends object = object> {
  /** The field that the cell shows. */
  key: string;
  dataItem: Item;
  isDisabled?: boolean;
}

export interface CellRendererArgs<Item extends object = object> extends CellPlace<Item> {
  /** Gets the whole record as it is to be; without it, the cell can't be edited. */
  onChange?: (item: Item) => void;
  /** What the column is called, by which its fields are named. */
  label?: string;
  /** Of the table, in px, for the heads of a comparison. */
  width?: number;
}

/** Makes the cells of a column. It is called again only for another record, so it has to be pure. */
export interface CellRenderer {
  (args: CellRendererArgs): Cell;
  /** Those that all of its cells have. The column's head stands as they do. */
  modifications?: CellModifications;
}
