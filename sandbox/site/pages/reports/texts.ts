import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      charts: {
        title: 'Charts',
        type: 'Chart type: {title}',
        print: 'Print {title}',
        printAll: 'Print all',
      },
      library: { title: 'Library' },
    },
  },
  de: {
    site: {
      charts: {
        title: 'Diagramme',
        type: 'Diagrammart: {title}',
        print: '{title} drucken',
        printAll: 'Alle drucken',
      },
      library: { title: 'Bibliothek' },
    },
  },
  fr: {
    site: {
      charts: {
        title: 'Graphiques',
        type: 'Type de graphique\u00a0: {title}',
        print: 'Imprimer {title}',
        printAll: 'Tout imprimer',
      },
      library: { title: 'Bibliothèque' },
    },
  },
});
