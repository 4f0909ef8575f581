import type { ConditionDescriptor } from '../../../components/advancedFilter/conditions/ConditionDescriptor';
import { type ColumnCondition, getConditionText } from './customFilterTree';
import { ReportColumnsConditionRenderer } from './ReportColumnsConditionRenderer';
import { reportColumnConditionValidator } from './reportColumnConditionValidator';

/** The condition in words. */
export const ReportColumnsInlineCondition = (leaf: ColumnCondition) =>
  [leaf.label, leaf.operator, getConditionText(leaf)].filter(Boolean).join(' ');

/** What the advanced filter does with conditions on the columns of a report. */
export const reportColumnsCondition: ConditionDescriptor = {
  validator: reportColumnConditionValidator,
  renderer: ReportColumnsConditionRenderer,
  inlineRenderer: ReportColumnsInlineCondition,
};
