/*
 * Registers the wording of the site's header, menu and login notice in English, German and French
 * through `addSiteTexts`. Texts are looked up by their path, such as `site.menu`, so a key has to
 * be spelled and nested alike in the three languages. `place.ts` imports this module for its
 * effect alone, which is why the registration runs while the module loads.
 */
import { addSiteTexts } from '../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      menu: 'Menu',
      skipToPage: 'Skip to the page',
      skipTo: 'Skip to: {region}',
      account: 'Account of {name}',
      contactData: 'Contact data',
      preferences: 'Preferences',
      language: 'Language',
      company: 'Company',
      employer: 'Employer',
      askHr: 'Ask HR',
      signOut: 'Sign out',
      tasksWaiting: 'Tasks waiting: {count}',
      noTasksWaiting: 'No tasks are waiting',
      loginAs: {
        notice: 'You are looking at the account of {name}.',
        close: 'Back to your own account',
      },
    },
  },
  de: {
    site: {
      menu: 'Menü',
      skipToPage: 'Zur Seite springen',
      skipTo: 'Springen zu: {region}',
      account: 'Konto von {name}',
      contactData: 'Kontaktdaten',
      preferences: 'Einstellungen',
      language: 'Sprache',
      company: 'Unternehmen',
      employer: 'Arbeitgeber',
      askHr: 'Frage an HR',
      signOut: 'Abmelden',
      tasksWaiting: 'Offene Aufgaben: {count}',
      noTasksWaiting: 'Keine offenen Aufgaben',
      loginAs: {
        notice: 'Sie sehen das Konto von {name}.',
        close: 'Zurück zum eigenen Konto',
      },
    },
  },
  fr: {
    site: {
      menu: 'Menu',
      skipToPage: 'Aller à la page',
      skipTo: 'Aller à\u00a0: {region}',
      account: 'Compte de {name}',
      contactData: 'Coordonnées',
      preferences: 'Préférences',
      language: 'Langue',
      company: 'Entreprise',
      employer: 'Employeur',
      askHr: 'Demander aux RH',
      signOut: 'Se déconnecter',
      tasksWaiting: 'Tâches en attente\u00a0: {count}',
      noTasksWaiting: 'Aucune tâche en attente',
      loginAs: {
        notice: 'Vous consultez le compte de {name}.',
        close: 'Revenir à votre compte',
      },
    },
  },
});
