import type { ComponentProps } from 'react';
import type { InlineMessages } from '../../messages/InlineMessages';
import type { Cell } from '../cellModel';
import type { ItemId } from '../features/itemRefs';

export interface ComparisonAttribute {
  key: string;
  label: string;
  /** In place of the label. */
  attributeRenderer?(): Cell;
  /** What an item shows for it. */
  dataRenderer?(cell: {
    key: string;
    dataItem: object;
    onChange?: (item: object) => void;
    label: string;
  }): Cell;
  /** Those of a group. */
  children?: readonly ComparisonAttribute[];
}

export interface ComparisonTableConfig {
  noDataMessage?: string;
  isLoading?: boolean;
  /** The attributes are groups, which can be folded. */
  grouping?: { showMembersCount?: boolean };
  /** Items can be chosen. */
  selection?: unknown;
  /** Attributes can be hidden. */
  enableAttributesFilter?: boolean;
  /** In px, 250 at most. */
  desktop?: { columnWidth?: number };
}

export interface ComparisonTableProps<Item extends object = object> {
  /** A column each. */
  data: readonly Item[];
  attributes: readonly ComparisonAttribute[];
  header?: { renderer(cell: { dataItem: object; width?: number }): Cell };
  footer?: {
    rows: readonly { renderer(cell: { key: string; dataItem: object }): Cell }[];
    isFrozen?: boolean;
  };
  config?: ComparisonTableConfig;
  /** The ids of chosen items. */
  selected?: readonly ItemId[];
  onSelect?: (selected: ItemId[]) => void;
  onDataChange?(data: Item[]): void;
  inlineMessages?: ComponentProps<typeof InlineMessages.Messages>['messages'];
}

/** Which attributes are shown; those that it doesn't name are. */
export type AttributeVisibility = Readonly<Record<string, boolean>>;

/** The attributes themselves, without their groups, each once. */
export function flattenAttributes({
  attributes,
  config,
}: Pick<ComparisonTableProps, 'attributes' | 'config'>) {
  if (!config?.grouping) return attributes;
  const all = attributes.flatMap(({ children = [] }) => children);
  return all.filter(({ key }, index) => all.findIndex((other) => other.key === key) === index);
}
