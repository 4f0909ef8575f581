import type { Request } from 'express';

export type Language = 'en' | 'de' | 'fr';

/** A text in the three languages that the simulated service speaks. */
export type Text = Record<Language, string>;
export const text = (en: string, de: string, fr: string): Text => ({ en, de, fr });

/** Translates an English text if it is one of `texts`. Others were written by users, and stay as they are. */
export const translateKnown = (texts: readonly Text[], english: string, language: Language) =>
  texts.find(({ en }) => en === english)?.[language] ?? english;

/** Replaces each `Text` in a value, at any depth, with its text in one language. */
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

/** The language of the service's own texts for users with this locale. */
export function languageOfLocale(id: string): Language {
  const language = id.slice(0, 2);
  return language === 'de' || language === 'fr' ? language : 'en';
}
