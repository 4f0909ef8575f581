import { useRef, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ChangeLeaf, ConditionMap, DefaultCondition } from '../conditions/ConditionDescriptor';
import type { Operator } from '../tree/ExpressionOperator';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import {
  deleteNodeAtPath,
  findPath,
  insertChildAtPath,
  type NodePath,
  updateNodeAtPath,
} from '../tree/ExpressionTreeUtils';
import { type MoveDirection, moveNodeDown, moveNodeUp } from '../tree/moveNode';
import { TreeNodeIdGenerator } from '../tree/TreeNodeIdGenerator';
import { isEdgeCase, validateTree } from '../tree/validateTree';

interface EditedTree {
  tree: ExpressionTreeNode;
  /** The errors that validation has found in the filter's tree, as markup. */
  errors: readonly string[];
  /** Whether the operator of a single condition stays visible, since the user has just changed it. */
  isOperatorKept: boolean;
}

interface FilterTreeSettings {
  value?: ExpressionTreeNode;
  conditionMap: ConditionMap;
  defaultCondition: DefaultCondition;
}

type Change = (at: { treeData: ExpressionTreeNode; path: NodePath }) => ExpressionTreeNode | null;
export type AddedKind = 'condition' | 'operator';

/**
 * The tree that the user edits. Each change applies to the latest tree and finds its node by id, since rows
 * can move while requests run. If the node no longer exists, nothing changes.
 */
export function useFilterTree({ value, conditionMap, defaultCondition }: FilterTreeSettings) {
  const settle = (tree: ExpressionTreeNode, isKept = false): EditedTree => {
    const isOperatorKept = isKept && isEdgeCase(tree) && Boolean(tree.children?.length);
    const isLoose = isEdgeCase(tree) && !isOperatorKept && tree.type !== 'AND';
    const settled = isLoose ? { ...tree, type: 'AND' } : tree;
    return { ...validateTree(settled, conditionMap, defaultCondition.type), isOperatorKept };
  };
  const createCondition = (): ExpressionTreeNode => {
    const id = TreeNodeIdGenerator.next();
    return defaultCondition.type ? { id, type: defaultCondition.type } : { id };
  };
  const createGroup = (): ExpressionTreeNode => ({
    id: TreeNodeIdGenerator.next(),
    type: 'AND',
    hasError: true,
    children: [createCondition()],
  });

  const [edited, setEdited] = useState(() => settle(value ?? createGroup()));
  // The filter's latest tree, so that several changes before the next render build on each other.
  const newest = useRef(edited);
  const isChanged = useRef(false);

  const replace = (tree: ExpressionTreeNode, isKept?: boolean) => {
    newest.current = settle(tree, isKept);
    setEdited(newest.current);
  };
  const edit = useEvent((id: string, change: Change, isKept?: boolean) => {
    const { tree, isOperatorKept } = newest.current;
    const path = findPath(tree, id);
    const changed = path && change({ treeData: tree, path });
    if (changed && changed !== tree) replace(changed, isKept ?? isOperatorKept);
  });
  const editByHand: typeof edit = useEvent((...change) => {
    isChanged.current = true;
    edit(...change);
  });

  const add = useEvent((groupId: string, kind: AddedKind) => {
    const newNode: ExpressionTreeNode =
      kind === 'operator'
        ? createGroup()
        : { ...createCondition(), hasError: true, isTypeLookupOpensOnAdd: true };
    editByHand(groupId, (at) => insertChildAtPath({ ...at, newNode }));
    return newNode;
  });
  const clear = () => {
    isChanged.current = true;
    replace(createGroup());
  };
  const [actions] = useState(() => ({
    add,
    change(id: string, ...[change, { isAutomatic } = {}]: Parameters<ChangeLeaf>) {
      const newNode = typeof change === 'function' ? change : () => change;
      (isAutomatic ? edit : editByHand)(id, (at) => updateNodeAtPath({ ...at, newNode }));
    },
    setOperator: (id: string, type: Operator) =>
      editByHand(
        id,
        (at) => updateNodeAtPath({ ...at, newNode: (group) => ({ ...group, type }) }),
        true,
      ),
    remove: (id: string) => editByHand(id, deleteNodeAtPath),
    move: (id: string, direction: MoveDirection) =>
      editByHand(id, direction === 'UP' ? moveNodeUp : moveNodeDown),
  }));

  return {
    ...edited,
    /** Whether the filter is a single condition, which is rendered without an operator. */
    isReduced: isEdgeCase(edited.tree) && !edited.isOperatorKept,
    newest,
    isChanged,
    actions,
    clear,
  };
}

export type FilterTreeActions = ReturnType<typeof useFilterTree>['actions'];
