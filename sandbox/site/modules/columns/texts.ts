/*
 * Registers the labels of the column settings and the presence board under `site.columns` in three
 * languages.
 */
import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: { site: { columns: { alsoShow: 'Show as well', isIn: 'In', isOut: 'Out' } } },
  de: { site: { columns: { alsoShow: 'Außerdem zeigen', isIn: 'Da', isOut: 'Nicht da' } } },
  fr: { site: { columns: { alsoShow: 'Afficher aussi', isIn: 'Présent', isOut: 'Absent' } } },
});
