import type { MetricKey } from '../contract/tableRecords';
import { trimRest } from './aggregate';
import type { Formula, FormulaFunction, FormulaOperator } from './parseFormula';

/** The values that a formula uses. NaN stands for an empty cell. */
export interface FormulaValues {
  readMetric: (metric: MetricKey) => number;
  cell?: number;
}

/** A condition within a formula results in 1 if it is true, otherwise in 0. */
export function evaluateFormula(formula: Formula, values: FormulaValues): number {
  switch (formula.kind) {
    case 'number':
      return formula.value;
    case 'cell':
      return values.cell ?? Number.NaN;
    case 'reference':
      return values.readMetric(formula.metric);
    case 'operation':
      return OPERATIONS[formula.operator](
        evaluateFormula(formula.left, values),
        evaluateFormula(formula.right, values),
      );
    default:
      return FUNCTIONS[formula.name](formula.parts.map((part) => evaluateFormula(part, values)));
  }
}

type Operation = (a: number, b: number) => number;

/** An empty cell adds nothing: employees without overtime have hours, too. Two empty cells stay empty. */
function add(a: number, b: number) {
  if (isEmpty(a)) return b;
  if (isEmpty(b)) return a;
  const sum = a + b;
  const largest = Math.max(Math.abs(a), Math.abs(b));
  if (!sum || !Number.isFinite(sum)) return sum;
  // 8.2 - 8.1 is 0.1: digits beyond the precision of the larger number are rounding errors.
  return trimRest(sum, 10 ** (14 - Math.ceil(Math.log10(largest))));
}

const isEmpty = (value: number) => Number.isNaN(value);
const isTrue = (value: number) => !isEmpty(value) && value !== 0;

/** An empty cell isn't 0, and neither less nor more than anything. */
const compare =
  (isMet: (a: number, b: number) => boolean): Operation =>
  (a, b) =>
    Number(!isEmpty(a) && !isEmpty(b) && isMet(a, b));

const OPERATIONS: Record<FormulaOperator, Operation> = {
  '+': add,
  '-': (a, b) => add(a, -b),
  '*': (a, b) => a * b,
  '/': (a, b) => a / b,
  '^': (a, b) => a ** b,
  '=': compare((a, b) => a === b),
  '!=': compare((a, b) => a !== b),
  '<': compare((a, b) => a < b),
  '>': compare((a, b) => a > b),
  '<=': compare((a, b) => a <= b),
  '>=': compare((a, b) => a >= b),
  and: (a, b) => Number(isTrue(a) && isTrue(b)),
  or: (a, b) => Number(isTrue(a) || isTrue(b)),
};

const pick = (choose: (...values: number[]) => number) => (parts: number[]) => {
  const given = parts.filter((part) => !isEmpty(part));
  return given.length ? choose(...given) : Number.NaN;
};

const FUNCTIONS: Record<FormulaFunction, (parts: number[]) => number> = {
  if: ([condition = Number.NaN, yes = Number.NaN, no = Number.NaN]) =>
    isTrue(condition) ? yes : no,
  abs: ([value = Number.NaN]) => Math.abs(value),
  min: pick(Math.min),
  max: pick(Math.max),
  and: (parts) => Number(parts.every(isTrue)),
  or: (parts) => Number(parts.some(isTrue)),
  isnan: ([value = Number.NaN]) => Number(isEmpty(value)),
};
