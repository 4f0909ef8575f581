/*
 * Creates the checklists that employees work through, with their steps and their texts in three
 * languages. The content is fixed, while the note and the marks for finished steps are the parts
 * that describe an employee's progress. One function builds everything anew from literals and
 * takes no arguments, so a caller that needs the lists of a certain employee has to keep its own
 * result and select from it by id.
 */
import { type Text, text } from './languages';

/**
 * A step is either done on a page of the application or away from it. Steps 31, 32 and 58 have no
 * `url`, since ordering a badge, showing someone the warehouse and having lunch happen elsewhere,
 * so code that links a step has to allow for a missing page.
 */
export interface ChecklistItem {
  /**
   * No step id occurs twice, not even in different checklists, so a step can be found by its id
   * alone. A new step needs an id that is free in all of them.
   */
  id: number;
  /**
   * As for the other texts, `text` gets the English, German and French wording in this order. All
   * three are plain strings, so the compiler doesn't notice if two of them are swapped.
   */
  title: Text;
  detail: Text;
  /** The page on which the user does this step of the checklist. */
  url?: string;
  /** Whether only managers can open the step's page. */
  isForManagers?: boolean;
  /**
   * Steps 51 to 53 start with true and the others leave it out, so undefined has to be read as not
   * done.
   */
  isDone?: boolean;
  /** A heading above this step and the following ones in the help panel. */
  heading?: Text;
}

/** Steps that belong together, and lead from page to page. */
export interface Checklist {
  /**
   * Numbered separately from the steps: the checklists have the ids 1 to 3, the steps have ids
   * from 31 to 58.
   */
  id: number;
  title: Text;
  /**
   * A line about the whole checklist, such as when it is due. Each step has its own `detail`
   * besides.
   */
  detail: Text;
  /** The employee's own note on the checklist. */
  note: string;
  /**
   * The order of this array counts, not that of the ids: in checklist 1 the steps run 31, 34, 35,
   * 36, 32. A heading applies until the next step that has one, so "Before she comes" at step 31
   * also covers 34, 35 and 36, and "On her first day" begins with 32. Moving a step across such a
   * border puts it under another heading, and moving 31 itself leaves the steps before it without
   * one.
   */
  items: ChecklistItem[];
}

/**
 * Returns new lists and steps on every call, so that a note or a finished step can be written into
 * one result without changing another. For the same reason, calling it again gives the initial
 * state and not the progress made so far.
 */
export function createChecklists(): Checklist[] {
  // The lists start in different states: nothing is done in checklists 1 and 2, and three of the
  // eight steps are done in checklist 3. All notes start as an empty string, never as undefined.
  return [
    {
      id: 1,
      title: text(
        'Ioana Pătrașcu’s first weeks',
        'Die ersten Wochen von Ioana Pătrașcu',
        'Les premières semaines de Ioana Pătrașcu',
      ),
      detail: text(
        'She moves from Purchasing to Logistics on Monday',
        'Sie wechselt am Montag vom Einkauf in die Logistik',
        'Elle passe lundi des achats à la logistique',
      ),
      note: '',
      items: [
        {
          id: 31,
          heading: text('Before she comes', 'Bevor sie kommt', 'Avant son arrivée'),
          title: text('Order a badge', 'Ausweis bestellen', 'Commander un badge'),
          detail: text(
            'For the gates of the port',
            'Für die Tore des Hafens',
            'Pour les portes du port',
          ),
        },
        {
          id: 34,
          isForManagers: true,
          title: text('Choose a colleague to ask', 'Paten bestimmen', 'Choisir un parrain'),
          detail: text(
            'Someone who works near her',
            'Jemanden, der in ihrer Nähe arbeitet',
            'Quelqu’un qui travaille près d’elle',
          ),
          url: 'team/people',
        },
        {
          id: 35,
          title: text(
            'Check how she can reach you',
            'Eigene Kontaktdaten prüfen',
            'Vérifier vos coordonnées',
          ),
          detail: text(
            'Phone and email address',
            'Telefon und E-Mail-Adresse',
            'Téléphone et adresse e-mail',
          ),
          url: 'employee/home',
        },
        {
          id: 36,
          title: text(
            'Keep her first day free',
            'Den ersten Tag freihalten',
            'Garder le premier jour libre',
          ),
          detail: text(
            'Take no time off on that day',
            'An dem Tag keinen Urlaub nehmen',
            'Ne prenez pas congé ce jour-là',
          ),
          url: 'time/timeoff',
        },
        {
          id: 32,
          heading: text('On her first day', 'An ihrem ersten Tag', 'Le premier jour'),
          title: text('Show her the warehouse', 'Ihr das Lager zeigen', 'Lui montrer l’entrepôt'),
          detail: text('On her first day', 'An ihrem ersten Tag', 'Le premier jour'),
        },
      ],
    },
    {
      id: 2,
      title: text(
        'Your data, once a year',
        'Ihre Daten, einmal im Jahr',
        'Vos données, une fois par an',
      ),
      detail: text('Due this month', 'Fällig in diesem Monat', 'À faire ce mois-ci'),
      note: '',
      items: [
        {
          id: 41,
          title: text(
            'Check your contact details',
            'Kontaktdaten prüfen',
            'Vérifier vos coordonnées',
          ),
          detail: text(
            'Who we call in an emergency',
            'Wen wir im Notfall anrufen',
            'Qui appeler en cas d’urgence',
          ),
          url: 'employee/home',
        },
        {
          id: 42,
          title: text(
            'Check your personal data',
            'Persönliche Daten prüfen',
            'Vérifier vos données personnelles',
          ),
          detail: text('Your address above all', 'Vor allem die Adresse', 'Surtout votre adresse'),
          url: 'employee/home',
        },
        {
          id: 43,
          title: text('Plan your time off', 'Urlaub planen', 'Planifier vos congés'),
          detail: text(
            'What is left ends with the year',
            'Der Rest verfällt am Jahresende',
            'Le solde expire en fin d’année',
          ),
          url: 'time/timeoff',
        },
      ],
    },
    {
      id: 3,
      title: text('Your first week', 'Ihre erste Woche', 'Votre première semaine'),
      detail: text('Take your time', 'In Ruhe', 'Prenez votre temps'),
      note: '',
      items: [
        {
          id: 51,
          title: text(
            'Read your welcome letter',
            'Begrüßungsbrief lesen',
            'Lire votre lettre de bienvenue',
          ),
          detail: text(
            'It is on your home page',
            'Er steht auf Ihrer Startseite',
            'Elle est sur votre page d’accueil',
          ),
          url: 'dashboard/home',
          isDone: true,
        },
        {
          id: 52,
          title: text('Look at your tasks', 'Aufgaben ansehen', 'Voir vos tâches'),
          detail: text(
            'Some wait for your signature',
            'Manche warten auf Ihre Unterschrift',
            'Certaines attendent votre signature',
          ),
          url: 'todo/todoList',
          isDone: true,
        },
        {
          id: 53,
          title: text(
            'Tell us how to reach you',
            'Kontaktdaten angeben',
            'Indiquer vos coordonnées',
          ),
          detail: text(
            'Phone and email address',
            'Telefon und E-Mail-Adresse',
            'Téléphone et adresse e-mail',
          ),
          url: 'employee/home',
          isDone: true,
        },
        {
          id: 54,
          title: text(
            'Fill in your personal data',
            'Persönliche Daten angeben',
            'Compléter vos données personnelles',
          ),
          detail: text(
            'Payroll needs them',
            'Die Lohnabrechnung braucht sie',
            'La paie en a besoin',
          ),
          url: 'employee/personal',
        },
        {
          id: 55,
          title: text(
            'Clock in from your timesheet',
            'Im Stundenzettel einstempeln',
            'Pointer depuis la feuille de temps',
          ),
          detail: text('Or with your phone', 'Oder mit dem Telefon', 'Ou avec votre téléphone'),
          url: 'time/timesheet',
        },
        {
          id: 56,
          title: text(
            'See how much time off you have',
            'Urlaubstage nachsehen',
            'Voir combien de congés vous avez',
          ),
          detail: text(
            'You can ask for days at once',
            'Sie können gleich Tage beantragen',
            'Vous pouvez en demander tout de suite',
          ),
          url: 'time/timeoff',
        },
        {
          id: 57,
          title: text('Read your messages', 'Nachrichten lesen', 'Lire vos messages'),
          detail: text('Your team has written', 'Ihr Team hat geschrieben', 'Votre équipe a écrit'),
          url: 'todo/mailbox',
        },
        {
          id: 58,
          title: text(
            'Have lunch with your team',
            'Mit dem Team essen gehen',
            'Déjeuner avec votre équipe',
          ),
          detail: text('On Wednesday', 'Am Mittwoch', 'Mercredi'),
        },
      ],
    },
  ];
}
