/** The locales that the client has texts for, the two pseudo-locales last. */
export const LOCALES = [
  { code: 'en-US' },
  { code: 'en-AU' },
  { code: 'en-GB' },
  { code: 'pt-BR' },
  { code: 'cs-CZ' },
  { code: 'da-DK' },
  { code: 'de-DE' },
  { code: 'es-MX' },
  { code: 'es-ES' },
  { code: 'fr-FR' },
  { code: 'fr-CA' },
  { code: 'it-IT' },
  { code: 'nl-NL' },
  { code: 'fil-PH' },
  { code: 'pl-PL' },
  { code: 'ro-RO' },
  { code: 'tr-TR' },
  { code: 'ps-PS' },
  { code: 'll-LL' },
];

/** The page's own locale, else the web view's when we know it, else "en-US". */
export function getPageLocale(
  pageCode = document.documentElement.dataset.lang,
  language = navigator.language,
) {
  if (pageCode) return pageCode;
  const known = LOCALES.find(({ code }) => code.toLowerCase() === language?.toLowerCase());
  return known?.code ?? 'en-US';
}
