import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      notLoaded: 'This couldn’t be loaded',
      who: 'People',
      discardChanges: 'Discard changes',
    },
  },
  de: {
    site: {
      notLoaded: 'Das wurde nicht geladen',
      who: 'Personen',
      discardChanges: 'Änderungen verwerfen',
    },
  },
  fr: {
    site: {
      notLoaded: 'Le chargement a échoué',
      who: 'Personnes',
      discardChanges: 'Annuler les modifications',
    },
  },
});
