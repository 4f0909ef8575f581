/*
 * Hands the assistant page's title to addSiteTexts in three languages on import.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: { site: { assistant: { title: 'Assistant' } } },
  de: { site: { assistant: { title: 'Assistent' } } },
  fr: { site: { assistant: { title: 'Assistant' } } },
});
