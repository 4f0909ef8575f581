/*
 * Flattens the nested tree into the list of rows that the grid draws, by a depth-first walk that
 * enters open nodes only.
 */
import type { TreeGridRow } from '../../../../../components/lookups/treeGrid/TreeGrid';
import type {
  CostCenterNode,
  CostCenterTop,
} from '../../../../../services/costCenters/CostCenterService';
import { isExpandable } from './treeNodes';

export interface TreeRow extends TreeGridRow {
  id: number;
  node: CostCenterNode;
}

/** The rows in sight: what hangs on open nodes, without their marks. */
export function listTreeRows(
  tree: CostCenterTop,
  openIds: ReadonlySet<number>,
  depth = 0,
): TreeRow[] {
  const children = tree.children ?? [];
  return children.flatMap((node, index) => {
    const { id, name } = node;
    const isOpen = openIds.has(id);
    const row = {
      id,
      name,
      node,
      depth,
      isOpen,
      isExpandable: isExpandable(node),
      position: index + 1,
      setSize: children.length,
    };
    // A closed node ends the walk, even if ids below it are open. With node 1 open and its child 2
    // closed, the rows are 1 at depth 0 and 2 at depth 1.
    return isOpen ? [row, ...listTreeRows(node, openIds, depth + 1)] : [row];
  });
}
