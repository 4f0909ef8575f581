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
          subtitle: 'For Ioana Pătrașcu’s first weeks.',
          nothing: 'Every point is checked off.',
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
          subtitle: 'Für die ersten Wochen von Ioana Pătrașcu.',
          nothing: 'Alle Punkte sind abgehakt.',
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
          subtitle: 'Pour les premières semaines de Ioana Pătrașcu.',
          nothing: 'Tous les points sont cochés.',
        },
      },
    },
  },
});
