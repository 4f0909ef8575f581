import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      person: {
        sections: 'Sections',
        quickLinks: 'Quick links',
        saved: 'The changes are saved.',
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
      },
    },
  },
  de: {
    site: {
      person: {
        sections: 'Abschnitte',
        quickLinks: 'Links',
        saved: 'Die Änderungen sind gespeichert.',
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
      },
    },
  },
  fr: {
    site: {
      person: {
        sections: 'Rubriques',
        quickLinks: 'Liens',
        saved: 'Les modifications sont enregistrées.',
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
      },
    },
  },
});
