/*
 * Registers the English texts of the expression components by group and key, so that core.search
 * in a call of localize stands for search under core here.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  core: {
    apply: 'Apply',
    catalogueNotLoaded: 'The catalog couldn’t be loaded. You can still write the expression.',
    date: 'Date',
    search: 'Search',
    searchNoResultsParams: 'Nothing matches your search. Try other words.',
  },
  employee: { addExpression: 'Add from catalog', expression: 'Expression' },
  reports: {
    addExpression: 'Add expression',
    expression: 'Expression',
    invalidExpression: 'This expression doesn’t give a date.',
  },
});
