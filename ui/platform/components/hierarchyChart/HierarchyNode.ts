/** A node of a hierarchy chart. It can have further fields, for the element that renders it. */
export interface HierarchyNode {
  /** A positive whole number, unique in the tree. */
  id: number;
  children?: HierarchyNode[];
  /** Whether the children are hidden. By default, they are shown. */
  isHasHiddenChildren?: boolean;
}
