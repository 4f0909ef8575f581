/*
 * Checks that an error code's message is looked up in the global texts at the moment it is read,
 * so texts that are replaced later still take effect.
 */
import { afterEach, expect, test } from 'vitest';
import { PAGE_LOCALE } from '../core/i18n/localize';
import { ERROR_CODE, ERROR_MESSAGES } from './LibraryConstants';

const texts = globalThis.__locales;
// Puts the shared texts back, because the test replaces the global object itself.
afterEach(() => {
  globalThis.__locales = texts;
});

test('the message of a code is that of the current texts', () => {
  const { INVALID_EMAIL, INVALID_FORMAT, INPUT_GROUP_LIST_DUPLICATION } = ERROR_CODE;
  expect(ERROR_MESSAGES[ERROR_CODE.REQUIRED]).toBe('{fieldLabel} is required.');
  expect(ERROR_MESSAGES[INVALID_EMAIL]).toBe(ERROR_MESSAGES[INVALID_FORMAT]);
  expect(ERROR_MESSAGES[INPUT_GROUP_LIST_DUPLICATION]).toBeUndefined();

  const required = '{fieldLabel} fehlt.';
  globalThis.__locales = { [PAGE_LOCALE]: { core: { validationErrors: { required } } } };
  expect(ERROR_MESSAGES['field required']).toBe(required);
});
