import { readField } from '../../table/TableColumn';
import type { GroupingConfig } from '../gridTableTypes';
import { getId, type ItemRef, isSameId } from './itemRefs';

export function getGroupMembers({ dataFieldName = 'children' }: GroupingConfig, group: object) {
  const members = readField(group, dataFieldName);
  return Array.isArray(members) ? (members as readonly object[]) : [];
}

type Update = (list: readonly object[], place: number) => readonly object[];

/** Changes the list that contains a record. If the record no longer exists, the data stays the same. */
export function changeList(
  data: readonly object[],
  { groupId, itemId }: ItemRef,
  update: Update,
  grouping: GroupingConfig = {},
): readonly object[] {
  if (groupId === undefined) {
    const place = data.findIndex((item) => isSameId(getId(item), itemId));
    return place < 0 ? data : update(data, place);
  }
  return changeList(data, { itemId: groupId }, (groups, place) => {
    const group = groups[place] ?? {};
    const members = changeList(getGroupMembers(grouping, group), { itemId }, update);
    return groups.with(place, { ...group, [grouping.dataFieldName ?? 'children']: members });
  });
}

/**
 * Merges the changes of a cell into the latest record, which may have changed since the cell was rendered.
 * The cell's own field counts as changed even if it has its old value again.
 */
export function layChanges(newest: object, rendered: object, changed: object, key: string) {
  const names = Object.keys(changed).filter(
    (name) => name === key || !Object.is(readField(changed, name), readField(rendered, name)),
  );
  return {
    ...newest,
    ...Object.fromEntries(names.map((name) => [name, readField(changed, name)])),
  };
}

/** Swaps a record with its neighbour. */
export const move =
  (step: 1 | -1): Update =>
  (list, place) => {
    const [moved, other] = [list[place], list[place + step]];
    return moved && other ? list.with(place, other).with(place + step, moved) : list;
  };
