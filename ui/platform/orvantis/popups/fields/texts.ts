import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { delete: 'Delete' },
  core: {
    collapseAll: 'Collapse all',
    deleteValue: 'Delete “{0}”',
    expandAll: 'Expand all',
    formula: 'Formula',
    search: 'Search',
    searchNoResultsParams:
      'Sorry, but nothing matches your search items. Please try again with different parameters.',
    yes: 'Yes',
  },
  editor: { Rows: 'Rows' },
  insights_explorer: {
    fieldsList: {
      allFields: 'All fields',
      dropField: 'Drop a field here.',
      fieldGone: 'Not in the report now',
      filters: 'Filters',
      metricNeeded: 'A table needs at least one metric.',
      move: 'Move {name}',
      moveDown: 'Move down',
      moveTo: 'To {area}',
      moveUp: 'Move up',
      moved: '{name}: {area}, {place} of {count}',
      remove: 'Remove',
      removed: '{name} isn’t in {area} any more',
      subtitle: 'Tick the fields that you need, or drag them to where they belong.',
    },
    tooltips: { selectAggregation: 'Select aggregation' },
  },
  reports: {
    columns: 'Columns',
    deleteCalculatedMetricConfirmMessage:
      'It will be gone from the table, and from charts that show it.',
    guidedAnalysis: { featureName: 'Guided analysis' },
    metrics: 'Metrics',
    pivotPopups: {
      calculatedMetric: {
        calculateIndividualMetrics: 'Calculate each row first, then add up',
        message: 'Choose fields and functions, or type the formula.',
        messageEmpty: 'A formula needs at least one field.',
        messageNotRequiredMetric: 'The report has no “{metricName}” now. Its cells stay empty.',
        messageNotRequiredMetrics: 'The report has none of these now: {metricNames}.',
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
