import type { ConditionDescriptor } from '../../../components/advancedFilter/conditions/ConditionDescriptor';
import { type ColumnCondition, getConditionText } from './customFilterTree';
import { ReportColumnsConditionRenderer } from './ReportColumnsConditionRenderer';
import { reportColumnConditionValidator } from './reportColumnConditionValidator';

/** A condition on a column, written as a text. */
export const ReportColumnsInlineCondition = (leaf: ColumnCondition) =>
  [leaf.label, leaf.operator, getConditionText(leaf)].filter(Boolean).join(' ');

/** Describes conditions on report columns for the advanced filter. */
export const reportColumnsCondition: ConditionDescriptor = {
  validator: reportColumnConditionValidator,
  renderer: ReportColumnsConditionRenderer,
  inlineRenderer: ReportColumnsInlineCondition,
};
