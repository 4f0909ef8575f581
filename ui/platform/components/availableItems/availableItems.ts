import { filterArrayByProperty, sortByProperty } from '../../core/collections/listUtils';

export interface AvailableCurrentItem {
  /** Unique over both lists, the available and the current items. */
  id: string | number;
  name: string;
  new?: boolean;
  /** Whether the item is no longer available: once removed, it can't be added again. */
  inactive?: boolean;
}

export type ItemId = AvailableCurrentItem['id'];
export type Items = readonly AvailableCurrentItem[];

/** The items whose names contain the text, in upper or lower case, sorted by name. */
export const findItems = (items: Items, text: string): Items =>
  sortByProperty(filterArrayByProperty(items, 'name', text), 'name');

/** The selected items that are visible. Items that a search hides are neither added nor removed. */
export const listTicked = (shown: Items, ids: readonly ItemId[]): Items => {
  const ticked = new Set(ids.map(String));
  return shown.filter(({ id }) => ticked.has(String(id)));
};

/** Moves items from one list to the other. Returns both lists, sorted by name. */
export function moveItems(moved: Items, from: Items, to: Items): [from: Items, to: Items] {
  const ids = new Set(moved.map(({ id }) => id));
  const left = from.filter(({ id }) => !ids.has(id));
  return [sortByProperty(left, 'name'), sortByProperty([...to, ...moved], 'name')];
}
