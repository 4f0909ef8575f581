import { readField } from '../../table/TableColumn';
import type { BaseTableRow } from '../baseTable/TableParts';

/** Identifies a record within its list. */
export type ItemId = string | number | undefined;

export const getId = (item: object) => readField(item, 'id') as ItemId;

/** Identifies a record within a table. */
export interface ItemRef {
  /** The id of the record's group. Set only if the table's records are grouped. */
  groupId?: ItemId;
  itemId?: ItemId;
}

const refKeys = new WeakMap<ItemRef, string>();

/** A text that identifies a record, whether its id is passed as a number or as a text. */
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

/** All records of a table. Rows within groups are skipped, since a group's own row lists its records. */
export const listAllRefs = (rows: readonly BaseTableRow[]) =>
  rows.flatMap(({ itemRef, refs = [] }) => (itemRef?.groupId === undefined ? refs : []));

type IsForced = ((ref: ItemRef) => boolean) | undefined;

/** Whether `chosen` contains at least one of the records, and all those that the user can change. */
export const isCovered = (
  refs: readonly ItemRef[],
  chosen: ReadonlySet<string>,
  isForced: IsForced,
) =>
  refs.some((ref) => chosen.has(toRefKey(ref))) &&
  refs.every((ref) => chosen.has(toRefKey(ref)) || isForced?.(ref));

/** Adds records to the selected or disabled ones, or removes them. Records with a fixed state stay. */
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
