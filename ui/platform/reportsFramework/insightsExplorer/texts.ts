/*
 * Registers the English wording of Insights Explorer: labels, questions, progress messages and
 * errors. `saveWithProgress` and `useExplorerTable` import this module for its side effect, so
 * that the texts exist before their first `localize` call.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Group and key form the path for a lookup: `reports.viewGone` is `viewGone` in `reports`.
 * Renaming a key therefore means changing the strings passed to `localize`, too. Numbered
 * placeholders are filled by position from a list: `onlyTableIsSaved` gets the label of
 * `keepChart` as `{0}`, so its message names the button as the user sees it.
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel', close: 'Close', reset: 'Reset' },
  core: { done: 'Done' },
  reports: {
    chartIsKept: 'The chart is saved. You’ll find it under “Manage charts”.',
    chartIsSaved:
      'The chart is saved. You’ll find it in Insights Explorer, in the view “{0}”, under “Saved charts”.',
    chartSaving: 'The chart is being saved.',
    chartTookPlace:
      'The chart is saved. You’ll find it in Insights Explorer, in the view “{0}”, under “Saved charts”. It takes the place of “{1}”, which is now under “Manage charts”.',
    insightExplorerTitle: 'Insights Explorer: {0}',
    keepChart: 'Save chart',
    leaveTableQuestion:
      'Your changes to the table aren’t saved yet. Saved charts stay as they are.',
    loadingData: '{loaded} of {total} rows loaded',
    manageExistingCharts: 'Manage charts',
    notAllRowsLoaded:
      'Only {loaded} of {total} rows were loaded, so the totals are incomplete. Filter the report, and open it in Insights Explorer again.',
    notLoaded: 'Insights Explorer couldn’t be opened',
    notSaved: 'Your changes weren’t saved',
    onlyTableIsSaved: 'The table is saved. To keep the chart, choose “{0}”.',
    pivotContainerErrorMessage: 'This view has no data to explore.',
    pivotIsSaved: 'The table is saved.',
    pivotTableSaving: 'The table is being saved.',
    print: 'Print',
    reset: 'Reset',
    resetChangesQuestion: 'Reset this table?',
    resetPivotTableChangesConfirmation: 'It will go back to how it was last saved.',
    saveViewAs: 'Save as',
    showSavedChart: 'Show chart',
    viewGone: 'This view has been deleted. What you see can be saved as a new view.',
    viewReportData: 'View report data',
  },
});
