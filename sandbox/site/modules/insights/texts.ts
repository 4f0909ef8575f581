/*
 * Registers the wording of the growth page and of the popup for time off, both under
 * `site.insights`, in English, German and French. The two components import this module for its
 * effect, so the texts are registered before either of them renders.
 */
import { addSiteTexts } from '../../addSiteTexts';

/**
 * The subtitle gets `{name}` and `{company}` from the page, so translations must keep both names.
 * `timeOff.title` is both the popup's heading and the label of the quick action, and has to make
 * sense in either place.
 */
export const texts = addSiteTexts({
  en: {
    site: {
      insights: {
        title: 'Company growth',
        subtitle: '{name}, here’s how {company} has grown.',
        year: 'Year',
        people: 'People at year’s end',
        joined: 'Joined',
        left: 'Left',
        timeOff: {
          title: 'Request time off',
          kind: 'Type',
          from: 'First day',
          to: 'Last day',
          send: 'Send request',
          close: 'Close',
          sent: 'Your request was sent.',
        },
      },
    },
  },
  de: {
    site: {
      insights: {
        title: 'Firmenwachstum',
        subtitle: '{name}, so ist {company} gewachsen.',
        year: 'Jahr',
        people: 'Personen am Jahresende',
        joined: 'Eintritte',
        left: 'Austritte',
        timeOff: {
          title: 'Urlaub beantragen',
          kind: 'Art',
          from: 'Erster Tag',
          to: 'Letzter Tag',
          send: 'Antrag senden',
          close: 'Schließen',
          sent: 'Der Antrag ist gesendet.',
        },
      },
    },
  },
  fr: {
    site: {
      insights: {
        title: 'Croissance de l’entreprise',
        subtitle: '{name}, voici comment {company} a grandi.',
        year: 'Année',
        people: 'Personnes en fin d’année',
        joined: 'Arrivées',
        left: 'Départs',
        timeOff: {
          title: 'Demander un congé',
          kind: 'Type',
          from: 'Premier jour',
          to: 'Dernier jour',
          send: 'Envoyer la demande',
          close: 'Fermer',
          sent: 'La demande est envoyée.',
        },
      },
    },
  },
});
