import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: { site: { charts: { title: 'Charts', print: 'Print {title}', printAll: 'Print all' } } },
  de: {
    site: { charts: { title: 'Diagramme', print: '{title} drucken', printAll: 'Alle drucken' } },
  },
  fr: {
    site: { charts: { title: 'Graphiques', print: 'Imprimer {title}', printAll: 'Tout imprimer' } },
  },
});
