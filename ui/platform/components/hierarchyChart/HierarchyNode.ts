/** A node of the tree. What else a record holds is for its template. */
export interface HierarchyNode {
  /** A positive whole number, unique in the tree. */
  id: number;
  children?: HierarchyNode[];
  /** While it is absent, the children are shown. */
  isHasHiddenChildren?: boolean;
}
