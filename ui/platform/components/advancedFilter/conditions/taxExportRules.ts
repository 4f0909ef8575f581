/*
 * Validates and words the conditions on tax exports. A check returns a localized message, or
 * nothing if the condition can be applied, and `conditionMap` turns that into a validation result.
 * Both checks and texts find the operator by looking up the stored `comparison_operator_value` in
 * the service's list and go by its name, so they depend on that list being present in the leaf.
 */
import { localize } from '@tovu/i18n';
import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { readDate } from '../../../core/dates/datePatterns';
import { FILTER_OPERATORS, NO_VALUE_OPERATORS } from '../../../core/filters/filterOperators';
import { escapeText } from '../../../core/text/escapeText';
import { buildMessage } from '../../../core/text/messages';
import { DATE_FORMAT } from '../../../core/UiConstants';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import type { ComparisonOperator, TaxExportLeaf } from './leafTypes';
import { findOptionLabel } from './optionLabels';
import '../texts';

type Leaf = ExpressionTreeNode & TaxExportLeaf;

/** Returns the name of the condition's operator, which is the same in all languages. */
const getOperator = ({ comparison_operators, comparison_operator_value }: TaxExportLeaf) =>
  findOptionLabel(comparison_operators, comparison_operator_value) ?? '';

const { RANGE, NOT_RANGE, IN, NOT_IN } = FILTER_OPERATORS;
const isOneOf = (operators: readonly string[], leaf: TaxExportLeaf) =>
  operators.includes(getOperator(leaf));

/**
 * `Object.hasOwn` keeps inherited names such as "constructor" from passing as operators.
 */
export const isNoValueOperator = (
  operators: readonly ComparisonOperator[] | undefined,
  chosen: unknown,
) => Object.hasOwn(NO_VALUE_OPERATORS, findOptionLabel(operators, chosen) ?? '');

const takesNoValue = (leaf: TaxExportLeaf) =>
  isNoValueOperator(leaf.comparison_operators, leaf.comparison_operator_value);

/** Whether a text is a date as the user writes it, with separators or without any. */
export function isFilterDate(text: string) {
  const pattern = getUserDatePattern();
  // The second attempt drops the separators from the pattern: "MM/DD/YYYY" becomes "MMDDYYYY",
  // which accepts "03152027".
  return Boolean(
    readDate(text, [pattern, DATE_FORMAT]) ??
      readDate(text.trim(), pattern.replace(/[/.\-\s]/g, ''), { strict: true }),
  );
}

export function isWholeNonNegative(text: string) {
  const number = Number(text);
  // `Number` turns blank text into 0, so blanks must be ruled out first. " 12.0 " and "1e3" pass
  // as 12 and 1000.
  return text.trim() !== '' && Number.isInteger(number) && number >= 0;
}

/**
 * "1 AND 4", "1,4" and "1;4" all give two parts. Spaces around them remain.
 */
const splitRange = (text: string) => text.split(/and|[,;]/i);

/**
 * The typed text is escaped before it becomes part of the message.
 */
const refuse = (key: string, value: string) => buildMessage(localize(key), escapeText(value));

/** Skips a check until the service's operators are loaded. */
const whenKnown = (check: (leaf: Leaf, text: string) => string | undefined) => (leaf: Leaf) =>
  leaf.comparison_operators && check(leaf, String(leaf.value ?? ''));

export const checkDate = whenKnown((leaf, text) => {
  if (takesNoValue(leaf)) return undefined;
  if (isOneOf([RANGE, NOT_RANGE], leaf)) {
    const parts = splitRange(text);
    // A third date makes the range invalid, as does a missing one.
    const isRange = parts.length === 2 && parts.every(isFilterDate);
    return isRange ? undefined : refuse('core.invalidFilterValueBetween', text);
  }
  return isFilterDate(text) ? undefined : refuse('core.invalidFilterValue', text);
});

export const checkFileCount = whenKnown((leaf, text) => {
  if (isOneOf([RANGE, NOT_RANGE], leaf)) {
    const [from = '', to = ''] = splitRange(text);
    const isRange = isWholeNonNegative(from) && isWholeNonNegative(to);
    return isRange ? undefined : refuse('core.invalidFilterValueBetween', text);
  }
  // Only list operators split the text. A trailing comma leaves an empty part, which is refused.
  const values = isOneOf([IN, NOT_IN], leaf) ? text.split(',') : [text];
  return values.every(isWholeNonNegative) ? undefined : refuse('core.invalidFilterValue', text);
});

/**
 * Looks at the raw value, since 0 is a valid amount while `null` and `undefined` are not.
 */
export const checkAmount = whenKnown((leaf) =>
  takesNoValue(leaf) || isDefined(leaf.value) ? undefined : refuse('core.invalidFilterValue', ''),
);

/**
 * Needs no operator, so unlike the other checks it also runs before the operators are loaded.
 */
export const checkExpression = ({ expression }: Leaf) =>
  expression
    ? undefined
    : localize('core.validationErrors.required', {
        fieldLabel: `${localize('pay.masterTaxStartDate')} ${localize('reports.expression')}`,
      });

/**
 * Drops missing words but keeps 0, which a filter by truthiness would lose.
 */
const join = (separator: string, ...words: unknown[]) =>
  words.filter((word) => word !== undefined && word !== null && word !== '').join(separator);

export const describeComparison = (leaf: Leaf) =>
  join(' ', leaf.type_name, getOperator(leaf), takesNoValue(leaf) ? '' : leaf.value);

export const describeOperator = (leaf: Leaf) => join(' ', leaf.type_name, getOperator(leaf));

export const describeExpression = (leaf: Leaf) =>
  join(' ', leaf.type_name, getOperator(leaf), leaf.expression);

export function describeAvailableValue(leaf: Leaf) {
  const operator = leaf.comparison_operators?.find(
    ({ value }) => value === leaf.comparison_operator_value,
  );
  // The values belong to the chosen operator, so it must be found first. Operator "Day" with the
  // value 3, labeled "today", reads "It = Day = today".
  const value = findOptionLabel(operator?.available_values, leaf.value);
  return join(' = ', leaf.type_name, operator?.display_name, value);
}
