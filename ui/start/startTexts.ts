import { mergeTexts } from '../platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../platform/core/i18n/localize';

const files = import.meta.glob<Texts>('../../resources/lang/*.json', { import: 'default' });

/** Adds the texts of the start-up screens, in the page's language only. */
export async function addStartTexts() {
  const texts = await files[`../../resources/lang/${PAGE_LOCALE}.json`]?.();
  globalThis.__locales ??= {};
  globalThis.__locales[PAGE_LOCALE] = mergeTexts(
    globalThis.__locales[PAGE_LOCALE] ?? {},
    texts ?? {},
  );
}
