/** A node of a filter: a condition, or a group of conditions. Only groups have a list of children. */
export interface ExpressionTreeNode {
  /** The id of the condition or group, unique on the page. Ids of stored filters are replaced. */
  id: string;
  /** A group's operator, or a condition's type code. `undefined` until the user selects a type. */
  type?: string;
  children?: readonly ExpressionTreeNode[];
  /** Whether the latest validation has found an error in the condition or group. */
  hasError?: boolean;
  /** The name of the condition type, as users see it. */
  type_name?: string;
  /** Set on a new condition, so that the popup for selecting its type opens at once. */
  isTypeLookupOpensOnAdd?: boolean;
  /** Fields that the condition's editor stores. */
  [field: string]: unknown;
}

/** A stored filter. Its nodes may lack ids, and a single condition has no group around it. */
export type StoredFilter = Omit<ExpressionTreeNode, 'id' | 'children'> & {
  id?: string;
  children?: readonly StoredFilter[];
};
