/*
 * Registers the table area's texts under nested keys, which `localize` reads as dotted paths:
 * "reports.formatMetrics" gives "Format metrics". Other files import this one just for that
 * effect, so it must stay imported wherever these keys are used.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Numbered placeholders are filled by position: "Filter by {0}" with ["Department"] becomes
 * "Filter by Department".
 */
export const texts = addTexts({
  actions: { save: 'Save' },
  core: {
    actions: 'Actions',
    adjustSize: 'Adjust size',
  },
  insights_explorer: {
    contextMenu: { filter: 'Filter by {0}' },
    emptyTable: {
      readOnlyText: 'You’ll see it here once someone has set it up.',
      text: 'Choose the fields for its rows and columns, and the metrics to show.',
      title: 'No table yet',
    },
    metric: 'Metric',
    notInChart: 'Not in this chart: {fields}.',
    showInChart: 'Show {0}',
    toolbar: { layout_options: 'Layout options' },
  },
  reports: {
    addChartToThePage: 'Add chart to page',
    charts: 'Charts',
    conditionalFormatting: 'Conditional formatting',
    createPivotTable: 'Create table',
    editChartSettings: 'Edit chart',
    formatMetrics: 'Format metrics',
    generatedChartTitle: '{0} by {1}',
    grid: 'Table',
    pivotPopups: { editFields: { title: 'Edit fields' } },
    keepChart: 'Save chart',
    saveChart: 'Save chart for later',
    saveTable: 'Save table',
  },
});
