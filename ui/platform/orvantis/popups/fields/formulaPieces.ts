import { replaceText } from '../../../core/dom/replaceText';
import type { TableFieldDescription } from '../../contract/TableApi';
import { isCalculated } from '../../rules/measureUtils';

/** The operators and functions of formulas: a button's label, and the text that the button inserts. */
export const FORMULA_SNIPPETS = [
  ['+', '+'],
  ['-', '-'],
  ['×', '*'],
  ['÷', '/'],
  ['^', '^'],
  ['=', '='],
  ['<', '<'],
  ['>', '>'],
  ['≤', '<='],
  ['≥', '>='],
  ['==', '=='],
  ['!=', '!='],
  ['OR', 'or'],
  ['AND', 'and'],
  ['IF', 'if(, , )'],
  ['ABS', 'abs()'],
  ['MIN', 'min(, )'],
  ['MAX', 'max(, )'],
] as const;

/** How a formula refers to a field with its aggregation, or to a calculated metric. */
export const writeReference = (field: TableFieldDescription) =>
  isCalculated(field) ? `"${field.uniqueName}"` : `${field.aggregation}("${field.uniqueName}")`;

/** Replaces the selection with a piece of a formula. The caret moves to the first gap, or to the end. */
export function insertPiece(field: HTMLTextAreaElement, piece: string) {
  const { value, selectionStart: start, selectionEnd: end } = field;
  const inserted = `${piece} `;
  const gap = /\([,)]/.exec(inserted);
  field.focus();
  const caret = start + (gap ? gap.index + 1 : inserted.length);
  replaceText(field, value.slice(0, start) + inserted + value.slice(end), caret);
}
