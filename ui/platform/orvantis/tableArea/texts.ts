import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { save: 'Save' },
  core: {
    actions: 'Actions',
    adjustSize: 'Adjust size',
  },
  insights_explorer: {
    contextMenu: { filter: 'Filter by {0}' },
    emptyTable: {
      readOnlyText: 'It stands here once somebody has laid it out.',
      text: 'Choose the fields for its rows and columns, and the numbers between them.',
      title: 'No table yet',
    },
    metric: 'Metric',
    toolbar: { layout_options: 'Layout options' },
  },
  reports: {
    addChartToThePage: 'Add chart to the page',
    charts: 'Charts',
    conditionalFormatting: 'Conditional formatting',
    createPivotTable: 'Create table',
    editChartSettings: 'Edit chart',
    formatMetrics: 'Format metrics',
    grid: 'Table',
    pivotPopups: { editFields: { title: 'Edit fields' } },
    print: 'Print',
    reset: 'Reset',
    saveChart: 'Save chart',
  },
});
