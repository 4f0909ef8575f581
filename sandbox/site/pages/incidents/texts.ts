/*
 * Registers the page title and the button label for incidents in three languages.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: { site: { incidents: { title: 'Incidents', close: 'Close incidents' } } },
  de: { site: { incidents: { title: 'Vorfälle', close: 'Vorfälle abschließen' } } },
  fr: { site: { incidents: { title: 'Incidents', close: 'Clore les incidents' } } },
});
