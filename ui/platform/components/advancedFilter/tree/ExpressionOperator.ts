/*
 * Names the operators that join or negate the conditions of a group, and tells operators from
 * condition type codes, which share the same `type` field of a node.
 */
import { localize } from '@tovu/i18n';
import '../texts';

export const ExpressionOperator = { OR: 'OR', AND: 'AND', NOT: 'NOT' } as const;
export type Operator = keyof typeof ExpressionOperator;

/**
 * `Object.hasOwn` ignores inherited keys, so a type code such as "toString" isn't taken for an
 * operator.
 */
export const isOperator = (type: string | undefined): type is Operator =>
  type !== undefined && Object.hasOwn(ExpressionOperator, type);

export const OPERATOR_TRACKING_IDS = {
  OPERATOR_CHANGE: 'edd1acaf-85d7-44a5-84ac-7242ecd41f19',
  ADD_CONDITION: '21ddd977-5d31-4a14-9655-f44cca45c4c8',
  ADD_OPERATOR: '31e30186-421c-477d-9fb1-f7fe315624ee',
} as const;

export function getOperatorLabel(type: string | undefined) {
  switch (type) {
    case 'AND':
      return localize('core.AND');
    case 'OR':
      return localize('core.OR');
    case 'NOT':
      return localize('core.NOT');
    default:
      // A condition's type code or `undefined` ends here, so callers settle that the node has a
      // known operator first.
      throw new Error(`Operator ${type} doesn't have corresponding label`);
  }
}

/** The operators for a group. NOT is disabled if the group has several children. */
export const getAvailableOperators = (
  childrenLength: number,
  operators: readonly Operator[] = ['AND', 'OR', 'NOT'],
) =>
  operators.map((value) => ({
    value,
    isDisabled: value === ExpressionOperator.NOT && childrenLength > 1,
  }));
