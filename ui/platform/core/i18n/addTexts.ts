import { PAGE_LOCALE, type Texts } from './localize';
import { pseudoTexts } from './pseudoTexts';

/**
 * Adds the English texts of a part of the client. What an earlier part brought stays.
 * A page in a language without a translation reads them in English.
 */
export function addTexts(...parts: Texts[]) {
  for (const locale of new Set(['en-US', PAGE_LOCALE])) {
    addTo(
      locale,
      parts.map((texts) => pseudoTexts(texts, locale)),
    );
  }
}

/** Adds texts in the page's own language. They have to come before the English ones of their keys. */
export function addTranslations(...parts: Texts[]) {
  addTo(PAGE_LOCALE, parts);
}

function addTo(locale: string, parts: readonly Texts[]) {
  globalThis.__locales ??= {};
  for (const texts of parts) mergeTexts(globalThis.__locales, { [locale]: texts });
}

/** Fills what the table lacks; an empty text counts as lacking. */
export function mergeTexts(table: Texts, incoming: Texts) {
  for (const [key, value] of Object.entries(incoming)) {
    const existing = table[key];
    if (!existing) {
      table[key] = isRecord(value) ? mergeTexts({}, value) : value;
    } else if (isRecord(value) && isRecord(existing)) {
      mergeTexts(existing, value);
    }
  }
  return table;
}

function isRecord(value: Texts[string] | undefined): value is Texts {
  return typeof value === 'object' && !Array.isArray(value);
}
