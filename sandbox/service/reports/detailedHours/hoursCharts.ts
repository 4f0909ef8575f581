/*
 * Lists the charts of the hours report as plain data, in a usual set and a longer one that starts
 * with the same charts. Categories and metrics are pairs of a column's name and the way its values
 * are grouped or aggregated. The shared pairs below keep charts consistent, while a pair needed
 * only once is written in place.
 */
import { text } from '../../data/languages';
import type { ChartDraft } from '../engine/reportTypes';

/**
 * `as const` keeps this a fixed pair. Without it, TypeScript would infer a string array of any
 * length.
 */
const HOURS = ['Hours', 'SUM'] as const;
const COST = ['Cost_USD', 'SUM'] as const;
const DEPARTMENT = ['Department', 'NONE'] as const;
/**
 * Groups the Day column by month within its year. Other charts use the same column ungrouped or by
 * YEAR or MONTH.
 */
const MONTH = ['Day', 'YEAR_MONTH'] as const;

/**
 * MANY_CHARTS spreads this list first, so a chart added here also appears there, ahead of its own
 * four.
 */
export const HOURS_CHARTS: readonly ChartDraft[] = [
  {
    title: text('Hours by department', 'Stunden nach Abteilung', 'Heures par service'),
    chart_type: 'HBAR',
    categories: [DEPARTMENT],
    metrics: [HOURS],
    show_metric_title: false,
    show_category_title: false,
    show_data_labels: true,
  },
  {
    title: text(
      'Hours and cost by department and month',
      'Stunden und Kosten nach Abteilung und Monat',
      'Heures et coûts par service et par mois',
    ),
    categories: [DEPARTMENT, MONTH],
    metrics: [HOURS, COST],
    report_chart_width: 2,
  },
  {
    // Shows single days, which stay readable, since the report opens with one month.
    title: text('Overtime by day', 'Überstunden nach Tag', 'Heures sup. par jour'),
    chart_type: 'LINE',
    categories: [['Day', 'NONE']],
    metrics: [['Overtime', 'SUM']],
    system: true,
  },
  {
    title: text('Hours by job', 'Stunden nach Tätigkeit', 'Heures par poste'),
    chart_type: 'PIE',
    categories: [['Job', 'NONE']],
    metrics: [HOURS],
    isDefined: true,
  },
];

/** More charts than a report shows. One of them needs a column that no longer exists. */
export const MANY_CHARTS: readonly ChartDraft[] = [
  ...HOURS_CHARTS,
  {
    title: text('Former numbers', 'Frühere Nummern', 'Anciens numéros'),
    categories: [['FormerNumber', 'NONE']],
    metrics: [HOURS],
  },
  {
    title: text('Months and departments', 'Monate und Abteilungen', 'Mois et services'),
    chart_type: 'HEATMAP',
    categories: [['Day', 'MONTH'], DEPARTMENT],
    metrics: [HOURS],
    show_category_labels: true,
  },
  {
    title: text('Days by job', 'Tage nach Tätigkeit', 'Jours par poste'),
    chart_type: 'HBAR',
    categories: [['Job', 'NONE']],
    metrics: [['RowCount', 'COUNT']],
    system: true,
  },
  {
    title: text('Hours by year', 'Stunden nach Jahr', 'Heures par année'),
    categories: [DEPARTMENT, ['Day', 'YEAR']],
    metrics: [HOURS],
    is_stacked: true,
    show_stack_sum_labels: true,
    system: true,
  },
];
