import { containsIgnoreCase } from '../../core/text/stringUtils';

/** A node in a tree of the client's pages: a page, or a section that contains pages. */
export interface PageNode {
  id: string | number | symbol;
  label: string;
  /** Whether the node in a tree of the client's pages is itself a page. Other nodes only contain pages. */
  isItem?: boolean;
  children?: readonly PageNode[];
  /** `undefined` for nodes at the top of the tree. */
  parent?: PageNode;
}

export type PageId = PageNode['id'];
type Ids = ReadonlySet<PageId>;

/** All nodes of a tree, each one before its own children. */
export function* walk(nodes: readonly PageNode[] = []): Generator<PageNode> {
  for (const node of nodes) {
    yield node;
    yield* walk(node.children);
  }
}

/** Lists the first `count` nodes that pass `test`, as options of a field. */
export function findOptions(
  tree: readonly PageNode[],
  test: (node: PageNode) => boolean,
  count = Number.POSITIVE_INFINITY,
) {
  const options: { value: PageId; label: string }[] = [];
  for (const node of walk(tree)) {
    if (options.length >= count) break;
    if (test(node)) options.push({ value: node.id, label: node.label });
  }
  return options;
}

export const matchItem = (text: string) => (node: PageNode) =>
  Boolean(node.isItem) && containsIgnoreCase(node.label, text);

/** Adds the ids of nodes whose children are all selected. */
export function addWholeBranches(tree: readonly PageNode[], ids: Ids): Ids {
  const all = new Set(ids);
  const addIfWhole = ({ id: own, children = [] }: PageNode) => {
    children.forEach(addIfWhole);
    const isWhole = children.every(({ id, parent }) => parent && all.has(id));
    if (children.length && isWhole) all.add(own);
  };
  tree.forEach(addIfWhole);
  return all;
}

/** Selects a node with all nodes below it, or deselects them. Nodes above it are updated. */
export function toggleNode(node: PageNode, ids: Ids): Ids {
  const next = new Set(ids);
  if (ids.has(node.id)) {
    for (const { id } of walk([node])) next.delete(id);
    for (let { parent } = node; parent && next.delete(parent.id); ) parent = parent.parent;
    return next;
  }
  next.add(node.id);
  addBelow(node, next);
  addParents(node, next);
  return next;
}

/** Selects all nodes below a node. Skips nodes that are selected already, with all below them. */
function addBelow({ children = [] }: PageNode, ids: Set<PageId>) {
  for (const child of children) {
    if (ids.has(child.id)) continue;
    ids.add(child.id);
    addBelow(child, ids);
  }
}

function addParents({ parent }: PageNode, ids: Set<PageId>) {
  if (!parent?.children?.every(({ id }) => ids.has(id))) return;
  ids.add(parent.id);
  addParents(parent, ids);
}

/** Whether a node, or any node below it, is selected. */
export const hasChosen = (node: PageNode, ids: Ids) =>
  [...walk([node])].some(({ id }) => ids.has(id));
