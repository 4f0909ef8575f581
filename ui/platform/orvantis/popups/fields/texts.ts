import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete' },
  core: {
    collapseAll: 'Collapse all',
    deleteValue: 'Delete “{0}”?',
    expandAll: 'Expand all',
    formula: 'Formula',
    search: 'Search',
    searchNoResultsParams: 'Nothing matches your search. Try other words.',
    yes: 'Yes',
  },
  editor: { Rows: 'Rows' },
  insights_explorer: {
    fieldsList: {
      allFields: 'All fields',
      dropField: 'Drag a field here.',
      fieldGone: 'No longer in the report',
      filters: 'Filters',
      metricNeeded: 'A table needs at least one metric.',
      move: 'Move {name}',
      moveDown: 'Move down',
      moveTo: 'Move to {area}',
      moveUp: 'Move up',
      moved: '{name}: {area}, {place} of {count}',
      remove: 'Remove',
      removed: '{name} was removed from {area}',
      subtitle: 'Check the fields you need, or drag them to where they belong.',
    },
    tooltips: { selectAggregation: 'Choose aggregation' },
  },
  reports: {
    columns: 'Columns',
    deleteCalculatedMetricConfirmMessage:
      'It will be removed from the table, and from charts that use it.',
    guidedAnalysis: { featureName: 'Guided analysis' },
    metrics: 'Metrics',
    pivotPopups: {
      calculatedMetric: {
        calculateIndividualMetrics: 'Calculate each row first, then add them up',
        message: 'Choose fields and functions, or type the formula.',
        messageEmpty: 'A formula needs at least one field.',
        messageNotRequiredMetric:
          '“{metricName}” is no longer in the report, so the cells stay empty.',
        messageNotRequiredMetrics:
          'These are no longer in the report, so the cells stay empty: {metricNames}.',
        metricName: 'Metric name',
        title: 'Calculated metric',
      },
      editFields: {
        addCalculatedMetric: 'Add calculated metric',
        calculatedMetrics: 'Calculated metrics',
        editCalculatedMetric: 'Edit calculated metric',
        title: 'Edit fields',
      },
    },
  },
});
