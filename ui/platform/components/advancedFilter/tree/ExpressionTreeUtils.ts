import type { ExpressionTreeNode } from './ExpressionTreeNode';

/** The ids from the filter's root down to a condition or group. */
export type NodePath = readonly string[];

interface Place {
  treeData: ExpressionTreeNode;
  path: NodePath;
}

type Change = (node: ExpressionTreeNode) => ExpressionTreeNode | null;

/** The path to a node, or `undefined` if the node no longer exists. */
export function findPath(treeData: ExpressionTreeNode, id: string): NodePath | undefined {
  if (treeData.id === id) return [id];
  for (const child of treeData.children ?? []) {
    const path = findPath(child, id);
    if (path) return [treeData.id, ...path];
  }
  return undefined;
}

export function findNodeAtPath({ treeData, path }: Place) {
  const [, ...steps] = path;
  return steps.reduce<ExpressionTreeNode | undefined>(
    (node, id) => node?.children?.find((child) => child.id === id),
    treeData,
  );
}

/** The position of a node among the children of its parent. */
export function indexAtPath({ treeData, path }: Place) {
  const parent = findNodeAtPath({ treeData, path: path.slice(0, -1) });
  return parent?.children?.findIndex(({ id }) => id === path.at(-1)) ?? -1;
}

/**
 * Replaces the node at the path, or removes it if `newNode` returns null. Only nodes on the path are copied,
 * so that the others aren't rendered again.
 */
export function updateNodeAtPath({
  treeData,
  path,
  newNode,
}: Place & { newNode: Change }): ExpressionTreeNode | null {
  const [, next, ...rest] = path;
  if (next === undefined) return newNode(treeData);
  const children = treeData.children?.flatMap((child) => {
    if (child.id !== next) return child;
    return updateNodeAtPath({ treeData: child, path: [next, ...rest], newNode }) ?? [];
  });
  return { ...treeData, children };
}

export const deleteNodeAtPath = (place: Place) =>
  updateNodeAtPath({ ...place, newNode: () => null });

/** Inserts a node into the group at the path. Without an index, it becomes the last child. */
export const insertChildAtPath = ({
  newNode,
  targetIndex = Number.POSITIVE_INFINITY,
  ...place
}: Place & { newNode: ExpressionTreeNode; targetIndex?: number }) =>
  updateNodeAtPath({
    ...place,
    newNode: (group) => ({
      ...group,
      children: (group.children ?? []).toSpliced(targetIndex, 0, newNode),
    }),
  });

/** Maps all nodes, groups before their children. Nodes that don't change stay the same objects. */
export function mapTreeNodes(
  node: ExpressionTreeNode,
  change: (node: ExpressionTreeNode) => ExpressionTreeNode,
): ExpressionTreeNode {
  const changed = change(node);
  if (!node.children) return changed;
  const children = node.children.map((child) => mapTreeNodes(child, change));
  const isSame = children.every((child, index) => child === node.children?.[index]);
  if (isSame) return changed;
  return { ...changed, children };
}

const NOT_FILLED = new Set(['id', 'type', 'hasError', 'isTypeLookupOpensOnAdd']);

/** Whether a tree filters nothing: it is empty, or its only condition isn't filled in. */
export function isEmptyFilterTree(
  tree: ExpressionTreeNode | null | undefined,
  defaultType?: string,
) {
  const [child, ...others] = tree?.children ?? [];
  if (!child) return true;
  if (others.length > 0 || child.children?.length) return false;
  if (!child.type) return true;
  return child.type === defaultType && Object.keys(child).every((field) => NOT_FILLED.has(field));
}
