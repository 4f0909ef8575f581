/** The locales that the client has texts for; the last two are pseudo-locales. */
export const LOCALES = [
  'en-US',
  'en-AU',
  'en-GB',
  'pt-BR',
  'cs-CZ',
  'da-DK',
  'de-DE',
  'es-MX',
  'es-ES',
  'fr-FR',
  'fr-CA',
  'it-IT',
  'nl-NL',
  'fil-PH',
  'pl-PL',
  'ro-RO',
  'tr-TR',
  'ps-PS',
  'll-LL',
];

/** The page's locale, the browser's locale if the client supports it, or else "en-US". */
export function getPageLocale(
  pageCode = document.documentElement.dataset.lang,
  language = navigator.language,
) {
  if (pageCode) return pageCode;
  return LOCALES.find((code) => code.toLowerCase() === language?.toLowerCase()) ?? 'en-US';
}
