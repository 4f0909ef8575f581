import { addTexts } from '../../ui/platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../../ui/platform/core/i18n/localize';

/** The same keys, in other words. */
type Translation<English> = {
  [Key in keyof English]: English[Key] extends string ? string : Translation<English[Key]>;
};

/**
 * Adds the texts of a folder in the page's language. Its `texts.ts` calls this as it loads, and each
 * file that looks one up imports that.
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
