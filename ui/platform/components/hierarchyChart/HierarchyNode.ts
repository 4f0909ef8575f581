/** A node of a hierarchy chart. A record can have further fields for its template. */
export interface HierarchyNode {
  /** A positive whole number, unique in the tree. */
  id: number;
  children?: HierarchyNode[];
  /** Whether the children are hidden. By default, they are shown. */
  isHasHiddenChildren?: boolean;
}
