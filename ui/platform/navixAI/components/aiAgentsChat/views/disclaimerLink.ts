const DEFAULT_LOCALE = 'en-US';

/** Where the service explains the assistant, in the languages that it does so in. */
const LANDING_PAGES: Readonly<Record<string, string>> = {
  [DEFAULT_LOCALE]: '/ta/documentation/assistant?locale=en-US',
  'fr-FR': '/ta/documentation/assistant?locale=fr-FR',
  'es-MX': '/ta/documentation/assistant?locale=es-MX',
  'de-DE': '/ta/documentation/assistant?locale=de-DE',
};

export const getDisclaimerLink = (locale: string) =>
  LANDING_PAGES[locale] ?? LANDING_PAGES[DEFAULT_LOCALE];
