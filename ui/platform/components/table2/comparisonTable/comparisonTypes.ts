import type { ComponentProps } from 'react';
import type { InlineMessages } from '../../messages/InlineMessages';
import type { Cell } from '../cellModel';
import type { ItemId } from '../features/itemRefs';

export interface ComparisonAttribute {
  key: string;
  label: string;
  /** Renders the name of the attribute, such as "Price", instead of the plain text in `label`. */
  attributeRenderer?(): Cell;
  /** Renders the attribute's value, such as the price, for one of the compared items. */
  dataRenderer?(cell: {
    key: string;
    dataItem: object;
    onChange?: (item: object) => void;
    label: string;
  }): Cell;
  /** Set if this is a group of attributes, and not a single attribute. */
  children?: readonly ComparisonAttribute[];
}

export interface ComparisonTableConfig {
  noDataMessage?: string;
  isLoading?: boolean;
  /** Set if the attributes are in groups. The user can collapse each group. */
  grouping?: { showMembersCount?: boolean };
  /** Set if the user can select items, such as insurance plans, in the table that compares them. */
  selection?: unknown;
  /** Whether the user can hide some of the attributes by which items are compared. */
  enableAttributesFilter?: boolean;
  /** The width of each compared item's column on wide screens, in px, 250 at most. */
  desktop?: { columnWidth?: number };
}

export interface ComparisonTableProps<Item extends object = object> {
  /** The compared items, each in a column of its own. */
  data: readonly Item[];
  attributes: readonly ComparisonAttribute[];
  header?: { renderer(cell: { dataItem: object; width?: number }): Cell };
  footer?: {
    rows: readonly { renderer(cell: { key: string; dataItem: object }): Cell }[];
    isFrozen?: boolean;
  };
  config?: ComparisonTableConfig;
  /** The ids of the compared items that are selected. */
  selected?: readonly ItemId[];
  onSelect?: (selected: ItemId[]) => void;
  onDataChange?(data: Item[]): void;
  inlineMessages?: ComponentProps<typeof InlineMessages.Messages>['messages'];
}

/** Whether each row of a comparison table is visible, by its key. Rows that aren't listed are visible. */
export type AttributeVisibility = Readonly<Record<string, boolean>>;

/** The attributes by which a table compares items, such as the price, without their groups, each once. */
export function flattenAttributes({
  attributes,
  config,
}: Pick<ComparisonTableProps, 'attributes' | 'config'>) {
  if (!config?.grouping) return attributes;
  const all = attributes.flatMap(({ children = [] }) => children);
  return all.filter(({ key }, index) => all.findIndex((other) => other.key === key) === index);
}
