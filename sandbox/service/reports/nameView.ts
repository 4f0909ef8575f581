/*
 * Translates the stored name of a view by matching it with fixed lists of texts. Personal views
 * and shared ones have separate lists, and names that contain a number of rows go through a
 * pattern first, since no list could hold each number.
 */
import { type Language, text, translateKnown } from '../data/languages';
import type { StoredView } from './reportRecords';

/** The name of a view in the user's language. Only the views that exist at first have a name in each language. */
export function nameView({ name, account_id }: StoredView, language: Language) {
  // Compares with undefined, so an account id of 0 would count as personal too. A personal view
  // named 'Last week' is not looked up in NAMES.
  if (account_id !== undefined) return translateKnown(PERSONAL_NAMES, name, language);
  // A name that doesn't match gives an empty list, so size stays undefined and the lookup in NAMES
  // follows. '50 rows per page' gives '50', in German '50 Zeilen je Seite'.
  const [, size] = /^(\d+) rows per page$/.exec(name) ?? [];
  if (size) return ROWS[language].replace('{size}', size);
  return translateKnown(NAMES, name, language);
}

const ROWS = text('{size} rows per page', '{size} Zeilen je Seite', '{size} lignes par page');

/** The names of views that belong to a user. */
const PERSONAL_NAMES = [
  text('On demand', 'Auf Abruf', 'À la demande'),
  text('From last year', 'Aus dem letzten Jahr', 'De l’année dernière'),
];

const NAMES = [
  text('Long pages', 'Lange Seiten', 'Pages longues'),
  text('As audited', 'Geprüfter Stand', 'Version contrôlée'),
  text('By person and week', 'Nach Person und Woche', 'Par personne et semaine'),
  text('Last week', 'Letzte Woche', 'La semaine dernière'),
  text('Overtime and pay', 'Überstunden und Lohn', 'Heures sup. et salaire'),
  text('Last year’s layout', 'Aufbau des letzten Jahres', 'Présentation de l’année dernière'),
  text('Days of 24 hours', 'Tage mit 24 Stunden', 'Journées de 24 heures'),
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
