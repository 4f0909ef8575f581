/** Editors of filter conditions that find their values in lists of the service. */
export { CostCenterCondition } from './CostCenterCondition';
export { MultiSelectCondition, SingleSelectCondition } from './companySettings';
export * from './records';
