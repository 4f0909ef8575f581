import type { Request } from 'express';

export type Language = 'en' | 'de' | 'fr';

/** A text that people read, in each language that the sandbox speaks. */
export type Text = Record<Language, string>;
export const text = (en: string, de: string, fr: string): Text => ({ en, de, fr });

/** A record as it is in one language: each text in it, however deep, becomes what it says there. */
export function speak(value: string | Text, language: Language): string;
export function speak(value: unknown, language: Language): unknown;
export function speak(value: unknown, language: Language): unknown {
  if (Array.isArray(value)) return value.map((item) => speak(item, language));
  if (typeof value !== 'object' || value === null) return value;
  if ('en' in value && 'de' in value) return Reflect.get(value, language);
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [name, speak(part, language)]),
  );
}

export function languageOf(request: Request): Language {
  return (request.acceptsLanguages('en', 'de', 'fr') || 'en') as Language;
}

/** What the service itself speaks with people of a country. */
export function languageOfLocale(id: string): Language {
  const language = id.slice(0, 2);
  return language === 'de' || language === 'fr' ? language : 'en';
}
