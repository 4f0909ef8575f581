/*
 * Hands the English wording for reports to `addTexts`, grouped into `core` and `reports`, and
 * exports the result as `texts`. The entries cover column formats, date checks, totals and the
 * outcome of saving a view.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Placeholders such as `{0}` are part of the wording and need values before display. In the texts
 * for allowed dates, `{0}` stands at the start of the range and `{1}` at its end, so their order
 * matters.
 */
export const texts = addTexts({
  core: {
    difficultyRetrievingData: 'The data couldn’t be loaded. Try again later.',
    serverErrorMessage: 'That didn’t work. Try again in a moment.',
  },
  reports: {
    center: 'Center',
    columnsLimitExceeded: 'Only the first {0} columns are shown.',
    customColumnNameTemplate: 'Custom column {0}',
    dateFormat: 'Date',
    dateRangeExceedsMaxDays: 'Choose a range of up to {0} days.',
    fromDateIsRequired: 'Enter a start date.',
    fromDateValidRange: 'Allowed start dates: {0} – {1}',
    left: 'Left',
    moneyFormat: 'Money',
    numericFormat: 'Number',
    pageTotal: 'Page total',
    reportTotal: 'Report total',
    right: 'Right',
    savedButNotDefault: 'The view is saved, but your default view couldn’t be changed.',
    savedButNotListed: 'The view is saved, but the list of views couldn’t be refreshed.',
    ssnFormat: 'SSN',
    systemDefault: 'Default',
    timeFormat: 'Time',
    toDateIsRequired: 'Enter an end date.',
    toDateShouldBeLaterEqualFromDate: 'The end date can’t be before the start date.',
    toDateValidRange: 'Allowed end dates: {0} – {1}',
    validRangeForTheDate: 'Allowed dates: {0} – {1}',
    viewChangedMeanwhile:
      'Someone has changed this view since you opened it, last on {0}. Save again to replace it with yours.',
    viewSaved: 'The view is saved.',
  },
});
