/** A group that combines its children, or a condition. Only groups have a list of children. */
export interface ExpressionTreeNode {
  /** Lasts for as long as the tree is shown; a stored one means nothing. */
  id: string;
  /** The operator of a group, or the type code of a condition, once one is picked. */
  type?: string;
  children?: readonly ExpressionTreeNode[];
  /** What the last check has found. */
  hasError?: boolean;
  /** How people call the type. */
  type_name?: string;
  /** Of a condition that was just added: its type is asked for at once. */
  isTypeLookupOpensOnAdd?: boolean;
  /** What the condition's editor keeps in it. */
  [field: string]: unknown;
}

/** As it is stored: ids may be missing, and a lone condition has no group around it. */
export type StoredFilter = Omit<ExpressionTreeNode, 'id' | 'children'> & {
  id?: string;
  children?: readonly StoredFilter[];
};
