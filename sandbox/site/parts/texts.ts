import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      notLoaded: 'This didn’t load',
      discardChanges: 'Discard changes',
    },
  },
  de: {
    site: {
      notLoaded: 'Das wurde nicht geladen',
      discardChanges: 'Änderungen verwerfen',
    },
  },
  fr: {
    site: {
      notLoaded: 'Le chargement a échoué',
      discardChanges: 'Annuler les modifications',
    },
  },
});
