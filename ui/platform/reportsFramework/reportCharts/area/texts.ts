/*
 * Registers the English texts of the chart area under nested keys that are looked up by dotted
 * path, as in 'reports.deletedViewHasNoCharts'. The chart list hook imports the module only for
 * this effect, so its call to localize depends on that import.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { undoChartFilterAction: 'undo this' },
  core: { actions: 'Actions', print: 'Print' },
  reports: {
    charts: 'Charts',
    createACopy: 'Save a copy of the chart',
    createChart: 'New chart',
    deletedViewHasNoCharts:
      'This view has been deleted. Save it as a new view before you change its charts.',
    editChart: 'Edit chart',
    manageCharts: 'Manage charts',
    noChartsToRecommend: 'There are no more suggestions for this view.',
    recommendCharts: 'Suggest charts',
    reportHub: {
      createReport: { chartsDescription: 'Charts show you the totals at a glance.' },
    },
    toggleFullScreen: 'Full screen',
    undoChartFilter: 'The report is filtered by what you selected in a chart. Do you want to',
  },
});
