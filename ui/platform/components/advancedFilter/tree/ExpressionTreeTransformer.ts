import type { ExpressionTreeNode, StoredFilter } from './ExpressionTreeNode';
import { TreeNodeIdGenerator } from './TreeNodeIdGenerator';

/** Copies a stored filter for editing. The copy has new ids, and its root is always a group. */
export function transformTreeData(tree: StoredFilter | null | undefined) {
  if (!tree) return undefined;
  const copy: StoredFilter = JSON.parse(JSON.stringify(tree));
  return addIds(copy.children ? copy : { type: 'AND', children: [copy] });
}

function addIds(node: StoredFilter): ExpressionTreeNode {
  const id = TreeNodeIdGenerator.next();
  const { children, ...fields } = node;
  return { ...fields, id, ...(children && { children: children.map(addIds) }) };
}
