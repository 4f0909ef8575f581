import { localize } from '@tovu/i18n';
import type { FormulaReading } from '../contract/TableApi';
import { type FormulaError, listReferences, parseFormula } from './parseFormula';
import './texts';

/** The fields and metrics that a formula uses, or its first error. */
export function readFormula(text: string): FormulaReading {
  try {
    return { references: listReferences(parseFormula(text)) };
  } catch (error) {
    return { error: describeFormulaError(error as FormulaError), references: [] };
  }
}

/** @param getCaption the name by which the user knows a field or metric. */
export function describeFormulaError(
  { fault, position, piece }: FormulaError,
  getCaption = (uniqueName: string) => uniqueName,
) {
  const name = getCaption(piece);
  return { message: localize(`insights_explorer.formulaErrors.${fault}`, { name }), position };
}
