import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: { site: { columns: { alsoShow: 'Show as well' } } },
  de: { site: { columns: { alsoShow: 'Außerdem zeigen' } } },
  fr: { site: { columns: { alsoShow: 'Afficher aussi' } } },
});
