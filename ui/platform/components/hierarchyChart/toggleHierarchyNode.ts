import type { HierarchyNode } from './HierarchyNode';

/**
 * Hides or shows the children of a node, and returns the given root. The records are changed in place, so
 * that the tree keeps its state if the parent component passes the same records again.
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
    // Copies the changed record, since some elements that render nodes update only for a new one.
    children[index] = { ...child };
    return true;
  });
}
