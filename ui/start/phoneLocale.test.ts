import { expect, test } from 'vitest';
import { pickPhoneLocale } from './phoneLocale';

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
