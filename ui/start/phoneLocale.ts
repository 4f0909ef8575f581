/**
 * The locales that the start-up screens are translated into: one file each under "resources/lang".
 * The first of a language serves the countries that have none of their own.
 */
export const PHONE_LOCALES = [
  'en-US',
  'en-GB',
  'cs-CZ',
  'da-DK',
  'de-DE',
  'es-MX',
  'es-ES',
  'fil-PH',
  'fr-FR',
  'fr-CA',
  'it-IT',
  'nl-NL',
  'pl-PL',
  'pt-BR',
  'ro-RO',
  'tr-TR',
];

/** The locale that fits a web view's language best. */
export function pickPhoneLocale(language: string) {
  const wanted = language.toLowerCase();
  const sameLanguage = `${wanted.split('-')[0]}-`;
  return (
    PHONE_LOCALES.find((locale) => locale.toLowerCase() === wanted) ??
    PHONE_LOCALES.find((locale) => locale.startsWith(sameLanguage)) ??
    'en-US'
  );
}

/** Marks the page, which is what all texts go by. */
export function setPhoneLocale() {
  const locale = pickPhoneLocale(navigator.language);
  document.documentElement.lang = locale;
  document.documentElement.dataset.lang = locale;
}
