import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      person: {
        sections: 'Sections',
        people: 'People',
        contact: 'Contact data',
        job: 'Job',
        hours: 'Hours',
        timeOff: 'Time off',
        changeDocuments: 'Add or delete documents',
        documents: 'Documents',
        noDocuments: 'There are no documents yet.',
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
        hours: 'Stunden',
        timeOff: 'Urlaub',
        changeDocuments: 'Dokumente hinzufügen oder löschen',
        documents: 'Dokumente',
        noDocuments: 'Es gibt noch keine Dokumente.',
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
        hours: 'Heures',
        timeOff: 'Congés',
        changeDocuments: 'Ajouter ou supprimer des documents',
        documents: 'Documents',
        noDocuments: 'Il n’y a pas encore de documents.',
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
