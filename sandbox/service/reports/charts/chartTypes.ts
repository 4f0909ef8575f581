/*
 * Describes the chart types: their names in three languages and, for the five plain ones, how many
 * categories and metrics each takes. PLAIN_TYPES is also the source of the types that
 * chartFields.ts offers for fields, so a new entry there shows up in both places.
 */
import type { ReportChartType } from '../../../../ui/platform/services/reports/reportViewRecords';
import { type Language, type Text, text } from '../../data/languages';

/**
 * Also names types that PLAIN_TYPES lacks, such as TALENTMATRIX, so nameChartTypes can be given
 * those too.
 */
const NAMES: Record<string, Text> = {
  VBAR: text('Vertical bars', 'Säulen', 'Barres verticales'),
  HBAR: text('Horizontal bars', 'Balken', 'Barres horizontales'),
  LINE: text('Lines', 'Linien', 'Lignes'),
  PIE: text('Pie', 'Kreis', 'Secteurs'),
  HEATMAP: text('Heat map', 'Heatmap', 'Carte de chaleur'),
  TALENTMATRIX: text('Talent matrix', 'Talentmatrix', 'Matrice des talents'),
  EMHLINE: text('Employee history', 'Verlauf einer Person', 'Historique d’une personne'),
  MHGLINE: text('Rating history', 'Verlauf einer Bewertung', 'Historique d’une évaluation'),
  METRICPIE: text('Ratings as a pie', 'Bewertungen als Kreis', 'Évaluations en secteurs'),
  METRICHBAR: text('Ratings as bars', 'Bewertungen als Balken', 'Évaluations en barres'),
  METRICVBAR: text('Ratings as columns', 'Bewertungen als Säulen', 'Évaluations en colonnes'),
};

const BARS = { categories_min: 1, categories_max: 3, metrics_max: 3 };
/**
 * An entry's own limits must follow the spread: LINE takes 3 from BARS and then replaces it with
 * 2.
 */
export const PLAIN_TYPES: readonly ReportChartType[] = [
  { type: 'VBAR', ...BARS },
  { type: 'HBAR', ...BARS },
  { type: 'LINE', ...BARS, categories_max: 2 },
  { type: 'PIE', categories_min: 1, categories_max: 1, metrics_max: 1 },
  { type: 'HEATMAP', categories_min: 2, categories_max: 2, metrics_max: 1 },
];

/**
 * A type without an entry in NAMES keeps its limits and gets an undefined name.
 */
export const nameChartTypes = (types: readonly ReportChartType[], language: Language) =>
  types.map((type) => ({ ...type, name: NAMES[type.type]?.[language] }));
