import type { MetricKey, PivotCondition } from '../contract/tableRecords';
import { isSameMetric } from '../rules/measureUtils';
import { evaluateFormula } from './evaluateFormula';
import { type Formula, FormulaError, parseFormula } from './parseFormula';

/**
 * Returns a function that finds the format of a cell by its metric and value (NaN if the cell is empty). If
 * the cell meets several conditions, the last one applies. Conditions with invalid formulas are ignored.
 */
export function readCellConditions(conditions: readonly PivotCondition[]) {
  const readable = conditions
    .flatMap((condition) => {
      const parsed = tryToParse(condition.formula);
      return parsed ? [{ condition, formula: parsed }] : [];
    })
    .reverse();
  const readMetric = () => Number.NaN;
  return (metric: MetricKey, cell: number) =>
    readable.find(
      ({ condition, formula }) =>
        isAbout(condition, metric) && evaluateFormula(formula, { readMetric, cell }) === 1,
    )?.condition.format;
}

const isAbout = ({ measure, aggregation }: PivotCondition, metric: MetricKey) =>
  !measure ||
  (aggregation
    ? isSameMetric(metric, { uniqueName: measure, aggregation })
    : measure === metric.uniqueName);

function tryToParse(formula: string): Formula | undefined {
  try {
    return parseFormula(formula);
  } catch (error) {
    if (error instanceof FormulaError) return undefined;
    throw error;
  }
}
