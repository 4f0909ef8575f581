/*
 * Passes the English texts for report filters to `addTexts` as soon as the module is loaded, and
 * exports the result.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Texts are grouped by the first part of their key. `{0}` is a placeholder for a sample date, so a
 * reworded message must keep it.
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  core: {
    apply: 'Apply',
    clearFilter: 'Clear the filter',
    noEmptyFields: 'Fill in what is highlighted, or delete it.',
  },
  insights_explorer: { filter: { notEqual: 'Not equal' } },
  reports: {
    clearFilters: 'Clear all filters',
    columnFilter: 'Filter',
    columnFilterCapitalized: 'Filter',
    filterDateWrongFormat: 'Enter a date such as {0}.',
    filterIntegerWrongFormat: 'Enter a whole number.',
    filterMoneyWrongFormat: 'Enter an amount.',
    filterNumberWrongFormat: 'Enter a number.',
    filterRangeWrongFormat: 'Enter two values with a semicolon between them.',
    filterSsnWrongFormat: 'Enter a social security number such as 123-45-6789.',
    filterTimeWrongFormat: 'Enter a time.',
    groupedColumns: 'Grouped columns',
    noColumnFilters: 'This report has no columns to filter by.',
  },
});
