import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', reset: 'Reset' },
  reports: {
    chartIsSaved: 'The chart is saved.',
    chartSaving: 'The chart is being saved.',
    insightExplorerTitle: 'Explorer: {0}',
    loadingData: '{loaded} of {total} rows are loaded',
    notAllRowsLoaded:
      'Only {loaded} of {total} rows have come, so the totals aren’t those of the report. Filter the report, and explore it again.',
    notLoaded: 'The explorer can’t be opened',
    notSaved: 'Your changes aren’t saved',
    pivotContainerErrorMessage: 'There is nothing to explore in this view',
    pivotIsSaved: 'The table is saved.',
    pivotTableSaving: 'The table is being saved.',
    print: 'Print',
    reset: 'Reset',
    resetChangesQuestion: 'Reset your changes?',
    resetPivotTableChangesConfirmation: 'The table goes back to how it was last saved.',
    saveViewAs: 'Save as',
    viewReportData: 'View report data',
  },
});
