import { FILTER_OPERATORS, NO_VALUE_OPERATORS } from '../../../core/filters/filterOperators';

/** The kinds of values that a filter's operators take. */
export const FILTER_OPERATOR_KINDS = {
  SINGLE_VALUE: 'SINGLE_VALUE',
  NO_VALUE: 'NO_VALUE',
  LIST_VALUE: 'LIST_VALUE',
  RANGE_VALUE: 'RANGE_VALUE',
} as const;
export type FilterOperatorKind = keyof typeof FILTER_OPERATOR_KINDS;

const O = FILTER_OPERATORS;
const SINGLE = [
  O.EQUALS,
  O.NOT_EQUALS,
  O.STARTS_WITH,
  O.NOT_STARTS_WITH,
  O.CONTAINS,
  O.NOT_CONTAINS,
  O.LESS_THAN,
  O.LESS_THAN_OR_EQUAL_TO,
  O.GREATER_THAN,
  O.GREATER_THAN_OR_EQUAL_TO,
];
const NONE = [O.NONE, ...Object.values(NO_VALUE_OPERATORS)];

const KINDS = new Map<string, FilterOperatorKind>([
  ...SINGLE.map((operator) => [operator, 'SINGLE_VALUE'] as const),
  ...NONE.map((operator) => [operator, 'NO_VALUE'] as const),
  ...[O.IN, O.NOT_IN].map((operator) => [operator, 'LIST_VALUE'] as const),
  ...[O.RANGE, O.NOT_RANGE].map((operator) => [operator, 'RANGE_VALUE'] as const),
]);

/** Unknown operators, which only a newer service knows, take no value. */
export function getFilterOperatorKind(operator = '', logUnknown = true): FilterOperatorKind {
  const kind = KINDS.get(operator);
  if (!kind && logUnknown) {
    console.error('Unsupported filter operator', operator, 'The editor without a value is used.');
  }
  return kind ?? 'NO_VALUE';
}

/** Returns `none` for an operator that takes no value, and `others` for all other operators. */
export const chooseByOperatorKind = <T>(operator: string | undefined, none: T, others: T) =>
  getFilterOperatorKind(operator) === 'NO_VALUE' ? none : others;
