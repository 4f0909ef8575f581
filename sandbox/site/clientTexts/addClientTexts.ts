import { addTranslations } from '../../../ui/platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../../../ui/platform/core/i18n/localize';

const languages: Record<string, () => Promise<{ texts: Texts }>> = {
  de: () => import('./de'),
  fr: () => import('./fr'),
};

/** Translates what people meet of the client, which brings its texts in English, into their language. */
export async function addClientTexts() {
  const load = languages[PAGE_LOCALE.slice(0, 2)];
  if (load) addTranslations((await load()).texts);
}
