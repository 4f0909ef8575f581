import { PAGE_LOCALE, type Texts } from './localize';

/**
 * Adds the texts of a folder. The folder's `texts.ts` calls this when it loads, and each file that looks up a
 * text imports `texts.ts`, so that texts load together with their code. Texts that are already there stay.
 * They are English in the sources; the build replaces them with those of the page's language.
 */
export function addTexts(texts: Texts) {
  globalThis.__locales ??= {};
  const table = globalThis.__locales[PAGE_LOCALE] ?? {};
  globalThis.__locales[PAGE_LOCALE] = mergeTexts(table, texts);
  return texts;
}

/** Adds the incoming texts that the table lacks or has as empty texts. */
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
