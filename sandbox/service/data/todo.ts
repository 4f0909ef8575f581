import { type Text, text } from './languages';

export type TodoList = 'todoList' | 'mailbox' | 'palloAlerts';

/** Something that waits for the person: a task, a message or an alert. */
export interface TodoItem {
  id: number;
  list: TodoList;
  icon: string;
  isUrgent?: boolean;
  title: Text;
  detail: Text;
  /** Where it is dealt with. */
  action?: { label: Text; url: string };
  /** Leads to a page that others don't have. */
  isForManagers?: boolean;
  /** Goes when the day is completed on which the person forgot to clock out. */
  isAboutForgottenDay?: boolean;
  isDone?: boolean;
}

const OPEN = text('Open', 'Öffnen', 'Ouvrir');

export function createTodoItems(): TodoItem[] {
  return [
    {
      id: 1,
      list: 'todoList',
      icon: 'icon-exception',
      isUrgent: true,
      isForManagers: true,
      title: text(
        'Recalculate this week’s hours',
        'Stunden dieser Woche neu berechnen',
        'Recalculer les heures de la semaine',
      ),
      detail: text(
        'The overtime rules have changed',
        'Die Regeln für Überstunden sind neu',
        'Les règles des heures supplémentaires ont changé',
      ),
      action: { label: OPEN, url: 'team/timesheets' },
    },
    {
      id: 2,
      list: 'todoList',
      icon: 'icon-document',
      title: text(
        'Sign the travel policy',
        'Reiserichtlinie bestätigen',
        'Signer les règles de voyage',
      ),
      detail: text('From Bram Ødegård', 'Von Bram Ødegård', 'De Bram Ødegård'),
    },
    {
      id: 3,
      list: 'todoList',
      icon: 'icon-employee-links',
      title: text('Welcome Ioana Pătrașcu', 'Ioana Pătrașcu begrüßen', 'Accueillir Ioana Pătrașcu'),
      detail: text(
        'Starts Monday in Logistics',
        'Beginnt am Montag in der Logistik',
        'Commence lundi en logistique',
      ),
      action: { label: text('Checklist', 'Checkliste', 'Liste'), url: 'todo/checklists' },
    },
    {
      id: 4,
      list: 'todoList',
      icon: 'icon-account-info',
      title: text('Check your contact details', 'Kontaktdaten prüfen', 'Vérifier vos coordonnées'),
      detail: text('Once a year', 'Einmal im Jahr', 'Une fois par an'),
      action: { label: OPEN, url: 'employee/home' },
    },
    {
      id: 11,
      list: 'mailbox',
      icon: 'icon-email',
      title: text(
        'Your pay statement is ready',
        'Ihre Abrechnung ist da',
        'Votre bulletin est prêt',
      ),
      detail: text('From Payroll', 'Von der Lohnbuchhaltung', 'Du service paie'),
    },
    {
      id: 12,
      list: 'mailbox',
      icon: 'icon-email',
      title: text('Swap shifts on Friday?', 'Schichttausch am Freitag?', 'Échanger vendredi ?'),
      detail: text('From Priya Nair #2', 'Von Priya Nair #2', 'De Priya Nair #2'),
    },
    {
      id: 21,
      list: 'palloAlerts',
      icon: 'icon-request',
      isUrgent: true,
      isAboutForgottenDay: true,
      title: text(
        'A punch is missing on Wednesday',
        'Am Mittwoch fehlt eine Stempelung',
        'Un pointage manque mercredi',
      ),
      detail: text(
        'Last week, at the end of the day',
        'Letzte Woche, am Ende des Tages',
        'La semaine dernière, en fin de journée',
      ),
      action: {
        label: text('Timesheet', 'Stundenzettel', 'Feuille'),
        url: 'time/timesheet/timesheets',
      },
    },
  ];
}
