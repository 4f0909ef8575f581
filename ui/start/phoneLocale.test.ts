/*
 * Checks how a language code, or the stored user, leads to one of the supported locales.
 */
import { expect, onTestFinished, test } from 'vitest';
import type { ShellBridge } from '../platform/core/shell/ShellBridge';
import { findPhoneLocale, pickPhoneLocale } from './phoneLocale';

// `es-AR` has no exact match and gets the first locale that starts with `es-`. The hyphen matters:
// `fi-` doesn't match `fil-PH`, so Finnish falls back to English.
test.each([
  ['fr-CA', 'fr-CA'],
  ['PT-br', 'pt-BR'],
  ['de', 'de-DE'],
  ['de-AT', 'de-DE'],
  ['es-AR', 'es-MX'],
  ['fr-BE', 'fr-FR'],
  ['fil', 'fil-PH'],
  ['fi-FI', 'en-US'],
  ['', 'en-US'],
])('a web view in "%s" starts in %s', (language, locale) => {
  expect(pickPhoneLocale(language)).toBe(locale);
});

// An empty stored value and broken JSON both lead to the browser's language.
test.each([
  [JSON.stringify({ user: { locale: { id: 'de-DE' } } }), 'de-DE'],
  [JSON.stringify(''), 'en-US'],
  ['{', 'en-US'],
])('a phone in English that has stored %s about its user starts in %s', async (stored, locale) => {
  window.shellBridge = { secureStore: { get: async () => stored } } as unknown as ShellBridge;
  onTestFinished(() => {
    delete window.shellBridge;
  });
  expect(await findPhoneLocale()).toBe(locale);
});
