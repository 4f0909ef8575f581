import type { DefaultCondition } from '../../../components/advancedFilter/conditions/ConditionDescriptor';
import type { transformColumns } from '../../model/columns/reportColumnsTransform';

export type FilterableColumn = ReturnType<typeof transformColumns>[number];

/** The columns that a filter's conditions can use. They may still be loading when the filter opens. */
export interface FilterableColumns {
  /** `undefined` until the columns have loaded. */
  columns?: readonly FilterableColumn[];
  hasFailed?: boolean;
  onRetry?: () => void;
}

export const REPORT_COLUMN_CONDITION = 'RepColumn';

export const createDefaultCondition = (typeSpecificParams: FilterableColumns) => ({
  type: REPORT_COLUMN_CONDITION,
  typeSpecificParams,
});

export const readFilterableColumns = ({ typeSpecificParams }: DefaultCondition) =>
  (typeSpecificParams ?? {}) as FilterableColumns;
