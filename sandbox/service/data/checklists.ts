import { type Text, text } from './languages';

export interface ChecklistItem {
  id: number;
  title: Text;
  detail: Text;
  /** The page on which it is done. */
  url?: string;
  /** Leads to a page that others don't have. */
  isForManagers?: boolean;
  isDone?: boolean;
}

/** Steps that belong together, and lead from page to page. */
export interface Checklist {
  id: number;
  title: Text;
  detail: Text;
  /** The person's own. */
  note: string;
  items: ChecklistItem[];
}

export function createChecklists(): Checklist[] {
  return [
    {
      id: 1,
      title: text(
        'Ioana Pătrașcu’s first weeks',
        'Die ersten Wochen von Ioana Pătrașcu',
        'Les premières semaines de Ioana Pătrașcu',
      ),
      detail: text(
        'She starts Monday in Logistics',
        'Sie beginnt am Montag in der Logistik',
        'Elle commence lundi en logistique',
      ),
      note: '',
      items: [
        {
          id: 31,
          title: text('Order a badge', 'Ausweis bestellen', 'Commander un badge'),
          detail: text('Before Monday', 'Vor Montag', 'Avant lundi'),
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
            'Phone and e-mail address',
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
          title: text('Check your contact data', 'Kontaktdaten prüfen', 'Vérifier vos coordonnées'),
          detail: text(
            'Whom we call when something happens',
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
  ];
}
