import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { undoChartFilterAction: 'undo this' },
  core: { actions: 'Actions', print: 'Print' },
  reports: {
    charts: 'Charts',
    createACopy: 'Save a copy of the chart',
    createChart: 'New chart',
    editChart: 'Edit chart',
    manageCharts: 'Manage charts',
    noChartsToRecommend: 'There is nothing more to suggest for this view.',
    recommendCharts: 'Suggest charts',
    reportHub: {
      createReport: { chartsDescription: 'Charts show at a glance what the rows add up to.' },
    },
    toggleFullScreen: 'Full screen',
    undoChartFilter: 'The report is filtered by what you clicked in a chart. Do you want to',
  },
});
