/**
 * Holds the paths, type names and group name for loading and evaluating expressions; `as const`
 * keeps their literal types.
 */
export const EXPRESSION_CONSTANTS = {
  VALID_VARIABLES_GROUP: 'Valid Variables',
  DEFAULT_BUILDER_TYPE: 'DEFAULT',
  PAYROLL_MASTER_TAX_START_DATE_BUILDER_TYPE: 'PAYROLL_MASTER_TAX_START_DATE',
  EXPRESSIONS_URL: '/ui/lookup/expressions',
  FUNCTIONS_URL: '/ui/lookup/functions',
  EXECUTION_URL: '/ui/expressions/execution',
  DATE_EXPRESSION_TYPE: 'DATE',
} as const;
