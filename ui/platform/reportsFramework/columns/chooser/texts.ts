import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { add: 'Add', cancel: 'Cancel', close: 'Close' },
  core: {
    SUBMIT: 'Submit',
    apply: 'Apply',
    company: 'Company',
    moreActions: 'More actions',
    name: 'Name',
    no: 'No',
    noDataToDisplay: 'No data to display',
    pinTitle: 'Pin',
    search: 'Search',
    searchNoResultsParams:
      'Sorry, but nothing matches your search items. Please try again with different parameters.',
    select: 'Select',
    selectAll: 'Select all',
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
    columnFeedbackPlaceholder: 'Please share your use case and why this column is important',
    columnFeedbackTitle: 'Which column would help you?',
    columnName: 'Column name',
    columnSettingsAvailableColumns: 'Available columns',
    columnSettingsMoveDown: 'Move down',
    columnSettingsMoveUp: 'Move up',
    columnSettingsRemoveColumn: 'Remove',
    columnSettingsSelectedColumns: 'Columns in the report',
    columnsNotLoaded: 'The columns couldn’t be loaded',
    currentColumnsAddedMessage: 'The columns are in the report now.',
    currentColumnsNFound: 'Columns of the report found: {0}',
    currentColumnsRemovedMessage: 'The columns are no longer in the report.',
    customColumn: 'Custom column',
    deleteCustomColumns: 'Delete custom columns?',
    deleteCustomColumnsWhenNotOnlyOnesSelected:
      'Some of these columns are custom columns. Those you can’t add again: they are deleted. If you choose No, only the others are removed.',
    deleteCustomColumnsWhenOnlyOnesSelected:
      'Custom columns can’t be added again: they are deleted.',
    frozenColumnsLimit:
      'Pin up to {0} columns to keep them visible while scrolling. The tickbox column counts towards your limit.',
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
    selectReportColumns: 'Select columns',
    showActions: 'Show the actions of each row',
    thanksForFeedback: 'Thanks for your suggestion',
  },
});
