import { filterArrayByProperty, sortByProperty } from '../../core/collections/listUtils';

export interface AvailableCurrentItem {
  /** Stands in one of the two lists only. */
  id: string | number;
  name: string;
  /** Marked as new. */
  new?: boolean;
  /** Isn't offered any more: once removed, it doesn't come back. */
  inactive?: boolean;
}

export type ItemId = AvailableCurrentItem['id'];
export type Items = readonly AvailableCurrentItem[];

/** Those with a text in their names, in any case, by name. */
export const findItems = (items: Items, text: string): Items =>
  sortByProperty(filterArrayByProperty(items, 'name', text), 'name');

/** The ticked items that are in sight: what a search hides is neither added nor removed. */
export const listTicked = (shown: Items, ids: readonly ItemId[]): Items => {
  const ticked = new Set(ids.map(String));
  return shown.filter(({ id }) => ticked.has(String(id)));
};

/** One list without some of its items, and the other with them; both by name. */
export function moveItems(moved: Items, from: Items, to: Items): [from: Items, to: Items] {
  const ids = new Set(moved.map(({ id }) => id));
  const left = from.filter(({ id }) => !ids.has(id));
  return [sortByProperty(left, 'name'), sortByProperty([...to, ...moved], 'name')];
}
