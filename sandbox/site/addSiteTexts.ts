import { addTexts } from '../../ui/platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../../ui/platform/core/i18n/localize';

/** The same keys as in English, with texts in another language. */
type Translation<English> = {
  [Key in keyof English]: English[Key] extends string ? string : Translation<English[Key]>;
};

/**
 * Adds a folder's texts in the page's language. The folder's `texts.ts` calls this function when it is
 * loaded, so each file that uses these texts imports `texts.ts`.
 */
export function addSiteTexts<English extends Texts>(texts: {
  en: English;
  de: NoInfer<Translation<English>>;
  fr: NoInfer<Translation<English>>;
}) {
  const language = PAGE_LOCALE.slice(0, 2);
  addTexts(language === 'de' || language === 'fr' ? texts[language] : texts.en);
  return texts;
}
