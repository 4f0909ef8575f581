/*
 * Gives a copy of a chart with its name in the reader's language, looked up in a fixed list of
 * names. The chart passed in keeps its name, so one stored chart can be shown in several
 * languages. When a chart is updated, explorerViews.ts compares the name it was sent with this
 * result to tell whether the user renamed the chart.
 */
import type { PivotChartRecord } from '../../../../ui/platform/orvantis/contract/chartRecords';
import { type Language, text, translateKnown } from '../../data/languages';

/** Translates the name of a chart. Only charts that are part of a report have a name in each language. */
export const nameChart = (chart: PivotChartRecord, language: Language): PivotChartRecord => ({
  ...chart,
  name: translateKnown(NAMES, chart.name, language),
});

/**
 * Each entry has the English, German and French name, in this order. Charts are looked up by name,
 * so an entry's wording has to stay the same as in the reports' charts.
 */
const NAMES = [
  text('Hours and cost by month', 'Stunden und Kosten nach Monat', 'Heures et coûts par mois'),
  text('Overtime by department', 'Überstunden nach Abteilung', 'Heures sup. par service'),
  text(
    'Overtime by month and year',
    'Überstunden nach Monat und Jahr',
    'Heures sup. par mois et année',
  ),
  text('Hours by job and year', 'Stunden nach Tätigkeit und Jahr', 'Heures par poste et année'),
  text(
    'Hours by department and job',
    'Stunden nach Abteilung und Tätigkeit',
    'Heures par service et poste',
  ),
  text('Hours by year and month', 'Stunden nach Jahr und Monat', 'Heures par année et mois'),
  text('Hours by department', 'Stunden nach Abteilung', 'Heures par service'),
  text('Hours and overtime', 'Stunden und Überstunden', 'Heures et heures sup.'),
  text(
    'Hours, overtime and people',
    'Stunden, Überstunden und Personen',
    'Heures, heures sup. et personnes',
  ),
  text(
    'People and hours by job',
    'Personen und Stunden nach Tätigkeit',
    'Personnes et heures par poste',
  ),
  text(
    'Hours and overtime by job',
    'Stunden und Überstunden nach Tätigkeit',
    'Heures et heures sup. par poste',
  ),
  text('Hours by job', 'Stunden nach Tätigkeit', 'Heures par poste'),
  text('Former numbers', 'Frühere Nummern', 'Anciens numéros'),
];
