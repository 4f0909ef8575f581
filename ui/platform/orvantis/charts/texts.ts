/*
 * Passes the English wording for charts, their menus and their dialogs to `addTexts`, grouped by
 * section, and exports the result.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Numbers in braces are places to fill, counted from 0: with 3 and 5, "{0} of {1} shown" becomes
 * "3 of 5 shown".
 */
export const texts = addTexts({
  charts: { actions: 'Actions for {0}' },
  core: {
    adjustSize: 'Adjust size',
    remove: 'Remove',
    spotlight: 'Spotlight',
    yes: 'Yes',
  },
  insights_explorer: {
    chartFailed: 'This chart couldn’t be loaded.',
    largestInChart: '{0}: only the {1} largest.',
  },
  reports: {
    editChartSettings: 'Edit chart',
    export: {
      toCsv: 'As CSV',
      toExcel: 'As Excel',
      toHtml: 'As HTML',
      toImage: 'As image',
    },
    formatMetrics: 'Format metrics',
    manageExistingCharts: 'Manage charts',
    noChartsOnPage: 'To see a chart here, show the table as a chart and save it.',
    removeChartConfirmMessage: 'You can show it again in “Manage charts”.',
    removeChartConfirmTitle: 'Remove this chart from the page?',
    savedCharts: 'Saved charts',
    someChartsShown: '{0} of {1} shown',
    viewChart: 'Chart',
    viewGrid: 'Table',
    viewingChart: 'Shown as a chart',
    viewingGrid: 'Shown as a table',
  },
});
