const DEFAULT_LOCALE = 'en-US';

/** Where the service explains the assistant, in the languages that it does so in. */
const LANDING_PAGES: Readonly<Record<string, string>> = {
  [DEFAULT_LOCALE]: '/ta/documentation/en-US/assistant',
  'fr-FR': '/ta/documentation/fr-FR/assistant',
  'es-MX': '/ta/documentation/es-MX/assistant',
  'de-DE': '/ta/documentation/de-DE/assistant',
};

export const getDisclaimerLink = (locale: string) =>
  LANDING_PAGES[locale] ?? LANDING_PAGES[DEFAULT_LOCALE];
