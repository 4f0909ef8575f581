/*
 * Registers the English texts of the custom column popup and its expression lists when the module
 * is first evaluated. Components import it for that effect alone and then read a text with
 * `localize`, by a key that joins the names of the nested objects with dots, such as
 * `reports.addExpression`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Renaming a key or moving it to another group breaks the `localize` calls that use it, because
 * they name it in a plain string. Numbered placeholders are filled by position from the list given
 * to `localize`: with the values 3 and 10, `limit` reads "3 of 10 used". A translation or new
 * wording may move a placeholder within the sentence, but must keep its number. `{fieldLabel}` is
 * filled by name instead.
 */
export const texts = addTexts({
  actions: { addAnother: 'Add another', cancel: 'Cancel', learnMore: 'Learn more' },
  core: {
    additionalInformation: 'Additional information',
    apply: 'Apply',
    collapse: 'Collapse',
    expand: 'Expand',
    feedback: { basic: 'Basic' },
    label: 'Label',
    moreActions: 'More actions',
    search: 'Search',
    searchNoResultsParams: 'Nothing matches your search. Try other words.',
    type: 'Type',
    undefined: 'Undefined',
    unsavedChanges: 'Unsaved changes',
    validationErrors: { required: '{fieldLabel} is required.' },
  },
  reports: {
    addExpression: 'Add expression',
    advancedColumnModeLabel: 'Advanced (Beta)',
    advancedModeTooltipText:
      'Advanced (Beta) mode provides the capability to sort, filter, group and chart output values, although some reports may take longer to load data. Some functions and column variables are not yet supported.',
    basicModeTooltipText:
      'Basic mode does not provide the capability to sort, filter, group or chart output values.',
    columnMode: 'Mode',
    columns: 'Columns',
    constants: 'Constants',
    currencyCode: 'Currency',
    customColumn: 'Custom column',
    customColumnTypeDate: 'Date',
    customColumnTypeMoney: 'Money',
    customColumnTypeNumeric: 'Number',
    customColumnTypeText: 'Text',
    customColumnTypeTime: 'Time',
    deleteNamedCustomColumn: 'Delete {0}',
    expression: 'Expression',
    expressionLength:
      'A maximum number of {0} characters is allowed per expression when using Advanced mode',
    expressionParametersForCustomColumn: 'Expression parameters for custom column {0}',
    expressionsNotLoaded: 'This list couldn’t be loaded. You can still write the expression.',
    formatListsNotLoaded: 'Some formats couldn’t be loaded. Columns keep their own.',
    functions: 'Functions',
    invalidExpressionLength: 'In advanced mode, an expression can have up to {0} characters.',
    limit: '{0} of {1} used',
    manageCustomColumnsWithNumber: 'Custom columns {0}',
    maximumCustomColumnsLimitReached: 'A report can have up to {0} custom columns.',
    noColumnSelectedWarningMessage:
      'Select custom column to which you want to insert this expression.',
    notSupportedFormat: 'This format is no longer offered. Choose another one, or none.',
    sum: 'Sum',
  },
});
