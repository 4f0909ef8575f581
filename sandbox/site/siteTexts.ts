import { addTranslations } from '../../ui/platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../../ui/platform/core/i18n/localize';

const languages: Record<string, () => Promise<{ texts: Texts }>> = {
  de: () => import('./texts/de'),
  fr: () => import('./texts/fr'),
};

/**
 * Adds the site's texts in the user's language alone. They come before those of the client, which is
 * written in English and keeps what it finds.
 */
export async function addSiteTexts() {
  const load = languages[PAGE_LOCALE.slice(0, 2)] ?? (() => import('./texts/en'));
  const { texts } = await load();
  addTranslations(texts);
}
