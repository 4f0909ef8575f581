import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: { site: { notSaved: 'This wasn’t saved. Try again in a moment.' } },
  de: { site: { notSaved: 'Das wurde nicht gespeichert. Versuchen Sie es gleich noch einmal.' } },
  fr: { site: { notSaved: 'Ceci n’a pas été enregistré. Réessayez dans un instant.' } },
});
