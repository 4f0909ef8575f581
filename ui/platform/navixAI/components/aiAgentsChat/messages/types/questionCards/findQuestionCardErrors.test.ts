/*
 * Runs `findQuestionCardErrors` on valid and broken cards, pairing each card with a fragment of
 * each message it expects.
 */
import { expect, test } from 'vitest';
import { findQuestionCardErrors } from './findQuestionCardErrors';

/**
 * Both base cards are valid, so a case fails only through the properties it overrides.
 */
const ASKS = { card_type: 'question', heading: 'H', question: 'Q', question_key: 'k', fields: [] };
const TELLS = { card_type: 'content', content_type: 'detected', heading: 'H', fields: [] };

test.each([
  [ASKS, []],
  [TELLS, []],
  ['x', ['isn’t a record']],
  [{ ...ASKS, heading: 5, question: '' }, ['no "heading"', 'no "question"']],
  [{ ...ASKS, question_key: undefined }, ['no "question_key"']],
  [{ ...ASKS, question_key: undefined, content_type: 'detected' }, ['asks, and has']],
  [{ ...TELLS, content_type: undefined, question: 'Q' }, ['unknown "content_type"', 'shows']],
  [{ ...TELLS, card_type: 'x', fields: {} }, ['no "fields"', 'unknown "card_type"']],
  [{ ...ASKS, fields: [{ field_type: 'radio', label: 'L' }] }, ['3: "L" has no "options"']],
  [
    { ...ASKS, fields: [{ field_type: 'table', label: 'L' }, { field_type: 'table' }] },
    ['a table'],
  ],
])('%j', (card, errors) => {
  // Arrays are compared by length and order, so an extra or misplaced error fails too. The 3 is
  // the position that appears in messages.
  expect(findQuestionCardErrors(card, 3)).toEqual(
    errors.map((error) => expect.stringContaining(error)),
  );
});
