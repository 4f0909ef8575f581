import { PAGE_LOCALE, type Texts } from './localize';

/**
 * Adds the texts of a folder. Its `texts.ts` calls this as it loads, and each file that looks one up
 * imports that, so that texts travel with their code. What an earlier part brought stays.
 * They are English here; the build puts those of the page's language in their place.
 */
export function addTexts(texts: Texts) {
  globalThis.__locales ??= {};
  const table = globalThis.__locales[PAGE_LOCALE] ?? {};
  globalThis.__locales[PAGE_LOCALE] = mergeTexts(table, texts);
  return texts;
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
