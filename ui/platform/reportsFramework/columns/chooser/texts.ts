/*
 * Hands a tree of English texts to `addTexts` as soon as the module loads. That is why
 * `ColumnSettingsEditorFeedback` and `useColumnEditor` import it without using a name from it: the
 * import alone makes the call. Callers reach a text by joining the nested keys with dots, so
 * `reports`, `reportHub`, `createReport` and `sendRequest` become
 * 'reports.reportHub.createReport.sendRequest'.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Callers name these keys in plain strings, so renaming or moving a key means changing those
 * strings too. Numbered placeholders take values by position: `severalColumns` with 'Amount' and 3
 * reads 'Amount (3 columns)'. The wording of `deleteCustomColumnsWhenNotOnlyOnesSelected` depends
 * on code: it promises that No removes only the other columns, which `askWhatToRemove` does in the
 * handler of its `core.no` button. Text, button label and handler have to change together.
 */
export const texts = addTexts({
  actions: { add: 'Add', cancel: 'Cancel', close: 'Close' },
  core: {
    SUBMIT: 'Submit',
    apply: 'Apply',
    company: 'Company',
    moreActions: 'More actions',
    personName: 'Name',
    no: 'No',
    noDataToDisplay: 'No data to display',
    pinTitle: 'Pin',
    search: 'Search',
    searchNoResultsParams: 'Nothing matches your search. Try other words.',
    selectAll: 'Select all',
    selectNamed: 'Select {0}',
    yes: 'Yes',
  },
  employee: { profiles: { personas: 'Role' } },
  forms: {
    withholding: {
      'instructions-widget': { required: 'Required fields are marked with an asterisk' },
    },
  },
  reports: {
    addColumns: 'Add columns',
    availableColumnsNFound: 'Available columns found: {0}',
    columnFeedbackLabel: 'What would you use it for?',
    columnFeedbackPlaceholder: 'Tell us what you need this column for',
    columnFeedbackTitle: 'Which column would help you?',
    columnName: 'Column name',
    columnSettingsAvailableColumns: 'Available columns',
    columnSettingsMoveDown: 'Move down',
    columnSettingsMoveUp: 'Move up',
    columnSettingsRemoveColumn: 'Remove',
    columnSettingsSelectedColumns: 'Columns in the report',
    columnsNotLoaded: 'The columns couldn’t be loaded',
    currentColumnsAddedMessage: 'The columns were added to the report.',
    currentColumnsNFound: 'Columns of the report found: {0}',
    currentColumnsRemovedMessage: 'The columns were removed from the report.',
    customColumn: 'Custom column',
    deleteCustomColumns: 'Delete custom columns?',
    deleteCustomColumnsWhenNotOnlyOnesSelected:
      'Some of these are custom columns. They are deleted when you remove them, so you can’t add them again. Choose No to remove only the others.',
    deleteCustomColumnsWhenOnlyOnesSelected:
      'Custom columns are deleted when you remove them, so you can’t add them again.',
    frozenColumnsLimit:
      'Pin up to {0} columns to keep them visible while scrolling. The checkbox column counts toward your limit.',
    frozenColumnsLimitAdditional:
      'Pinned columns appear first in this list. On mobile, they won’t stay visible.',
    manageCustomColumns: 'Custom columns',
    missingColumnRequest: 'Request a column',
    personalInformation: 'Your information:',
    pinColumn: 'Pin {0}',
    pinLimitMessage: 'You can pin up to {0} columns. To pin another one, unpin one first.',
    removeColumns: 'Remove columns',
    reportHub: {
      createReport: { isMissingColumn: 'Is a column missing?', sendRequest: 'Request it' },
    },
    reportName: 'Report name',
    reviewSuggestion: 'We’ll look at your suggestion.',
    searchAvailableAndCurrentColumns: 'Search all columns',
    selectReportColumns: 'Choose columns',
    severalColumns: '{0} ({1} columns)',
    showActions: 'Show row actions',
    thanksForFeedback: 'Thanks for your suggestion',
  },
});
