/*
 * Runs the three failure handlers of `ServerErrorHandlerClass` against real failures from
 * `createFailure` or bare response bodies. The dialogs are observed through spies on the shared
 * `messagePort`: a test takes the content that a handler passed to the port and renders it itself.
 * The tests make a new handler each time, since an instance remembers its open warning and whether
 * the outage is known.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { messagePort } from './messagePort';
import { ServerErrorHandlerClass } from './ServerErrorHandler';
import type { ServerFailure } from './serverMessages';
import { createFailure } from './transport';

// `messagePort` is shared by all tests. Without this, `mock.calls[0]` could still be the call of
// an earlier case.
afterEach(() => void vi.restoreAllMocks());

const failure = (body: unknown, headers?: HeadersInit) =>
  createFailure({
    status: 500,
    statusText: 'Oops',
    text: JSON.stringify(body),
    headers: new Headers(headers),
  });

/**
 * Details such as the status follow this sentence without a space in the expected texts, because
 * `textContent` joins neighbouring elements directly.
 */
const general = 'Something went wrong on our side. Try again in a moment.';

test.each<[string, ServerFailure, string]>([
  [
    'the texts of people’s messages, without markup',
    failure({ user_messages: [{ severity: 'ERROR', text: 'Too <b>late</b> &amp; gone' }] }),
    'Too late & gone',
  ],
  [
    'an error with its key',
    failure({ errors: [{ key: 'E1', message: 'Too late' }] }),
    '[E1] Too late',
  ],
  ['plain texts', failure({ errors: ['Too late', 'Too short'] }), 'Too late Too short'],
  ['one plain text', failure({ user_messages: 'Too late' }), 'Too late'],
  [
    'only what says something',
    failure({ errors: [{ key: 'E1' }, null, { message: 'Too late' }] }),
    'Too late',
  ],
  [
    'something where nothing does',
    failure({ errors: [{ key: 'E1' }] }),
    `${general}code: 500 Oops`,
  ],
  ['a body that is given alone', { errors: [{ message: 'Too late' }] }, 'Too late'],
  ['the request id', failure({ errors: [] }, { RequestId: 'r1' }), `${general}request id:r1`],
  ['else the status', failure({ errors: [] }), `${general}code: 500 Oops`],
  ['something in any case', failure(null), general],
  ['something for an empty list', failure({ user_messages: [], errors: [] }), general],
])('the dialog shows %s', async (_name, failed, text) => {
  const error = vi.spyOn(messagePort, 'error');
  // The caller gets the very same failure object, not a copy or a converted error.
  await expect(new ServerErrorHandlerClass().handler(failed)).rejects.toBe(failed);
  // The handler calls the port before it returns its rejected promise, so the call is already
  // recorded here.
  const { container } = await render(error.mock.calls[0]?.[0].content);
  expect(container.textContent?.trim()).toBe(text);
});

test('people’s messages carry the icon of their severity', async () => {
  const error = vi.spyOn(messagePort, 'error');
  const user_messages = [{ severity: 'WARN' as const, text: 'Late' }];
  await new ServerErrorHandlerClass().handler({ user_messages }).catch(() => {});
  const { container } = await render(error.mock.calls[0]?.[0].content);
  expect(container.querySelector('.error-item > .msg-warn-icon')).not.toBeNull();
});

// With `user_messages`, the severity sorts them: ERROR goes to the errors, WARN to the warnings,
// INFO to neither, and `errors` is ignored. Entries without a message are dropped, and `key` is
// the position in the result, so "E1" becomes "0".
test.each([
  [
    {
      user_messages: [
        { severity: 'WARN', text: 'Late' },
        { severity: 'ERROR', text: 'No', details: 'd' },
        { severity: 'INFO', text: 'Hm' },
      ],
      errors: [{ message: 'not read' }],
    },
    [{ key: '0', message: 'No', template: 'No', details: 'd' }],
    [{ key: '0', message: 'Late', template: 'Late' }],
  ],
  [
    { errors: [{ key: 'E1', message: 'No' }], warnings: [{ message: 'Late' }] },
    [{ key: '0', message: 'No', template: 'No' }],
    [{ key: '0', message: 'Late', template: 'Late' }],
  ],
  [
    { errors: ['No', { key: 'E1' }], warnings: null },
    [{ key: '0', message: 'No', template: 'No' }],
    [],
  ],
  ['not a record', [], []],
])('raw errors of %j', async (response, errors, warnings) => {
  await expect(new ServerErrorHandlerClass().rawErrorsHandler(failure(response))).rejects.toEqual({
    status: 500,
    response,
    errors,
    warnings,
    errorType: 'BASIC_SERVER_ERROR',
  });
});

// The same handler goes through four outages. The second finds the first warning still open, so
// the count stays at 1; the third comes after closing and makes it 2; the fourth fails to show and
// makes it 3.
test('a warning that is still open is not shown anew; one that did not come is no warning', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const closed = Promise.withResolvers();
  const warning = vi.spyOn(messagePort, 'warning').mockReturnValueOnce(closed.promise);
  const roads = new ServerErrorHandlerClass();
  const fail = async () => {
    await expect(roads.offlineHandler()).rejects.toMatchObject({ errors: [{ key: 0 }] });
    // Lets the handler's pending promise steps finish, so that a warning that has closed or failed
    // is forgotten before the next outage.
    await new Promise((resolve) => setTimeout(resolve));
    return warning.mock.calls.length;
  };
  expect([await fail(), await fail()]).toEqual([1, 1]);
  closed.resolve(undefined);
  await new Promise((resolve) => setTimeout(resolve));
  expect([await fail(), roads.isOutageKnown]).toEqual([2, true]);
  // A dialog that fails to load is logged, and the outage counts as unknown again.
  warning.mockRejectedValueOnce(new Error('not loaded'));
  expect([await fail(), roads.isOutageKnown]).toEqual([3, false]);
  expect(log).toHaveBeenCalledTimes(1);
});
