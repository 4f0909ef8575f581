import { containsIgnoreCase } from '../../core/text/stringUtils';

/** A node of a tree that the owner hands in whole, such as a page or a section of pages. */
export interface PageNode {
  id: string | number | symbol;
  label: string;
  /** It can be chosen; others only hold such nodes. */
  isItem?: boolean;
  children?: readonly PageNode[];
  /** None at the top. */
  parent?: PageNode;
}

export type PageId = PageNode['id'];
type Ids = ReadonlySet<PageId>;

/** A node and all below it, each before its own children. */
export function* walk(nodes: readonly PageNode[] = []): Generator<PageNode> {
  for (const node of nodes) {
    yield node;
    yield* walk(node.children);
  }
}

/** The first nodes that pass, as options of a field. */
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

/** The chosen ids with those of every branch that is chosen as a whole. */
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

/** Chooses a node with all below it, or none of that any longer. Branches above it follow. */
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

/** What is chosen already stays as it is, with all below it. */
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

/** Whether anything at or below a node is chosen. */
export const hasChosen = (node: PageNode, ids: Ids) =>
  [...walk([node])].some(({ id }) => ids.has(id));
