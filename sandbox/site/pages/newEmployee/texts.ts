import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      newEmployee: {
        title: 'New employee',
        steps: { person: 'Name', contact: 'Contact', work: 'Work', check: 'Check' },
        first_name: 'First name',
        last_name: 'Last name',
        email: 'Email address',
        phone: 'Phone number',
        ein_id: 'Employer',
        job_id: 'Job',
        hired_on: 'First day',
        next: 'Next',
        back: 'Back',
        add: 'Add employee',
        added: '{name} works for the company now, with the number {number}.',
        show: 'Show in People',
        another: 'Add another employee',
      },
    },
  },
  de: {
    site: {
      newEmployee: {
        title: 'Neue Person',
        steps: { person: 'Name', contact: 'Kontakt', work: 'Arbeit', check: 'Prüfen' },
        first_name: 'Vorname',
        last_name: 'Nachname',
        email: 'E-Mail-Adresse',
        phone: 'Telefonnummer',
        ein_id: 'Arbeitgeber',
        job_id: 'Tätigkeit',
        hired_on: 'Erster Tag',
        next: 'Weiter',
        back: 'Zurück',
        add: 'Person hinzufügen',
        added: '{name} gehört jetzt zur Firma, mit der Nummer {number}.',
        show: 'Unter Personen zeigen',
        another: 'Noch eine Person hinzufügen',
      },
    },
  },
  fr: {
    site: {
      newEmployee: {
        title: 'Nouvel employé',
        steps: { person: 'Nom', contact: 'Contact', work: 'Travail', check: 'Vérification' },
        first_name: 'Prénom',
        last_name: 'Nom',
        email: 'Adresse e-mail',
        phone: 'Numéro de téléphone',
        ein_id: 'Employeur',
        job_id: 'Poste',
        hired_on: 'Premier jour',
        next: 'Suivant',
        back: 'Retour',
        add: 'Ajouter la personne',
        added: '{name} fait maintenant partie de l’entreprise, avec le numéro {number}.',
        show: 'Afficher dans Personnes',
        another: 'Ajouter une autre personne',
      },
    },
  },
});
