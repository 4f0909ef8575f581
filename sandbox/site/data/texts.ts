/*
 * Passes `addSiteTexts` the messages for saves and jobs with an unclear result, under the same
 * keys in English, German and French.
 */
import { addSiteTexts } from '../addSiteTexts';

/**
 * `SiteService.confirm` looks up `site.notSaved` by this path as a string, so a renamed key must
 * change there and in all three languages.
 */
export const texts = addSiteTexts({
  en: {
    site: {
      notSaved: 'This wasn’t saved. Try again in a moment.',
      jobUnanswered:
        'The service didn’t answer, so this may already be running. You can safely start it again: it won’t run twice.',
    },
  },
  de: {
    site: {
      notSaved: 'Das wurde nicht gespeichert. Versuchen Sie es gleich noch einmal.',
      jobUnanswered:
        'Der Dienst hat nicht geantwortet, die Arbeit läuft also vielleicht schon. Starten Sie sie noch einmal, um das zu sehen: Sie wird nicht doppelt getan.',
    },
  },
  fr: {
    site: {
      notSaved: 'Ceci n’a pas été enregistré. Réessayez dans un instant.',
      jobUnanswered:
        'Le service n’a pas répondu : le travail a peut-être commencé. Relancez-le pour le voir, il ne sera pas fait deux fois.',
    },
  },
});
