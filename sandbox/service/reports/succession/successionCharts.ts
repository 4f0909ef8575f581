/*
 * Sets out the charts for succession candidates: the chart types with their limits on categories,
 * the ratings that can be averaged, and the standard charts with a profile and a list of accounts
 * already chosen. Nearly everything is built once, while the module loads, so isCandidate,
 * getProfile and RATED must be ready by then. Only listMetrics runs later, because its labels
 * depend on the language.
 */
import type { ReportChartType } from '../../../../ui/platform/services/reports/reportViewRecords';
import { text } from '../../data/languages';
import type { ChartFacts } from '../engine/reportTypes';
import { getProfile, isCandidate, RATED } from './plans';

const LISTED = { primary_category: 'EmplAccountId', secondary_category: 'EmplFullName' };
/**
 * Bars take one to three categories and name employees by the same two fields as the pie chart,
 * through LISTED.
 */
const BARS = { categories_min: 1, categories_max: 3, ...LISTED };

const TYPES: ReportChartType[] = [
  { type: 'TALENTMATRIX', categories_min: 2, categories_max: 2 },
  { type: 'EMHLINE', categories_min: 1, categories_max: 1, metrics_max: 3 },
  { type: 'MHGLINE', categories_min: 1, categories_max: 1, metrics_max: 1 },
  { type: 'METRICPIE', categories_min: 1, categories_max: 1, ...LISTED },
  { type: 'METRICHBAR', ...BARS },
  { type: 'METRICVBAR', ...BARS },
];

/**
 * Charts over time. They go with the category Created, and the averaged ratings of listMetrics are
 * offered for these types alone.
 */
const HISTORIES = ['EMHLINE', 'MHGLINE'];
const RATINGS = ['TALENTMATRIX', 'METRICPIE', 'METRICHBAR', 'METRICVBAR'];

/** The accounts of the candidates for a succession profile, as a text with commas. */
const listAccounts = (profile: string) =>
  Array.from({ length: 240 }, (_, place) => 1001 + place)
    .filter((id) => isCandidate(id) && getProfile(id) === profile)
    .join();

/**
 * The list of accounts is worked out only if none is passed. The call with '1001' thus skips the
 * scan of the ids 1001 to 1240.
 */
const ofProfile = (profile: string, accounts = listAccounts(profile)) => [
  {
    name: 'SuccessionProfile',
    type: 'SuccessionProfile',
    parameters: { selectedProfile: profile },
  },
  { name: 'ChartAccountList', type: 'ChartAccountList', parameters: { accounts } },
];

/**
 * These ids must equal the ones in listMetrics. The order of the keys in RATED matters too, since
 * one standard chart takes just the first pair with slice(0, 1).
 */
const METRICS = Object.keys(RATED).map((name) => [`${name}MetricsValues`, 'AVG'] as const);

export const SUCCESSION_CHARTS: ChartFacts<never> = {
  types: TYPES,
  ownTypes: {
    Created: HISTORIES,
    Performance: RATINGS,
    Potential: RATINGS,
    Readiness: RATINGS,
  },
  listMetrics: (language) =>
    Object.entries(RATED).map(([name, label]) => ({
      id: `${name}MetricsValues`,
      label: label[language],
      data_type: 'NUMERIC',
      available_operations: ['AVG'],
      chart_types: HISTORIES,
    })),
  standard: [
    {
      title: text('Talent matrix', 'Talentmatrix', 'Matrice des talents'),
      chart_type: 'TALENTMATRIX',
      show_category_labels: true,
      metrics: [],
      categories: [
        ['Performance', 'NONE'],
        ['Potential', 'NONE'],
      ],
      selectors: ofProfile('Team leads'),
    },
    {
      title: text('Performance over time', 'Leistung im Verlauf', 'Performance dans le temps'),
      chart_type: 'MHGLINE',
      categories: [['Created', 'DATE']],
      metrics: METRICS.slice(0, 1),
      selectors: ofProfile('Site managers'),
    },
    {
      title: text(
        'Amélie Novak’s ratings',
        'Bewertungen von Amélie Novak',
        'Évaluations d’Amélie Novak',
      ),
      chart_type: 'EMHLINE',
      categories: [['Created', 'YEAR_MONTH']],
      metrics: METRICS,
      show_metric_title: false,
      selectors: ofProfile('Team leads', '1001'),
    },
    {
      title: text('Readiness', 'Nachfolgereife', 'Disponibilité'),
      chart_type: 'METRICPIE',
      categories: [['Readiness', 'NONE']],
      metrics: [],
      selectors: ofProfile('Team leads'),
    },
  ],
};
