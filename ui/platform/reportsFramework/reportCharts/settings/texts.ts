/*
 * Registers the texts of the chart form, grouped by the prefix of their keys. The form's modules
 * import this for its side effect and then look the texts up by key, such as
 * 'reports.createChart', so a renamed key must change in those calls too.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Numbers in braces are positions in the list given to `localize`, from 0: ['Extra hours', 'Day']
 * turns '{0} by {1}' into "Extra hours by Day".
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save', saveACopy: 'Save a copy' },
  reports: {
    addCategory: 'Add category',
    addMetric: 'Add metric',
    chartDisplay: 'Display',
    chartFormFailed: 'The columns for charts couldn’t be loaded',
    chartType: 'Chart type',
    copyOfName: 'Copy of {0}',
    createACopy: 'Save a copy of the chart',
    createChart: 'New chart',
    data: 'Data',
    displayOptionsTitle: 'Title',
    editChart: 'Edit chart',
    generatedChartTitle: '{0} by {1}',
    impossibilityOfCreatingHeatMap:
      'This chart type needs another category, but the report doesn’t have one. Choose another type, or add columns to the report.',
    missingChartableColumnsMessage:
      'The report doesn’t have enough columns for this chart type. Choose another type, or add columns to the report.',
    removeField: 'Remove {0}',
    selectDataCategory: 'Categories',
    SelectDataGroupBy: 'Group by',
    selectDataMetric: 'Metrics',
    selectDataValueCalculation: 'Show as',
    selectItemsToDisplayCategoryLabels: 'Category names',
    selectItemsToDisplayCategoryTitle: 'Category title',
    selectItemsToDisplayDataLabels: 'Values',
    selectItemsToDisplayMetricTitle: 'Metric title',
    selectItemsToStackSumLabels: 'Totals above the stacks',
    showAsStackedChart: 'Stack values',
    successionMetrics: 'Succession',
  },
});
