import type { Request } from 'express';

export type Language = 'en' | 'de' | 'fr';

/** A text that people read, in each language that the sandbox speaks. */
export type Text = Record<Language, string>;
export const text = (en: string, de: string, fr: string): Text => ({ en, de, fr });

export function languageOf(request: Request): Language {
  return (request.acceptsLanguages('en', 'de', 'fr') || 'en') as Language;
}

/** What the service itself speaks with people of a country. */
export function languageOfLocale(id: string): Language {
  const language = id.slice(0, 2);
  return language === 'de' || language === 'fr' ? language : 'en';
}
