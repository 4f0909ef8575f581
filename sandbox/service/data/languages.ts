import type { Request } from 'express';

export type Language = 'en' | 'de' | 'fr';

/** A text that people read, in each language that the sandbox speaks. */
export type Text = Record<Language, string>;
export const text = (en: string, de: string, fr: string): Text => ({ en, de, fr });

export function languageOf(request: Request): Language {
  return (request.acceptsLanguages('en', 'de', 'fr') || 'en') as Language;
}
