import { addSiteTexts } from '../../addSiteTexts';

export const texts = addSiteTexts({
  en: {
    site: {
      todo: {
        done: 'Mark as done',
        finished: 'Done',
        todoList: {
          title: 'Tasks',
          subtitle: 'What others need from you.',
          nothing: 'Nothing to do',
        },
        mailbox: {
          title: 'Messages',
          subtitle: 'From your company and your colleagues.',
          nothing: 'No new messages',
          write: 'New message',
        },
        palloAlerts: {
          title: 'Alerts',
          subtitle: 'Problems with your hours.',
          nothing: 'No problems with your hours',
        },
        checklists: {
          title: 'Checklists',
          subtitle: 'Keep a checklist open while you work through it.',
          nothing: 'No checklists for you right now',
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
        finished: 'Erledigt',
        todoList: {
          title: 'Offene Aufgaben',
          subtitle: 'Was andere von Ihnen brauchen.',
          nothing: 'Alles erledigt',
        },
        mailbox: {
          title: 'Nachrichten',
          subtitle: 'Von Ihrer Firma und aus dem Team.',
          nothing: 'Keine neuen Nachrichten',
          write: 'Neue Nachricht',
        },
        palloAlerts: {
          title: 'Hinweise',
          subtitle: 'Was an Ihren Stunden nicht aufgeht.',
          nothing: 'Mit Ihren Stunden stimmt alles',
        },
        checklists: {
          title: 'Checklisten',
          subtitle: 'Lassen Sie eine Checkliste offen, während Sie sie abarbeiten.',
          nothing: 'Keine Checkliste wartet auf Sie',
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
        finished: 'Fait',
        todoList: {
          title: 'Tâches',
          subtitle: 'Ce que les autres attendent de vous.',
          nothing: 'Rien à faire',
        },
        mailbox: {
          title: 'Messages',
          subtitle: 'De votre entreprise et de vos collègues.',
          nothing: 'Aucun nouveau message',
          write: 'Nouveau message',
        },
        palloAlerts: {
          title: 'Alertes',
          subtitle: 'Ce qui ne colle pas dans vos heures.',
          nothing: 'Tout va bien dans vos heures',
        },
        checklists: {
          title: 'Listes de contrôle',
          subtitle: 'Gardez une liste ouverte pendant que vous en suivez les étapes.',
          nothing: 'Aucune liste ne vous attend',
          open: 'Ouvrir',
          done: '{done} sur {all} terminées',
        },
      },
    },
  },
});
