/*
 * Supplies the English texts of report charts, nested by group and name, so that modules which
 * import this one for its effect can look them up with `localize` by a path such as
 * `reports.tendency`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  charts: {
    a11y: { renderingIssue: 'This chart has no data to show.' },
    aggregate_avg: 'Average',
    aggregate_count: 'Count',
    aggregate_max: 'Maximum',
    aggregate_min: 'Minimum',
    aggregate_sum: 'Total',
  },
  core: { no: 'No', yes: 'Yes' },
  reports: {
    chartColumnMissing: 'A column of this chart is missing. Edit the chart to choose another one.',
    groupBy_date: 'Date',
    groupBy_month: 'Month',
    groupBy_year: 'Year',
    groupBy_yearMonth: 'Year and month',
    metrics: 'Metrics',
    rowCountLabel: 'Number of rows',
    tendency: 'Trend',
  },
});
