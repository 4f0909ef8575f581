import type { ExpressionTreeNode } from './ExpressionTreeNode';
import {
  deleteNodeAtPath,
  findNodeAtPath,
  indexAtPath,
  insertChildAtPath,
  mapTreeNodes,
  type NodePath,
} from './ExpressionTreeUtils';
import { TreeNodeIdGenerator } from './TreeNodeIdGenerator';

export type MoveDirection = 'UP' | 'DOWN';

interface Move {
  treeData: ExpressionTreeNode;
  path: NodePath;
}

/**
 * Moves a condition or group of a filter one step up: past a condition, to the end of a group, or out of its
 * own group. If the filter's first node moves up, it leaves the root group: a group then contains the old
 * root, and a condition gets a new root group together with the old one.
 */
export function moveNodeUp({ treeData, path }: Move) {
  if (path.length !== 2 || indexAtPath({ treeData, path }) > 0) return move(treeData, path, 'UP');
  const [node, ...others] = treeData.children ?? [];
  if (!node) return treeData;
  const rest = { ...treeData, children: others };
  if (node.children) return { ...node, children: [...node.children, rest] };
  return { id: TreeNodeIdGenerator.next(), type: 'AND', children: [node, rest] };
}

/** Moves a condition or group of a filter one step down: past a condition, into a group, or out of it. */
export const moveNodeDown = ({ treeData, path }: Move) => move(treeData, path, 'DOWN');

function move(treeData: ExpressionTreeNode, path: NodePath, direction: MoveDirection) {
  const node = findNodeAtPath({ treeData, path });
  const target = findTarget(treeData, path, direction);
  const rest = deleteNodeAtPath({ treeData, path });
  if (!node || !target || !rest) return treeData;
  const newNode = mapTreeNodes(node, forgetOpening);
  return insertChildAtPath({ treeData: rest, newNode, ...target }) ?? treeData;
}

/** Finds the new position of a moved node, counted as if the node were already removed. */
function findTarget(treeData: ExpressionTreeNode, path: NodePath, direction: MoveDirection) {
  const parentPath = path.slice(0, -1);
  const siblings = findNodeAtPath({ treeData, path: parentPath })?.children ?? [];
  const index = indexAtPath({ treeData, path });
  const isUp = direction === 'UP';
  const neighbour = siblings[isUp ? index - 1 : index + 1];
  if (neighbour?.children) {
    return { path: [...parentPath, neighbour.id], targetIndex: isUp ? undefined : 0 };
  }
  if (neighbour) return { path: parentPath, targetIndex: isUp ? index - 1 : index + 1 };
  if (parentPath.length < 2) return undefined;
  const parentIndex = indexAtPath({ treeData, path: parentPath });
  return { path: parentPath.slice(0, -1), targetIndex: isUp ? parentIndex : parentIndex + 1 };
}

function forgetOpening(node: ExpressionTreeNode) {
  if (!('isTypeLookupOpensOnAdd' in node)) return node;
  const { isTypeLookupOpensOnAdd, ...others } = node;
  return others as ExpressionTreeNode;
}
