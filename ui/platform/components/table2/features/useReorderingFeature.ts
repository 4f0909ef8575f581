/*
 * Adds a column of move buttons and reports the reordered data through `onReorder`. For each
 * rendering, the returned function works out which rows stand first or last in their list, so that
 * their controls know the ends. A press goes through `moveRow` to the caller's `changeData`, which
 * applies the move to the newest data, so two quick presses move a row by two places.
 */
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { ReorderCellControl } from '../cells/ReorderCellControl';
import type { GridTableProps } from '../gridTableTypes';
import { addControlColumn } from './addControlColumn';
import { changeList, getGroupMembers, move } from './dataChanges';
import { getId, type ItemRef, toRefKey, toRefKeys } from './itemRefs';
import type { TableFeature } from './TableFeature';
import { useKeep } from './useKeep';
import type { Change } from './useNewest';

const KEY = Symbol('reordering');

/** Puts arrow buttons in front of each row that move it: groups among groups, records in their group. */
export function useReorderingFeature(
  { config: { reordering, grouping } = {}, data, onReorder }: GridTableProps,
  changeData: Change<readonly object[]>,
): TableFeature {
  const keep = useKeep();
  const moveRow = useEvent((itemRef: ItemRef, step: 1 | -1) =>
    changeData(
      (newest) => changeList(newest, itemRef, move(step), grouping),
      (next) => onReorder?.([...next]),
    ),
  );
  return (parts) => {
    if (!reordering) return parts;
    // The lists within which a row can move: the top level, whose refs have no `groupId`, and the
    // members of each group.
    const lists = [
      { groupId: undefined, items: data },
      ...(grouping
        ? data.map((group) => ({ groupId: getId(group), items: getGroupMembers(grouping, group) }))
        : []),
    ];
    // For groups A (1, 2) and B (empty), `firsts` holds A and A's 1, and `lasts` holds B and A's
    // 2. An empty list adds nothing, and the sole item of a list is in both sets.
    const findEnds = (place: 0 | -1) =>
      toRefKeys(
        lists.flatMap(({ groupId, items }) => {
          const item = items.at(place);
          return item ? [{ groupId, itemId: getId(item) }] : [];
        }),
      );
    const [firsts, lasts] = [findEnds(0), findEnds(-1)];
    return addControlColumn(parts, {
      key: KEY,
      keep,
      isFrozen: reordering.isFrozenColumn,
      getControl: ({ itemRef = {} }) => ({
        Component: ReorderCellControl,
        componentProps: {
          itemRef,
          isFirst: firsts.has(toRefKey(itemRef)),
          isLast: lasts.has(toRefKey(itemRef)),
          onMove: moveRow,
        },
      }),
    });
  };
}
