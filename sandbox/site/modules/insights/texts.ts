import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      insights: {
        title: 'Insights',
        subtitle: '{name}, here’s how {company} has grown.',
        year: 'Year',
        people: 'People at the end of the year',
        joined: 'New that year',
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
        title: 'Auswertungen',
        subtitle: '{name}, so ist {company} gewachsen.',
        year: 'Jahr',
        people: 'Personen am Ende des Jahres',
        joined: 'Neu in diesem Jahr',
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
        title: 'Analyses',
        subtitle: '{name}, voici comment {company} a grandi.',
        year: 'Année',
        people: 'Personnes à la fin de l’année',
        joined: 'Arrivées dans l’année',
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
