import { type Text, text } from './languages';

/** Something that the help panel explains. */
export interface SupportTopic {
  id: string;
  /** The id under which the service counts how often the help topic is viewed. */
  trigger: string;
  name: Text;
  icon: string;
  type: 'SECTIONS' | 'CONTENT_CHECKLIST';
  /** Whether users can hide the help topic after reading it. */
  canBeHidden?: boolean;
  /** The pages on which the help panel offers the topic. */
  routes: string[];
  /** A toast that leads to the help topic. It opens by itself on the pages that offer the topic. */
  callout?: {
    title: Text;
    description: Text;
    link: Text;
    /** Where the callout's link leads. By default, it opens the callout's topic in the help panel. */
    url?: string;
    /** Whether the callout is only for users whose tasks include recalculating hours. */
    isAboutRecalculation?: boolean;
  };
}

export const supportTopics: SupportTopic[] = [
  {
    id: '501',
    trigger: 'release',
    name: text('What is new this month', 'Neu in diesem Monat', 'Nouveautés du mois'),
    icon: 'announcement',
    type: 'SECTIONS',
    canBeHidden: true,
    routes: ['dashboard/home'],
    callout: {
      title: text('New this month', 'Neu in diesem Monat', 'Nouveau ce mois-ci'),
      description: text(
        'Your timesheet now shows which day has no end.',
        'Ihr Stundenzettel zeigt jetzt, welcher Tag kein Ende hat.',
        'Votre feuille de temps indique désormais quel jour n’a pas de fin.',
      ),
      link: text('Have a look', 'Ansehen', 'Voir'),
    },
  },
  {
    id: '503',
    trigger: 'time',
    name: text(
      'How hours become pay',
      'Wie aus Stunden Lohn wird',
      'Des heures travaillées à la paie',
    ),
    icon: 'request',
    type: 'SECTIONS',
    routes: ['dashboard/home', 'todo/letters', 'time/timesheet', 'team/hours'],
  },
  {
    id: '504',
    trigger: 'summer',
    name: text('Time off in summer', 'Urlaub im Sommer', 'Les congés d’été'),
    icon: 'calendar',
    type: 'SECTIONS',
    routes: ['time/timeoff'],
  },
  {
    id: '505',
    trigger: 'overtime',
    name: text('New rules for overtime', 'Neue Regeln für Überstunden', 'Nouvelles règles'),
    icon: 'request',
    type: 'SECTIONS',
    routes: ['todo/todoList'],
    callout: {
      title: text('Why hours change', 'Warum sich Stunden ändern', 'Pourquoi les heures changent'),
      description: text(
        'The rules for overtime are new. One of your tasks comes from that.',
        'Die Regeln für Überstunden sind neu. Eine Ihrer Aufgaben kommt daher.',
        'Les règles des heures supplémentaires sont nouvelles. Une de vos tâches en vient.',
      ),
      link: text('Read the rules', 'Regeln lesen', 'Lire les règles'),
      url: '/ta/documentation/overtime',
      isAboutRecalculation: true,
    },
  },
];

/** Roles that users can choose in the help panel, so that it shows the help that suits their work. */
export const helpRoles = [
  {
    role: 'SCHEDULER',
    profile_name: text('Planner', 'Planung', 'Planification'),
    description: text(
      'You plan who works when, and look after time off.',
      'Sie planen, wer wann arbeitet, und kümmern sich um Urlaub.',
      'Vous planifiez les horaires et suivez les congés.',
    ),
  },
  {
    role: 'APPROVER',
    profile_name: text('Approver', 'Freigabe', 'Validation'),
    description: text(
      'You look through hours and confirm them before payday.',
      'Sie prüfen Stunden und bestätigen sie vor dem Zahltag.',
      'Vous vérifiez les heures et les confirmez avant la paie.',
    ),
  },
  {
    role: 'GUIDE',
    profile_name: text('Guide for new people', 'Pate für Neue', 'Parrain des nouveaux'),
    description: text(
      'You show new people around in their first weeks.',
      'Sie begleiten Neue in ihren ersten Wochen.',
      'Vous accompagnez les nouveaux pendant leurs premières semaines.',
    ),
  },
];
