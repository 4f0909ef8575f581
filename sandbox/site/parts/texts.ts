import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      notLoaded: 'This couldn’t be loaded',
      awayThisWeek: 'Away this week',
      who: 'People',
      discardChanges: 'Discard changes',
    },
  },
  de: {
    site: {
      notLoaded: 'Das wurde nicht geladen',
      awayThisWeek: 'Diese Woche abwesend',
      who: 'Personen',
      discardChanges: 'Änderungen verwerfen',
    },
  },
  fr: {
    site: {
      notLoaded: 'Le chargement a échoué',
      awayThisWeek: 'Absents cette semaine',
      who: 'Personnes',
      discardChanges: 'Annuler les modifications',
    },
  },
});
