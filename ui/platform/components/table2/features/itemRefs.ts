import { readField } from '../../table/TableColumn';
import type { BaseTableRow } from '../baseTable/TableParts';

/** What tells a record from the others of its list. */
export type ItemId = string | number | undefined;

export const getId = (item: object) => readField(item, 'id') as ItemId;

/** Tells which record is meant. */
export interface ItemRef {
  /** Only where the records come in groups. */
  groupId?: ItemId;
  itemId?: ItemId;
}

const refKeys = new WeakMap<ItemRef, string>();

/** Owners hand in texts for numbers, so that ids are compared as texts. */
export function toRefKey(ref: ItemRef) {
  let key = refKeys.get(ref);
  if (key === undefined) {
    key = JSON.stringify([String(ref.groupId ?? ''), String(ref.itemId)]);
    refKeys.set(ref, key);
  }
  return key;
}

export const toRefKeys = (refs: readonly ItemRef[]): ReadonlySet<string> =>
  new Set(refs.map(toRefKey));

export const isSameId = (one: ItemId, other: ItemId) => String(one) === String(other);

/** All records of a table, from the rows that don't belong to a group. */
export const listAllRefs = (rows: readonly BaseTableRow[]) =>
  rows.flatMap(({ itemRef, refs = [] }) => (itemRef?.groupId === undefined ? refs : []));

type IsForced = ((ref: ItemRef) => boolean) | undefined;

/** Whether all that can be chosen is, and something is at all. */
export const isCovered = (
  refs: readonly ItemRef[],
  chosen: ReadonlySet<string>,
  isForced: IsForced,
) =>
  refs.some((ref) => chosen.has(toRefKey(ref))) &&
  refs.every((ref) => chosen.has(toRefKey(ref)) || isForced?.(ref));

/** The list with these records in it, or without them. Those whose state is fixed keep it, as do all others. */
export function choose(
  list: readonly ItemRef[],
  refs: readonly ItemRef[],
  isChosen: boolean,
  isForced: IsForced,
) {
  const free = refs.filter((ref) => !isForced?.(ref));
  if (isChosen) {
    const known = toRefKeys(list);
    return [...list, ...free.filter((ref) => !known.has(toRefKey(ref)))];
  }
  const removed = toRefKeys(free);
  return list.filter((ref) => !removed.has(toRefKey(ref)));
}
