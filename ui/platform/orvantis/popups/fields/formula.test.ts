/*
 * Checks which formulas can be stored, with which message and position the others are refused, and
 * how pieces are inserted into a text field. The calculated metrics added at the top are shared by
 * the tests of `checkFormula`.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { createTestTable } from '../../table/createTestTable';
import { checkFormula } from './checkFormula';
import { FORMULA_SNIPPETS, insertPiece } from './formulaPieces';

const table = createTestTable();
const add = (uniqueName: string, formula: string) =>
  table.addCalculatedMeasure({ uniqueName, formula, caption: `My ${uniqueName}` });
// First leads to Third through Second, while Loop and Pool refer to each other.
add('First', 'sum("Hours") + "Second"');
add('Second', '"Third" * 2');
add('Third', 'sum("Gone")');
add('Loop', '"Pool"');
add('Pool', '"Loop"');

// Each formula is checked as that of Third. First uses Third indirectly, so the error stands at
// `"First"`, behind 15 characters.
test.each([
  ['', 0, 'A formula needs at least one field.'],
  [' 1e3 ', 5, 'A formula needs at least one field.'],
  ['1,5', 1, '“,” can’t be used here.'],
  ['sum("Hours") /', 14, 'The formula isn’t complete.'],
  ['1 + "Third"', 4, 'This formula refers back to itself through “My Third”.'],
  ['sum("Hours") + "First"', 15, 'This formula refers back to itself through “My First”.'],
])('%o is refused at %i', (formula, position, message) => {
  expect(checkFormula(formula, table, 'Third').error).toEqual({ message, position });
});

test.each([
  ['sum("Hours") / 2', undefined],
  ['"First" + "Loop"', undefined],
  ['sum("Gone") + 1', '“Gone” is no longer in the report, so the cells stay empty.'],
  [
    'sum("Gone") / "Away"',
    'These are no longer in the report, so the cells stay empty: Gone, Away.',
  ],
])('%o can be stored', (formula, warning) => {
  // Without a metric's name nothing counts as circular, and the search still ends although Loop
  // and Pool form a circle.
  expect(checkFormula(formula, table)).toEqual({ warning });
});

test('pieces replace the selection, leave the caret in their first gap, and can be undone', async () => {
  const field = document.body.appendChild(document.createElement('textarea'));
  field.focus();
  await userEvent.keyboard('2 * 3');
  field.setSelectionRange(4, 5);
  const [, condition = ''] = FORMULA_SNIPPETS.find(([label]) => label === 'IF') ?? [];
  insertPiece(field, condition);
  // The caret is behind `2 * if(`, so at 7. The next piece adds 13 characters with its space,
  // which makes 20.
  expect([field.value, field.selectionStart]).toEqual(['2 * if(, , ) ', 7]);
  insertPiece(field, 'sum("Hours")');
  expect([field.value, field.selectionStart]).toEqual(['2 * if(sum("Hours") , , ) ', 20]);
  document.execCommand('undo');
  document.execCommand('undo');
  expect(field.value).toBe('2 * 3');
  field.remove();
});
