import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  charts: { actions: 'Actions for {0}' },
  core: {
    adjustSize: 'Adjust size',
    remove: 'Remove',
    spotlight: 'Spotlight',
    yes: 'Yes',
  },
  insights_explorer: {
    chartFailed: 'This chart can’t be shown',
    chartFailedText: 'Its data couldn’t be put together.',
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
    noChartsOnPage: 'Show the table as a chart, and add it to the page. It stands here then.',
    removeChartConfirmMessage: 'It stays in the list of saved charts, where you can show it again.',
    removeChartConfirmTitle: 'Remove this chart from the page?',
    savedCharts: 'Saved charts',
    viewChart: 'Chart',
    viewGrid: 'Table',
    viewingChart: 'Shown as a chart',
    viewingGrid: 'Shown as a table',
  },
});
