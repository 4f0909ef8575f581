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
  /** Whether the column's values stand below their rows on phones. */
  isTransformOnMobile?: boolean;
  /** Whether the column takes a share of the space that the other columns leave. */
  isFullAvailableWidth?: boolean;
}

export interface SortOrder {
  /** The key of the column by which the rows are sorted. */
  order?: string;
  sort?: 'asc' | 'desc';
}

/** For a table whose records are in groups. The user can collapse each group. */
export interface GroupingConfig {
  titleFieldName?: string;
  /** The name of the field that holds the records of a group, "children" by default. */
  dataFieldName?: string;
  showMembersCount?: boolean;
}

interface ControlConfig {
  /** Whether a control in the header changes all rows at once. */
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
  /** Highlights the searched text in these columns. */
  highlight?: { columns: readonly string[]; query: string };
  /** Adds toggles above the table that disable whole columns. */
  columnDisabling?: { columns: readonly { key: string; label: string }[] };
  grouping?: GroupingConfig;
  /** Lets the user disable rows, except those whose state is fixed. */
  disabling?: ControlConfig & { isForcedState?(item: ItemRef): boolean };
  selection?: {
    mode?: 'single' | 'multiple';
    /** A column with checkboxes or radio buttons. Without it, the user clicks the rows themselves. */
    control?: ControlConfig;
    isForcedState?(item: ItemRef): boolean;
  };
  reordering?: { isFrozenColumn?: boolean };
}

/** Lists and functions have to be the same until something in them changes, or all rows are rendered again. */
export interface GridTableProps<Item extends object = object> {
  columns: readonly GridTableColumn[];
  /** The table's records, each with an `id`, or groups of records. */
  data: readonly Item[];
  config?: GridTableConfig;
  /** Called with the whole new list of records when the user has changed some. */
  onDataChange?(data: Item[]): void;
  inlineMessages?: ComponentProps<typeof InlineMessages.Messages>['messages'];
  /** The keys of the disabled columns. */
  disabledColumns?: readonly string[];
  onColumnsDisable?: (keys: string[]) => void;
  /** How the rows are sorted. With an empty object, they can be sorted, but aren't sorted yet. */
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
  /** "m-column-max-width" limits the width of the columns. */
  modifiers?: ModifiersValue;
  buttonsTrackingId?: string;
}
