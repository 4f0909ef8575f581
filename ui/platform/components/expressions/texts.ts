import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  core: {
    apply: 'Apply',
    catalogueNotLoaded:
      'The catalogue could not be loaded. You can write the expression all the same.',
    date: 'Date',
    search: 'Search',
    searchNoResultsParams:
      'Sorry, but nothing matches your search items. Please try again with different parameters.',
  },
  employee: { addExpression: 'Add from the catalogue', expression: 'Expression' },
  reports: {
    addExpression: 'Add an expression',
    expression: 'Expression',
    invalidExpression: 'This expression gives no date.',
  },
});
