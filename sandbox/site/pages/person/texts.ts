/*
 * Registers the page's texts in English, German and French. Modules that show them import this one
 * for that side effect, before they call `localize`.
 */
import { addSiteTexts } from '../../addSiteTexts';

/**
 * The three languages hold the same keys, so a new text belongs in each of them. The titles
 * `contact`, `job`, `hours`, `documents` and `timeOff` must match the section names, because their
 * keys are put together at run time: the name 'hours' leads to `site.person.hours`. A search for
 * the full key therefore doesn't find that use.
 */
export const texts = addSiteTexts({
  en: {
    site: {
      person: {
        quickLinks: 'Quick links',
        saved: 'Your changes were saved.',
        contact: 'Contact details',
        job: 'Job',
        hours: 'Hours',
        timeOff: 'Time off',
        changeDocuments: 'Edit documents',
        documents: 'Documents',
        noDocuments: 'No documents yet.',
        email: 'Email',
        call: 'Call',
        share: 'Share',
        noRequests: 'No time off planned.',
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
        quickLinks: 'Links',
        saved: 'Die Änderungen sind gespeichert.',
        contact: 'Kontaktdaten',
        job: 'Tätigkeit',
        hours: 'Stunden',
        timeOff: 'Abwesenheiten',
        changeDocuments: 'Dokumente bearbeiten',
        documents: 'Dokumente',
        noDocuments: 'Es gibt noch keine Dokumente.',
        email: 'E-Mail',
        call: 'Anrufen',
        share: 'Teilen',
        noRequests: 'Keine Abwesenheiten geplant.',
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
        quickLinks: 'Liens',
        saved: 'Les modifications sont enregistrées.',
        contact: 'Coordonnées',
        job: 'Poste',
        hours: 'Heures',
        timeOff: 'Congés',
        changeDocuments: 'Modifier les documents',
        documents: 'Documents',
        noDocuments: 'Il n’y a pas encore de documents.',
        email: 'E-mail',
        call: 'Appeler',
        share: 'Partager',
        noRequests: 'Aucun congé prévu.',
      },
      job: {
        job: 'Poste',
        since: 'Depuis',
      },
    },
  },
});
