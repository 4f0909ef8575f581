import { type Language, text } from '../data/languages';
import type { StoredView } from './reportRecords';

/** What a view is called for the reader: those that reports bring along have a name in each language. */
export function nameView({ name, account_id }: StoredView, language: Language) {
  if (account_id !== undefined) return name;
  const [, size] = /^(\d+) rows per page$/.exec(name) ?? [];
  if (size) return ROWS[language].replace('{size}', size);
  return NAMES.find((names) => names.en === name)?.[language] ?? name;
}

const ROWS = text('{size} rows per page', '{size} Zeilen je Seite', '{size} lignes par page');

const NAMES = [
  text('Long pages', 'Lange Seiten', 'Pages longues'),
  text('As audited', 'Wie geprüft', 'Version contrôlée'),
  text('By person and week', 'Nach Person und Woche', 'Par personne et semaine'),
  text('Last week', 'Letzte Woche', 'La semaine dernière'),
  text('Many charts', 'Viele Diagramme', 'Nombreux graphiques'),
  text(
    'By employer and department',
    'Nach Arbeitgeber und Abteilung',
    'Par employeur et par service',
  ),
  text('By employer', 'Nach Arbeitgeber', 'Par employeur'),
  text('Doing well', 'Gut in Form', 'En bonne forme'),
  text('Without a bank account', 'Ohne Bankkonto', 'Sans compte bancaire'),
  text('To be approved', 'Zu genehmigen', 'À approuver'),
  text('Away this week', 'Diese Woche abwesend', 'Absents cette semaine'),
];
