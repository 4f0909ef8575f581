import { toPlainText } from '../../../core/numbers/numberUtils';
import type { PivotConditionId } from '../../rules/filterConditions';

type Values = readonly [first: unknown, second?: unknown];

/** The conditions for formatting cells, and their stored formulas. "between" excludes both limits. */
const FORMULA_BUILDERS = {
  equal: (value) => `#value = ${value}`,
  not_equal: (value) => `#value != ${value}`,
  greater: (value) => `#value > ${value}`,
  greater_equal: (value) => `#value >= ${value}`,
  less: (value) => `#value < ${value}`,
  less_equal: (value) => `#value <= ${value}`,
  between: (first, second) => `AND(#value > ${first}, #value < ${second})`,
  is_null: () => 'isNaN(#value)',
} satisfies Partial<Record<PivotConditionId, (first: string, second: string) => string>>;

export type FormatConditionId = keyof typeof FORMULA_BUILDERS;

export const FORMAT_CONDITIONS = Object.keys(FORMULA_BUILDERS) as FormatConditionId[];

/** Missing values are stored as 0. */
const writeValue = (value: unknown) => toPlainText(Number(value) || 0);

export const buildFormula = (condition: FormatConditionId, [first, second]: Values) =>
  FORMULA_BUILDERS[condition](writeValue(first), writeValue(second));

const NUMBER = /-?\d+(\.\d+)?/g;
const ANY = '?';

/** `undefined` if the formula is invalid, or has a form that the popup's conditions don't create. */
export function readConditionFormula(formula: string) {
  if (typeof formula !== 'string') return undefined;
  const shape = formula.replace(NUMBER, ANY);
  const condition = FORMAT_CONDITIONS.find((id) => FORMULA_BUILDERS[id](ANY, ANY) === shape);
  const [first, second] = (formula.match(NUMBER) ?? []).map(Number);
  return condition && { condition, values: [first, second] as const };
}
