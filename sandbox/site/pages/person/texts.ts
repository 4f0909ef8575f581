import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      person: {
        sections: 'Sections',
        people: 'People',
        contact: 'Contact data',
        job: 'Job',
        timeOff: 'Time off',
        email: 'Email',
        call: 'Call',
        share: 'Share',
        noRequests: 'Nothing is planned.',
      },
      job: {
        job: 'Job',
        since: 'Since',
        saved: 'The job is saved.',
      },
    },
  },
  de: {
    site: {
      person: {
        sections: 'Abschnitte',
        people: 'Personen',
        contact: 'Kontaktdaten',
        job: 'Tätigkeit',
        timeOff: 'Urlaub',
        email: 'E-Mail',
        call: 'Anrufen',
        share: 'Teilen',
        noRequests: 'Es ist nichts geplant.',
      },
      job: {
        job: 'Tätigkeit',
        since: 'Seit',
        saved: 'Die Tätigkeit ist gespeichert.',
      },
    },
  },
  fr: {
    site: {
      person: {
        sections: 'Rubriques',
        people: 'Personnes',
        contact: 'Coordonnées',
        job: 'Poste',
        timeOff: 'Congés',
        email: 'E-mail',
        call: 'Appeler',
        share: 'Partager',
        noRequests: 'Rien n’est prévu.',
      },
      job: {
        job: 'Poste',
        since: 'Depuis',
        saved: 'Le poste est enregistré.',
      },
    },
  },
});
