import { addTranslations } from '../platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../platform/core/i18n/localize';

/** The texts of the start-up screens, by locale. */
const startScreens = import.meta.glob<Texts>('../../resources/lang/*.json', { import: 'default' });
/** By language: those of the English texts that people see most. */
const translations = import.meta.glob<Texts>('./phoneLang/*.json', { import: 'default' });

/** Adds what the app's own pages say in the page's language; the rest stays English. */
export async function addPhoneTexts() {
  const [language] = PAGE_LOCALE.split('-');
  const parts = await Promise.all([
    startScreens[`../../resources/lang/${PAGE_LOCALE}.json`]?.(),
    translations[`./phoneLang/${language}.json`]?.(),
  ]);
  for (const texts of parts) if (texts) addTranslations(texts);
}
