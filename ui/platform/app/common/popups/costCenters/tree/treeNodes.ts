import type {
  CostCenterNode,
  CostCenterTop,
} from '../../../../../services/costCenters/CostCenterService';

/** The level of the cost center tree whose nodes load their children only when they are expanded. */
const BRANCH_LEVEL = 1;
const NONE: readonly never[] = [];

/** Whether the node has children that aren't loaded yet. */
export const isUnloaded = ({ level, hasChildren, children }: CostCenterNode) =>
  level === BRANCH_LEVEL && Boolean(hasChildren) && !children?.length;

export const isExpandable = (node: CostCenterNode) =>
  Boolean(node.children?.length) || isUnloaded(node);

/** Lists all nodes below a node, each one before its own children. */
export const listBelow = ({ children }: CostCenterTop): CostCenterNode[] =>
  (children ?? NONE).flatMap((child) => [child, ...listBelow(child)]);

export const findNode = (tree: CostCenterTop, id: number) =>
  listBelow(tree).find((node) => node.id === id);

/** Adds a loaded branch to the tree. The nodes above the branch are copied, not changed. */
export function addBranch<Node extends CostCenterTop>(
  tree: Node,
  id: number,
  branch: readonly CostCenterNode[],
): Node {
  const children = tree.children ?? NONE;
  const next = children.map((child) => {
    if (child.id === id) return { ...child, children: branch, hasChildren: branch.length > 0 };
    return child.level < BRANCH_LEVEL ? addBranch(child, id, branch) : child;
  });
  return next.some((child, index) => child !== children[index])
    ? { ...tree, children: next }
    : tree;
}

/** Returns the children of the requested node. The response is that node, or has it as its only child. */
export function readBranch({ children }: CostCenterTop, id: number) {
  const [only, ...others] = children ?? NONE;
  const branch = only?.id === id && !others.length ? only.children : children;
  return branch ?? NONE;
}
