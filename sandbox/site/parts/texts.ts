import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      notLoaded: 'This didn’t load',
      who: 'Who is it for?',
      discardChanges: 'Discard changes',
    },
  },
  de: {
    site: {
      notLoaded: 'Das wurde nicht geladen',
      who: 'Für wen?',
      discardChanges: 'Änderungen verwerfen',
    },
  },
  fr: {
    site: {
      notLoaded: 'Le chargement a échoué',
      who: 'Pour qui\u00a0?',
      discardChanges: 'Annuler les modifications',
    },
  },
});
