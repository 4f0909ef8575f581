import type { PivotCondition } from '../contract/tableRecords';
import { evaluateFormula } from './evaluateFormula';
import { type Formula, FormulaError, parseFormula } from './parseFormula';

/**
 * Finds the colours of a cell by its metric and value, NaN if it is empty. Of several conditions that
 * it meets, the last counts; one that can't be read is met by none.
 */
export function readCellConditions(conditions: readonly PivotCondition[]) {
  const readable = conditions
    .flatMap(({ formula, measure, format }) => {
      const parsed = tryToParse(formula);
      return parsed ? [{ formula: parsed, measure, format }] : [];
    })
    .reverse();
  const readMetric = () => Number.NaN;
  return (uniqueName: string, cell: number) =>
    readable.find(
      ({ formula, measure }) =>
        (!measure || measure === uniqueName) &&
        evaluateFormula(formula, { readMetric, cell }) === 1,
    )?.format;
}

function tryToParse(formula: string): Formula | undefined {
  try {
    return parseFormula(formula);
  } catch (error) {
    if (error instanceof FormulaError) return undefined;
    throw error;
  }
}
