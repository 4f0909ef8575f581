import { useEvent } from '../../../core/react/hooks/commonHooks';
import { ReorderCellControl } from '../cells/ReorderCellControl';
import type { GridTableProps } from '../gridTableTypes';
import { addControlColumn } from './addControlColumn';
import { changeList, getGroupMembers, move } from './dataChanges';
import type { ItemRef } from './itemRefs';
import type { TableFeature } from './TableFeature';
import { useKeep } from './useKeep';
import type { Change } from './useNewest';

const KEY = Symbol('reordering');

/** Puts arrows in front of each row, which move it in its list: groups among each other, rows in their group. */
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
    const lists = [
      data,
      ...(grouping ? data.map((group) => getGroupMembers(grouping, group)) : []),
    ];
    const firsts = new Set(lists.map((list) => list[0]));
    const lasts = new Set(lists.map((list) => list.at(-1)));
    return addControlColumn(parts, {
      key: KEY,
      keep,
      isFrozen: reordering.isFrozenColumn,
      getControl: ({ itemRef, data: item }) => ({
        Component: ReorderCellControl,
        componentProps: {
          itemRef,
          isFirst: firsts.has(item),
          isLast: lasts.has(item),
          onMove: moveRow,
        },
      }),
    });
  };
}
