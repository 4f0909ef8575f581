/*
 * Checks the reasons that `explainFailure` gives for response bodies converted by
 * `toRawServerError`.
 */
import { expect, test } from 'vitest';
import { explainFailure } from './explainFailure';
import { toRawServerError } from './serverMessages';
import type { RequestFailure } from './transport';

// Tags vanish and entities are decoded in `user_messages` only. In `errors`, a "<" stays as
// written, and an empty list yields the caller's own sentence.
test.each([
  [
    'a message to users is read as markup',
    {
      user_messages: [
        { severity: 'ERROR', text: 'At <b>most</b> 8 &lt; 9<img src=x onerror=alert(1)>' },
      ],
    },
    ['At most 8 < 9'],
  ],
  [
    'any other is taken as it is',
    { errors: [{ message: 'Minutes <b are refused' }] },
    ['Minutes <b are refused'],
  ],
  ['without a message the caller explains', { errors: [] }, ['It can’t be saved.']],
])('%s', (_name, responseJSON, reasons) => {
  const failure = toRawServerError({ status: 422, responseJSON } as RequestFailure);
  expect(explainFailure(failure, 'It can’t be saved.')).toEqual(reasons);
});
