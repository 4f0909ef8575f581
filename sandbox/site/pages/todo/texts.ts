import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      todo: {
        done: 'Mark as done',
        todoList: {
          title: 'Tasks',
          subtitle: 'What others need from you.',
          nothing: 'Nothing to do. New tasks will appear here.',
        },
        mailbox: {
          title: 'Messages',
          subtitle: 'From your company and your colleagues.',
          nothing: 'No new messages.',
        },
        palloAlerts: {
          title: 'Alerts',
          subtitle: 'What doesn’t add up in your hours.',
          nothing: 'All is well with your hours.',
        },
        checklists: {
          title: 'Checklists',
          subtitle: 'They stay beside the page while their steps lead you on.',
          nothing: 'No checklist is waiting for you.',
          open: 'Open',
          done: '{done} of {all} done',
        },
      },
    },
  },
  de: {
    site: {
      todo: {
        done: 'Abhaken',
        todoList: {
          title: 'Offene Aufgaben',
          subtitle: 'Was andere von Ihnen brauchen.',
          nothing: 'Alles erledigt. Neue Aufgaben erscheinen hier.',
        },
        mailbox: {
          title: 'Nachrichten',
          subtitle: 'Von Ihrem Unternehmen und aus dem Team.',
          nothing: 'Keine neuen Nachrichten.',
        },
        palloAlerts: {
          title: 'Hinweise',
          subtitle: 'Was an Ihren Stunden nicht aufgeht.',
          nothing: 'Mit Ihren Stunden stimmt alles.',
        },
        checklists: {
          title: 'Checklisten',
          subtitle: 'Sie bleiben neben der Seite, während ihre Schritte weiterführen.',
          nothing: 'Keine Checkliste wartet auf Sie.',
          open: 'Öffnen',
          done: '{done} von {all} erledigt',
        },
      },
    },
  },
  fr: {
    site: {
      todo: {
        done: 'Terminer',
        todoList: {
          title: 'Tâches',
          subtitle: 'Ce que les autres attendent de vous.',
          nothing: 'Rien à faire. Les nouvelles tâches apparaîtront ici.',
        },
        mailbox: {
          title: 'Messages',
          subtitle: 'De votre entreprise et de vos collègues.',
          nothing: 'Aucun nouveau message.',
        },
        palloAlerts: {
          title: 'Alertes',
          subtitle: 'Ce qui ne colle pas dans vos heures.',
          nothing: 'Tout va bien dans vos heures.',
        },
        checklists: {
          title: 'Listes de contrôle',
          subtitle: 'Elles restent à côté de la page pendant que leurs étapes vous guident.',
          nothing: 'Aucune liste ne vous attend.',
          open: 'Ouvrir',
          done: '{done} sur {all} terminées',
        },
      },
    },
  },
});
