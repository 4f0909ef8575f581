import { createContext, useContext } from 'react';
import type { ConditionEditorProps } from '../conditions/ConditionDescriptor';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

/** The condition that an editor's controls belong to. */
export const LeafContext = createContext<ConditionEditorProps | undefined>(undefined);

/** The filter's condition that a control edits, and a function that changes the condition's fields. */
export function useLeaf() {
  const leaf = useContext(LeafContext);
  if (!leaf) throw new Error('Controls of a condition stand in its editor.');
  return {
    leaf,
    isError: isWrong(leaf),
    /** Changes fields of the condition. `undefined` removes a field. */
    change: (fields: object) => leaf.onChange((old) => withFields(old, fields)),
  };
}

export const isWrong = ({ showErrors, hasError }: ConditionEditorProps) =>
  Boolean(showErrors && hasError);

export function withFields(leaf: ExpressionTreeNode, fields: object): ExpressionTreeNode {
  const entries = Object.entries({ ...leaf, ...fields });
  return {
    ...Object.fromEntries(entries.filter(([, value]) => value !== undefined)),
    id: leaf.id,
  };
}
