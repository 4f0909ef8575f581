/*
 * Registers a few labels in English, German and French, and exports what `addSiteTexts` returns.
 * Importing the module is enough to bring the texts along, as `useWho` does for `site.who`.
 */
import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      notLoaded: 'This couldn’t be loaded',
      awayThisWeek: 'Who’s away this week?',
      who: 'People',
      discardChanges: 'Discard changes',
    },
  },
  de: {
    site: {
      notLoaded: 'Das wurde nicht geladen',
      awayThisWeek: 'Wer fehlt diese Woche?',
      who: 'Personen',
      discardChanges: 'Änderungen verwerfen',
    },
  },
  fr: {
    site: {
      notLoaded: 'Le chargement a échoué',
      awayThisWeek: 'Qui est absent cette semaine ?',
      who: 'Personnes',
      discardChanges: 'Annuler les modifications',
    },
  },
});
