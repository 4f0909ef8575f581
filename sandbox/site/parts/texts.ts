import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      notLoaded: 'This didn’t load',
      discardChanges: 'Discard changes',
      list: {
        pages: 'Pages of the list',
        range: '{from} to {to} of {all}',
        previous: 'Previous page',
        next: 'Next page',
      },
    },
  },
  de: {
    site: {
      notLoaded: 'Das wurde nicht geladen',
      discardChanges: 'Änderungen verwerfen',
      list: {
        pages: 'Seiten der Liste',
        range: '{from} bis {to} von {all}',
        previous: 'Vorige Seite',
        next: 'Nächste Seite',
      },
    },
  },
  fr: {
    site: {
      notLoaded: 'Le chargement a échoué',
      discardChanges: 'Annuler les modifications',
      list: {
        pages: 'Pages de la liste',
        range: '{from} à {to} sur {all}',
        previous: 'Page précédente',
        next: 'Page suivante',
      },
    },
  },
});
