import type { HierarchyNode } from './HierarchyNode';

/**
 * Hides or shows the children of a node, and returns the given root. The records are changed in place,
 * so that an owner who hands them in again finds the tree as it was left.
 */
export function toggleHierarchyNode<Node extends HierarchyNode>(id: number, root: Node) {
  if (root.id === id) flip(root);
  else flipBelow(id, root);
  return root;
}

function flip(node: HierarchyNode) {
  node.isHasHiddenChildren = !node.isHasHiddenChildren;
}

function flipBelow(id: number, { children = [] }: HierarchyNode): boolean {
  return children.some((child, index) => {
    if (child.id !== id) return flipBelow(id, child);
    flip(child);
    // A new record, for templates that redraw with theirs only.
    children[index] = { ...child };
    return true;
  });
}
