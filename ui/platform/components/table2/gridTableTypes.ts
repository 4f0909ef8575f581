import type { ComponentProps } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import type { InlineMessages } from '../messages/InlineMessages';
import type { Pagination2Props } from '../pagination/Pagination2';
import type { Cell, CellRenderer } from './cellModel';
import type { ItemRef } from './features/itemRefs';

export interface GridTableColumn {
  /** Names the field that the column shows. */
  key: string;
  header?(column: { columnKey: string }): Cell;
  body?: CellRenderer;
  footer?(column: { columnKey: string }): Cell;
  isSortable?: boolean;
  isClearable?: boolean;
  isFrozen?: boolean;
  isFrozenFromRightSide?: boolean;
  /** On phones its values stand under their rows. */
  isTransformOnMobile?: boolean;
  /** Shares the room that the other columns leave. */
  isFullAvailableWidth?: boolean;
}

export interface SortOrder {
  /** The column's key. */
  order?: string;
  sort?: 'asc' | 'desc';
}

/** The records are groups then, which can be folded. */
export interface GroupingConfig {
  titleFieldName?: string;
  /** Names the field with the records of a group. */
  dataFieldName?: string;
  showMembersCount?: boolean;
}

interface ControlConfig {
  /** The head offers to change all rows at once. */
  hasHeaderControl?: boolean;
  isFrozenColumn?: boolean;
}

export interface GridTableConfig {
  isLightView?: boolean;
  isMobile?: boolean;
  isLoading?: boolean;
  header?: { isFrozen?: boolean };
  footer?: { isFrozen?: boolean };
  noDataMessage?: string;
  /** Marks what was searched for in these columns. */
  highlight?: { columns: readonly string[]; query: string };
  /** Offers to switch columns off. */
  columnDisabling?: { columns: readonly { key: string; label: string }[] };
  grouping?: GroupingConfig;
  /** Rows can be switched off, all but those whose state is fixed. */
  disabling?: ControlConfig & { isForcedState?(item: ItemRef): boolean };
  selection?: {
    mode?: 'single' | 'multiple';
    /** A column with boxes or buttons; without it, one presses the rows themselves. */
    control?: ControlConfig;
    isForcedState?(item: ItemRef): boolean;
  };
  reordering?: { isFrozenColumn?: boolean };
}

/** Lists and functions have to be the same until something in them changes, or all rows are drawn anew. */
export interface GridTableProps<Item extends object = object> {
  columns: readonly GridTableColumn[];
  /** Records with an `id`, or groups of them. */
  data: readonly Item[];
  config?: GridTableConfig;
  /** Gets the whole new list. */
  onDataChange?(data: Item[]): void;
  inlineMessages?: ComponentProps<typeof InlineMessages.Messages>['messages'];
  /** The keys of those that are switched off. */
  disabledColumns?: readonly string[];
  onColumnsDisable?: (keys: string[]) => void;
  /** An empty one lets the columns be sorted, though none is. */
  sortOrder?: SortOrder;
  onSortOrderChange?: (order: SortOrder) => void;
  onClear?: (columnKey: string) => void;
  selected?: readonly ItemRef[];
  onSelect?: (selected: ItemRef[]) => void;
  disabled?: readonly ItemRef[];
  onDisable?: (disabled: ItemRef[]) => void;
  onReorder?(data: Item[]): void;
  pagination?: Pagination2Props;
  onPaginationChange?: Pagination2Props['onChange'];
  /** "m-column-max-width" */
  modifiers?: ModifiersValue;
  buttonsTrackingId?: string;
}
