/*
 * Hands the English texts for charts, metrics, filters and exports to `addTexts`, in a tree whose
 * nested keys form the dotted paths given to `localize`, such as `charts.chartWarningMessage`.
 * Modules that show these texts import this one for its side effect alone, so that the call has
 * run before their functions ask for a text. Removing such an import as unused would break that
 * order. Placeholders are either numbered and filled from a list, or named and filled from an
 * object: `metricOfField` with the list Average, Hours becomes "Average of Hours".
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Some keys can't be found by searching for their whole path, as the path is put together at run
 * time: the label of the condition `contain` adds `like` to the path of the filter conditions.
 * Keys there also differ from the condition ids, so `last` reads `past` and `next` reads `future`.
 * Placeholder names must match what callers pass, such as `measureName` for one missing field but
 * `measureNames` for several. The numbers in `chartWarningMessage` stay unfilled when the warning
 * is created, and whoever shows it puts in the type and the minimums.
 */
export const texts = addTexts({
  charts: {
    chartWarningMessage: 'To show this chart ({0}), add dimensions ({1}) and metrics ({2}).',
    chartWarningMessageNotEnoughData: 'There isn’t enough data for this chart.',
    chartWarningMessageNotRequiredMeasure:
      'This chart needs {measureName}, which the report no longer has.',
    chartWarningMessageNotRequiredMeasures:
      'This chart needs these fields, which the report no longer has: {measureNames}.',
    chartWarningMessageTooManyValues:
      'There are too many values for this chart. Add a filter, or choose another type.',
    chart_type_bar: 'Horizontal bar',
    chart_type_bubble: 'Bubble',
    chart_type_column: 'Vertical bar',
    chart_type_horizontal_drillable_bar: 'Horizontal drill-down bar',
    chart_type_kpi: 'KPI',
    chart_type_line: 'Line',
    chart_type_pie: 'Pie',
    chart_type_scatter: 'Scatter',
    chart_type_treemap: 'Tree map',
    chart_type_vertical_drillable_bar: 'Vertical drill-down bar',
    kpiWarningMessage: 'Add a metric to see its cards.',
  },
  core: { current: 'current' },
  employee: {
    day: 'Day',
    month: 'Month',
    quarter: 'Quarter',
    shortWEEK: 'Week',
    shortYEAR: 'Year',
  },
  insights_explorer: {
    aggregations: {
      average: {
        caption: 'Average',
        grandTotalCaption: 'Overall average of {0}',
        totalCaption: 'Average of {0}',
      },
      count: {
        caption: 'Count',
        grandTotalCaption: 'Total count of {0}',
        totalCaption: 'Count of {0}',
      },
      differenceOfColumn: {
        caption: 'Difference down the column',
        grandTotalCaption: 'Overall difference of {0} down the column',
        totalCaption: 'Difference of {0} down the column',
      },
      differenceOfRow: {
        caption: 'Difference along the row',
        grandTotalCaption: 'Overall difference of {0} along the row',
        totalCaption: 'Difference of {0} along the row',
      },
      distinctCount: {
        caption: 'Distinct count',
        grandTotalCaption: 'Total distinct count of {0}',
        totalCaption: 'Distinct count of {0}',
      },
      index: {
        caption: 'Index',
        grandTotalCaption: 'Overall index of {0}',
        totalCaption: 'Index of {0}',
      },
      max: {
        caption: 'Maximum',
        grandTotalCaption: 'Overall maximum of {0}',
        totalCaption: 'Maximum of {0}',
      },
      median: {
        caption: 'Median',
        grandTotalCaption: 'Overall median of {0}',
        totalCaption: 'Median of {0}',
      },
      min: {
        caption: 'Minimum',
        grandTotalCaption: 'Overall minimum of {0}',
        totalCaption: 'Minimum of {0}',
      },
      none: { caption: 'Calculated' },
      percent: {
        caption: '% of grand total',
        grandTotalCaption: 'Total {0}, % of grand total',
        totalCaption: '{0}, % of grand total',
      },
      percentDifferenceOfColumn: {
        caption: '% difference down the column',
        grandTotalCaption: 'Overall % difference of {0} down the column',
        totalCaption: '% difference of {0} down the column',
      },
      percentDifferenceOfRow: {
        caption: '% difference along the row',
        grandTotalCaption: 'Overall % difference of {0} along the row',
        totalCaption: '% difference of {0} along the row',
      },
      percentOfColumn: {
        caption: '% of column',
        grandTotalCaption: 'Total {0}, % of column',
        totalCaption: '{0}, % of column',
      },
      percentOfParentColumnTotal: {
        caption: '% of parent column total',
        grandTotalCaption: 'Total {0}, % of parent column total',
        totalCaption: '{0}, % of parent column total',
      },
      percentOfParentRowTotal: {
        caption: '% of parent row total',
        grandTotalCaption: 'Total {0}, % of parent row total',
        totalCaption: '{0}, % of parent row total',
      },
      percentOfRow: {
        caption: '% of row',
        grandTotalCaption: 'Total {0}, % of row',
        totalCaption: '{0}, % of row',
      },
      product: {
        caption: 'Product',
        grandTotalCaption: 'Overall product of {0}',
        totalCaption: 'Product of {0}',
      },
      runningTotalsOfColumn: {
        caption: 'Running total down the column',
        grandTotalCaption: 'Overall running total of {0} down the column',
        totalCaption: 'Running total of {0} down the column',
      },
      runningTotalsOfRow: {
        caption: 'Running total along the row',
        grandTotalCaption: 'Overall running total of {0} along the row',
        totalCaption: 'Running total of {0} along the row',
      },
      stdevp: {
        caption: 'Standard deviation (population)',
        grandTotalCaption: 'Overall standard deviation of {0} (population)',
        totalCaption: 'Standard deviation of {0} (population)',
      },
      stdevs: {
        caption: 'Standard deviation (sample)',
        grandTotalCaption: 'Overall standard deviation of {0} (sample)',
        totalCaption: 'Standard deviation of {0} (sample)',
      },
      sum: {
        caption: 'Sum',
        grandTotalCaption: 'Total sum of {0}',
        totalCaption: 'Sum of {0}',
      },
    },
    metricOfField: '{0} of {1}',
    chartLimits: {
      bar: 'Up to {metricsAmount} metrics and {dimensionsAmount} dimensions.',
      bubble: '{metricsAmount} metrics and up to {dimensionsAmount} dimensions.',
      drillableBar: '{metricsAmount} metric and up to {dimensionsAmount} dimensions.',
      kpi: '{metricsAmount} metric and up to {dimensionsAmount} dimension.',
      pie: '{metricsAmount} metric and {dimensionsAmount} dimension.',
      treemap: 'Up to {metricsAmount} metrics and {dimensionsAmount} dimension.',
    },
  },
  reports: {
    isNull: 'is empty',
    metrics: 'Metrics',
    pivotChart: 'Chart {datetime}',
    pivotPopups: {
      filter: {
        conditions: {
          between: 'between',
          bottom: 'bottom',
          future: 'next',
          like: 'contains',
          notBetween: 'not between',
          notEnds: 'doesn’t end with',
          notLike: 'doesn’t contain',
          notStarts: 'doesn’t start with',
          past: 'last',
          endsWith: 'ends with',
          startsWith: 'starts with',
          top: 'top',
        },
      },
    },
    pivotTable: 'Table {datetime}',
  },
});
