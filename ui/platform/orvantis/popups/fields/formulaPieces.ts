import { replaceText } from '../../../core/dom/replaceText';
import type { TableFieldDescription } from '../../contract/TableApi';
import { isCalculated } from '../../rules/measureUtils';

/** What can stand between fields: the button's label, and what it writes. */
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

/** A field by its aggregation, or another metric with a formula. */
export const writeReference = (field: TableFieldDescription) =>
  isCalculated(field) ? `"${field.uniqueName}"` : `${field.aggregation}("${field.uniqueName}")`;

/** Writes a piece in place of the selection. The caret then stands in its first gap, else behind it. */
export function insertPiece(field: HTMLTextAreaElement, piece: string) {
  const { value, selectionStart: start, selectionEnd: end } = field;
  const inserted = `${piece} `;
  const gap = /\([,)]/.exec(inserted);
  field.focus();
  const caret = start + (gap ? gap.index + 1 : inserted.length);
  replaceText(field, value.slice(0, start) + inserted + value.slice(end), caret);
}
