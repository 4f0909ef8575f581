import { type Text, text } from './languages';
import type { Letter } from './letters';

export type TodoList = 'todoList' | 'mailbox' | 'palloAlerts';

/**
 * What a task is about: a day on which the user forgot to clock out, a form to sign, hours to calculate again
 * after a change of rules, employees who can't be paid, or the team's time off or hours to approve.
 */
export type TodoSubject =
  'forgottenDay' | 'form' | 'recalculation' | 'bankAccounts' | 'timeOff' | 'teamHours';

/** Something that waits for the user: a task, a message or an alert. */
export interface TodoItem {
  id: number;
  list: TodoList;
  icon: string;
  isUrgent?: boolean;
  title: Text;
  detail: Text;
  /** A link to the page on which the user deals with the task, message or alert. */
  action?: { label: Text; url: string };
  /** Whether the task, message or alert links to a page that only managers can open. */
  isForManagers?: boolean;
  /** What the task is about, such as a form to sign. The task disappears when that is done. */
  about?: TodoSubject;
  /** The letter that the task asks the user to read. The task disappears when the user opens the letter. */
  letter?: Letter;
  isDone?: boolean;
}

/** The id of the report view that lists employees without a bank account. */
const WITHOUT_BANK_ACCOUNT = 113;

const OPEN = text('Open', 'Öffnen', 'Ouvrir');

/** The title of the task about employees without a bank account. `count` is their number. */
export const tellWithoutBankAccount = (count: number) =>
  count === 1
    ? text(
        '1 person has no bank account',
        '1 Person hat kein Bankkonto',
        '1 personne n’a pas de compte bancaire',
      )
    : text(
        `${count} people have no bank account`,
        `${count} Personen haben kein Bankkonto`,
        `${count} personnes n’ont pas de compte bancaire`,
      );

/** The task to approve time off. `count` is the number of requests, `day` the first day of the earliest. */
export const tellPendingTimeOff = (count: number, day: Text) => ({
  title:
    count === 1
      ? text('1 request for time off', '1 Abwesenheitsantrag', '1 demande de congé')
      : text(
          `${count} requests for time off`,
          `${count} Abwesenheitsanträge`,
          `${count} demandes de congé`,
        ),
  detail: dated(text('Days off from', 'Freie Tage ab', 'Absences à partir du'), day, ' '),
});

/** Adds a day to the end of a text. The day itself is never split between two lines. */
const dated = ({ en, de, fr }: Text, day: Text, between = ', ') =>
  text(
    `${en}${between}${keepWhole(day.en)}`,
    `${de}${between}${keepWhole(day.de)}`,
    `${fr}${between}${keepWhole(day.fr)}`,
  );
const keepWhole = (day: string) => day.replaceAll(' ', '\u00a0');

/** The id of a task to read a letter is this plus the letter's id. All other tasks have lower ids. */
const FIRST_LETTER_TASK = 100;

/** The task to read a letter. `author` is the author's name, `day` the date of the letter. */
export const createLetterTask = (letter: Letter, author: string, day: Text): TodoItem => ({
  id: FIRST_LETTER_TASK + letter.id,
  list: 'todoList',
  icon: 'icon-email',
  letter,
  title:
    typeof letter.title === 'string'
      ? text(letter.title, letter.title, letter.title)
      : letter.title,
  detail: dated(
    text(`Letter from ${author}`, `Mitteilung von ${author}`, `Lettre de ${author}`),
    day,
  ),
  action: { label: text('Read', 'Lesen', 'Lire'), url: `todo/letters?id=${letter.id}` },
});

interface TodoDays {
  /** Formats the day that was `daysAgo` days ago. */
  tellDay: (daysAgo: number) => Text;
  /** The day on which the employee forgot to clock out. */
  forgottenDay: Text;
  /** How many days ago the last week ended, whose hours the manager approves. */
  weekEndedDaysAgo: number;
  payday: Text;
}

export function createTodoItems({
  tellDay,
  forgottenDay,
  weekEndedDaysAgo,
  payday,
}: TodoDays): TodoItem[] {
  return [
    {
      id: 1,
      list: 'todoList',
      icon: 'icon-exception',
      isUrgent: true,
      isForManagers: true,
      about: 'recalculation',
      title: text(
        'Recalculate this week’s hours',
        'Wochenstunden neu berechnen',
        'Recalculer les heures de la semaine',
      ),
      detail: dated(
        text(
          'New overtime rules since',
          'Neue Überstundenregeln seit',
          'Nouvelles règles des heures supplémentaires depuis',
        ),
        tellDay(1),
        ' ',
      ),
      action: { label: OPEN, url: 'team/timesheets' },
    },
    {
      id: 5,
      list: 'todoList',
      icon: 'icon-account-info',
      isUrgent: true,
      isForManagers: true,
      about: 'bankAccounts',
      title: tellWithoutBankAccount(0),
      detail: text(
        'They can’t be paid',
        'Deren Lohn kann nicht überwiesen werden',
        'Leur paie ne peut pas être versée',
      ),
      action: { label: OPEN, url: `reports/library/people?settingsId=${WITHOUT_BANK_ACCOUNT}` },
    },
    {
      id: 7,
      list: 'todoList',
      icon: 'icon-schedule',
      isForManagers: true,
      about: 'timeOff',
      ...tellPendingTimeOff(0, text('', '', '')),
      action: { label: OPEN, url: 'team/timeOffRequests' },
    },
    {
      id: 2,
      list: 'todoList',
      icon: 'icon-document',
      about: 'form',
      title: text(
        'Sign your crane declaration',
        'Kranunterweisung unterschreiben',
        'Signer votre déclaration de grutier',
      ),
      detail: dated(text('From Bram Ødegård', 'Von Bram Ødegård', 'De Bram Ødegård'), tellDay(2)),
      action: { label: OPEN, url: 'todo/forms' },
    },
    {
      id: 3,
      list: 'todoList',
      icon: 'icon-employee-links',
      title: text('Welcome Ioana Pătrașcu', 'Ioana Pătrașcu begrüßen', 'Accueillir Ioana Pătrașcu'),
      detail: text(
        'Joins Logistics on Monday',
        'Wechselt am Montag in die Logistik',
        'Rejoint la logistique lundi',
      ),
      action: { label: text('Checklist', 'Checkliste', 'Liste'), url: 'todo/checklists' },
    },
    {
      id: 4,
      list: 'todoList',
      icon: 'icon-account-info',
      title: text('Check your contact details', 'Kontaktdaten prüfen', 'Vérifier vos coordonnées'),
      detail: dated(text('Due by', 'Bis', 'Avant le'), tellDay(-6), ' '),
      action: { label: OPEN, url: 'employee/home' },
    },
    {
      id: 6,
      list: 'todoList',
      icon: 'icon-request',
      isForManagers: true,
      about: 'teamHours',
      title: text(
        'Approve your team’s hours',
        'Stunden Ihres Teams genehmigen',
        'Approuver les heures de votre équipe',
      ),
      detail: dated(text('Up to', 'Bis', 'Jusqu’au'), tellDay(weekEndedDaysAgo), ' '),
      action: { label: OPEN, url: 'team/hours' },
    },
    {
      id: 11,
      list: 'mailbox',
      icon: 'icon-email',
      title: text(
        `Your pay arrives on ${payday.en}`,
        `Ihr Lohn kommt am ${payday.de}`,
        `Votre paie arrive le ${payday.fr}`,
      ),
      detail: dated(text('From Payroll', 'Von der Lohnbuchhaltung', 'Du service paie'), tellDay(1)),
    },
    {
      id: 12,
      list: 'mailbox',
      icon: 'icon-email',
      title: text(
        'Priya takes your shift on Friday, you take hers on Monday',
        'Priya übernimmt am Freitag Ihre Schicht, Sie am Montag ihre',
        'Priya prend votre poste vendredi, vous prenez le sien lundi',
      ),
      detail: dated(text('From Priya Nair', 'Von Priya Nair', 'De Priya Nair'), tellDay(2)),
    },
    {
      id: 21,
      list: 'palloAlerts',
      icon: 'icon-request',
      isUrgent: true,
      about: 'forgottenDay',
      title: text(
        `A punch is missing on ${keepWhole(forgottenDay.en)}`,
        `Am ${keepWhole(forgottenDay.de)} fehlt eine Stempelung`,
        `Un pointage manque le ${keepWhole(forgottenDay.fr)}`,
      ),
      detail: text('No end of the day', 'Ohne Ende des Tages', 'Sans fin de journée'),
      action: {
        label: text('Timesheet', 'Stundenzettel', 'Feuille'),
        url: 'time/timesheet/timesheets',
      },
    },
  ];
}
