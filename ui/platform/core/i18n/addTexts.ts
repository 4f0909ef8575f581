import { PAGE_LOCALE, type Texts } from './localize';
import { pseudoTexts } from './pseudoTexts';

/**
 * Adds the English texts of a folder. Its `texts.ts` calls this as it loads, and each file that looks
 * one up imports that, so that texts travel with their code. What an earlier part brought stays.
 * A page in a language without a translation reads them in English.
 */
export function addTexts(texts: Texts) {
  for (const locale of new Set(['en-US', PAGE_LOCALE])) {
    mergeTexts(getTable(locale), pseudoTexts(texts, locale));
  }
  return texts;
}

/** Adds texts in the page's own language, which take the place of the English ones. */
export function addTranslations(texts: Texts) {
  const table = getTable(PAGE_LOCALE);
  const english = mergeTexts({}, table);
  Object.assign(table, mergeTexts(mergeTexts({}, texts), english));
}

function getTable(locale: string) {
  globalThis.__locales ??= {};
  globalThis.__locales[locale] ??= {};
  return globalThis.__locales[locale];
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
