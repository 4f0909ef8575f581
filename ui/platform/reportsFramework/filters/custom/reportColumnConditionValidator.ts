/*
 * Finds what a condition on a column still lacks and reports one error at a time, with a priority
 * from `ERROR_PRIORITY`. The small checks for column, operator and value are shared with the
 * condition's editor, so both agree on what counts as filled in.
 */
import { localize } from '@tovu/i18n';
import type { ConditionValidationResult } from '../../../components/advancedFilter/conditions/ConditionDescriptor';
import { ERROR_PRIORITY } from '../../../components/advancedFilter/tree/validateTree';
import { escapeText } from '../../../core/text/escapeText';
import type { FilterEditValue } from '../columns/filterValueTypes';
import type { ColumnCondition } from './customFilterTree';
import '../texts';

/** The value of a new condition, with the error that a value is required. */
export const createEmptyValue = (): FilterEditValue => ({
  values: [],
  rawValues: [],
  rawValuesErrors: [localize('core.noEmptyFields')],
});

export const isColumnValid = ({ name }: Pick<ColumnCondition, 'name'>) => Boolean(name);
export const isOperatorValid = ({ operator }: Pick<ColumnCondition, 'operator'>) =>
  Boolean(operator);
export const isValueValid = (leaf: Pick<ColumnCondition, 'filterValue'>) =>
  getValueErrors(leaf).length === 0;

/**
 * A missing value counts as empty and gets the required error, but a value without a list of
 * errors counts as valid.
 */
const getValueErrors = ({
  filterValue = createEmptyValue(),
}: Pick<ColumnCondition, 'filterValue'>) => filterValue.rawValuesErrors ?? [];

/** Returns the first error of a condition: a missing column, a missing operator, or a wrong value. */
export function reportColumnConditionValidator(leaf: ColumnCondition): ConditionValidationResult {
  // The order matters: a new condition lacks all three parts, and the user has to fill them in
  // from the column onwards.
  if (!isColumnValid(leaf)) return refuse('CONDITION_COLUMN', localize('core.noEmptyFields'));
  if (!isOperatorValid(leaf)) {
    const message = localize('core.advancedFilterErrorOperatorShouldNotBeEmpty');
    return refuse('CONDITION_OPERATOR', message);
  }
  const [error] = getValueErrors(leaf);
  return error === undefined ? { isValid: true } : refuse('CONDITION_VALUE', escapeText(error));
}

const refuse = (priority: keyof typeof ERROR_PRIORITY, localizedErrorMessage: string) => ({
  isValid: false,
  localizedErrorMessage,
  errorPriority: ERROR_PRIORITY[priority],
});
