import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../core/text/messages';
import type { ConditionMap, ConditionValidationResult } from '../conditions/ConditionDescriptor';
import { findDescriptor, requireConditionType } from '../conditions/conditionMap';
import { getOperatorLabel } from './ExpressionOperator';
import type { ExpressionTreeNode } from './ExpressionTreeNode';
import { isEmptyFilterTree, mapTreeNodes } from './ExpressionTreeUtils';
import '../texts';

/** The order in which the errors of a filter are listed. */
export const ERROR_PRIORITY = {
  OPERATOR: 1,
  CONDITION_COLUMN: 2,
  CONDITION_OPERATOR: 3,
  CONDITION_VALUE: 4,
} as const;

const VALID = { isValid: true };

export function validateGroupNode({
  type,
  children = [],
}: ExpressionTreeNode): ConditionValidationResult {
  const refuse = (localizedErrorMessage: string) => ({
    isValid: false,
    localizedErrorMessage,
    errorPriority: ERROR_PRIORITY.OPERATOR,
  });
  const name = () => `<b>${getOperatorLabel(type)}</b>`;
  if (type === 'NOT') {
    if (children.length === 1) return VALID;
    return refuse(buildMessage(localize('core.advancedFilterErrorNeedOneCondition'), name()));
  }
  if (type !== 'AND' && type !== 'OR') return refuse('Unknown error');
  if (children.length > 1) return VALID;
  return refuse(buildMessage(localize('core.advancedFilterErrorNeedSecondCondition'), name()));
}

export const validateLeafNode = (leaf: ExpressionTreeNode, map: ConditionMap) =>
  (findDescriptor(map, leaf.type).validator ?? requireConditionType)(leaf);

/** Whether the filter's root holds one condition at most, so that its operator joins nothing. */
export const isEdgeCase = ({ type, children = [] }: ExpressionTreeNode) =>
  type !== 'NOT' && children.length < 2 && !children[0]?.children;

/** The outermost groups that contain a single child, so that their operators join nothing. */
function listLoneGroups(group: ExpressionTreeNode): ExpressionTreeNode[] {
  const [only, ...others] = group.children ?? [];
  if (group.type === 'NOT' || others.length > 0) return [];
  return only?.children?.length ? [group, ...listLoneGroups(only)] : [group];
}

/** The tree that begins with the first group that joins or negates something. */
export function dropLoneGroups(tree: ExpressionTreeNode): ExpressionTreeNode {
  const lastLone = listLoneGroups(tree).at(-1);
  if (!lastLone) return tree;
  const [only] = lastLone.children ?? [];
  return only?.children ? only : lastLone;
}

interface ValidatedTree {
  /** The tree with `hasError` on each node. Nodes whose `hasError` doesn't change stay the same objects. */
  tree: ExpressionTreeNode;
  /** Error messages without duplicates. Empty if the filter is valid. */
  errors: readonly string[];
}

/** Validates the groups and conditions of a filter. An empty filter is valid. */
export function validateTree(
  tree: ExpressionTreeNode,
  map: ConditionMap,
  defaultType?: string,
): ValidatedTree {
  if (isEmptyFilterTree(tree, defaultType)) return { tree, errors: [] };
  const loneGroups = new Set(listLoneGroups(tree));
  const failures: ConditionValidationResult[] = [];
  const validated = mapTreeNodes(tree, (node) => {
    const check = node.children ? validateGroupNode : validateLeafNode;
    const result = loneGroups.has(node) ? VALID : check(node, map);
    if (!result.isValid) failures.push(result);
    return node.hasError === !result.isValid ? node : { ...node, hasError: !result.isValid };
  });
  const messages = sortByPriority(failures).map((failure) => failure.localizedErrorMessage ?? '');
  return { tree: validated, errors: [...new Set(messages)] };
}

/** Errors without a priority keep their position. */
const sortByPriority = (failures: readonly ConditionValidationResult[]) =>
  failures.toSorted((a, b) =>
    a.errorPriority && b.errorPriority ? a.errorPriority - b.errorPriority : 0,
  );
